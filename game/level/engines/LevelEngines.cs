namespace Velvet.Levels;

/// <summary>Knows which board runs now and what the player's next level will ask for.</summary>
public static class LevelEngines
{
    static LevelEngines() => World.OnReset(static () => Current = null);

    /// <summary>None outside of a level.</summary>
    public static ILevelEngine? Current { get; set; }

    /// <summary>Reads the goals of a level that does not run yet.</summary>
    public static Func<int, IReadOnlyList<LevelGoal>> Preview { get; set; } = static _ => [];
}
