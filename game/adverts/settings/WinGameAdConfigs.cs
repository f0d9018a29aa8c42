namespace Velvet.Adverts;

/// <summary>What a <see cref="WinGameAdCondition"/> looks at.</summary>
public enum Condition { LEVEL, TIME }

/// <summary>
/// How often adverts come after won levels, and for which players. These conditions are only kept: what decides are the plain values of
/// <see cref="AdvertisementRemoteConfigHandler"/>.
/// </summary>
public sealed class WinGameAdConfigs
{
    public WinGameAdConfig[]? configs;

    /// <summary>The first that fits, or one with the usual values.</summary>
    public WinGameAdConfig GetCurrent(int level, double timePlay) =>
        configs?.FirstOrDefault(entry => entry?.condition?.IsSatisfy(level, timePlay) is true) ?? new();
}

public sealed class WinGameAdConfig
{
    public WinGameAdCondition? condition = new();
    public int winGameAdType = 1;
    public int winGameAdCount = 2;
    public int winGameAdPeriod = 40;
}

public sealed class WinGameAdCondition
{
    private const int Endless = -1;

    public Condition type;
    public int levelStart;
    public int levelEnd = Endless;
    public double timePlayed = -1;

    public bool IsSatisfy(int level, double timePlay) => type switch
    {
        Condition.TIME => timePlay >= timePlayed,
        Condition.LEVEL => level >= levelStart && (levelEnd == Endless || level <= levelEnd),
        _ => false,
    };
}
