namespace Velvet.GridCore;

/// <summary>Matches become commands.</summary>
public sealed partial class Engine
{
    private const float MatchShakeMagnitude = 0.1f;
    private const float MatchShakeTime = 0.2f;

    /// <summary>Cells of the match that is turned into a command: its pieces do not hit each other from the side.</summary>
    private readonly HashSet<CellModel> currCheckMatchCells = [];

    /// <summary>Whether pieces that came to rest match by themselves.</summary>
    public bool CheckCollapseable(GridModel grid)
    {
        if (matcher.GetCollapseMatchInfos(grid, grid.activeRange) is not { } matches) return false;
        round.collapseTimes++;
        EliminateMatches(matches);
        return true;
    }

    public void EliminateMatches(List<MatchInfo> matchInfos)
    {
        foreach (var match in matchInfos)
        {
            matchCount++;
            comboMatchCount++;
            PlayMatchSound(match);
            foreach (var cell in match.matchCells)
            {
                currCheckMatchCells.Add(cell);
                TryAddSideShake(cell.pos, null, MatchShakeMagnitude, MatchShakeTime);
            }
            commander.AddCommand(new MatchCmd(match, score: 0));
            currCheckMatchCells.Clear();
        }
        StartSideEliminate();
        StartSideShake();
    }

    /// <summary>Each match of a round sounds a step higher. The first one may sound like its pieces.</summary>
    private void PlayMatchSound(MatchInfo match)
    {
        if (SoundManager_N.Instance is not { } sounds) return;
        if (matchCount > 1) sounds.ElimElement(matchCount);
        else if (match.containClock) sounds.PlayClockSound(SoundManager_N.ClockSoundType.Match);
        else if (match.matchCells[0].element is { } first && PieceLooks.Of(first.type).MatchSound is { } play) play(sounds);
        else sounds.ElimElement(1);
    }
}
