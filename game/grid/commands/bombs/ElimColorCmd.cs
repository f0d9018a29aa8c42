using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>A colour bomb marks every piece of a colour and clears them together.</summary>
public sealed class ElimColorCmd : BaseCommand
{
    public ElimColorCmd(int row, int col, ElementColor color, bool isColorProp, List<MatchInfo>? bombsGen)
    {
    }

    public ElimColorCmd(ElementModel colorElem)
    {
    }

    public ElimColorCmd(ElementModel colorElem, ElementModel otherElem)
    {
    }

    public static void Reset()
    {
    }

    public override void Start() => Done();
}
