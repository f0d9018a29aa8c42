namespace Velvet.GridCore;

/// <summary>Deals the seeds of all levels, as long as the program runs.</summary>
public static class DiffController
{
    private static readonly Dictionary<int, LevelDiffInfo> Plans = [];

    static DiffController() => World.OnReset(Plans.Clear);

    /// <summary>The seed of an attempt.</summary>
    public static int GetLevelSeed(int level, int factor, string plan)
    {
        if (!Plans.TryGetValue(level, out var info)) Plans[level] = info = new(plan);
        info.UpdateCurrSegment(factor);
        return info.currSeed;
    }
}
