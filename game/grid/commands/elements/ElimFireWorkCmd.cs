using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>A firework sends its missiles to what is wanted most.</summary>
public sealed class ElimFireWorkCmd : ElimElementCmd
{
    public ElimFireWorkCmd(ElementModel element, int targetIndex, List<TargetFinder> finders) : base(element, targetIndex)
    {
    }

    public static int sharedElimCount { get; set; }

    public static void ClearMarkedCells()
    {
    }

    public override void Start() => Done();
}
