using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>A fish flies to what is wanted most.</summary>
public sealed class ElimFishCmd : BaseCommand
{
    public ElimFishCmd(ElementModel element, List<TargetFinder> finders)
    {
    }

    public static void ClearFishMarkedCells()
    {
    }

    public override void Start() => Done();
}
