namespace Velvet.BoardCore;

/// <summary>Where a kind may come in, and how many of it live at least and at most, come in a wave, and pause between two waves.</summary>
public readonly record struct SpawnTuning(bool[] Line, int MinExist, int MaxExist, int Interval, int SpawnCnt);

/// <summary>
/// Decides when pieces of a kind come onto the board: below the least number as soon as the pause allows, above it so many a wave,
/// and never more than the most.
/// </summary>
internal sealed class SpawnWave(Func<int> living, Func<Stage, SpawnTuning> tuning)
{
    private int interval;
    private int spawned;
    private bool created;

    /// <summary>Creators make the kind whatever its columns say.</summary>
    public bool ColumnsBindTopOnly { get; init; }
    public bool PausesInBonusTime { get; init; }

    /// <summary>What else the kind needs.</summary>
    public Func<bool>? Condition { get; init; }

    public void Init() => (interval, spawned, created) = (0, 0, false);

    /// <summary>Whether one is due at a cell; true counts it as made.</summary>
    public bool IsCreate(Board bd, bool istop)
    {
        var (line, least, most, pause, wave) = tuning(bd.m_CSD);
        var count = living();
        if (!line[bd.X] && (istop || !ColumnsBindTopOnly)) return false;
        if (Condition is { } condition && !condition()) return false;
        if (count >= most || interval < pause || count >= least && spawned >= wave) return false;
        if (PausesInBonusTime && MatchManager.Instance.m_MatchState == MatchState.BonusTime) return false;
        created = true;
        spawned++;
        return true;
    }

    /// <summary>Counts an accepted move.</summary>
    public void IntervalApply()
    {
        if (created) (created, spawned, interval) = (false, 0, 1);
        else interval++;
    }
}
