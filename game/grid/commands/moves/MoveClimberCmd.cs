using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>A run of climbers rises by a cell.</summary>
public sealed class MoveClimberCmd : BaseCommand
{
    public MoveClimberCmd(List<CellModel> bubbleTargetChain)
    {
    }

    public override void Start() => Done();
}
