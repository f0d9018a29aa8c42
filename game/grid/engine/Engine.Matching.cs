using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>Matches become commands.</summary>
public sealed partial class Engine
{
    /// <summary>Cells of the match that is turned into a command: its pieces do not hit each other from the side.</summary>
    private readonly HashSet<CellModel> _currCheckMatchCells = [];

    /// <summary>Whether pieces that came to rest match by themselves.</summary>
    public bool CheckCollapseable(GridModel grid) => false;

    public void EliminateMatches(List<MatchInfo> matchInfos)
    {
    }
}
