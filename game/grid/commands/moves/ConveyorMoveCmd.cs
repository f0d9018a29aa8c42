using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>Belts carry everything on them on by a cell.</summary>
public sealed class ConveyorMoveCmd : BaseCommand
{
    public ConveyorMoveCmd(List<ConveyorBelt> activeBelts)
    {
    }

    public override void Start() => Done();
}
