namespace Velvet.Levels;

/// <summary>Knows which board runs now.</summary>
public static class LevelEngines
{
    static LevelEngines() => World.OnReset(static () => Current = null);

    /// <summary>None outside of a level.</summary>
    public static ILevelEngine? Current
    {
        get => IRunningLevel.Current as ILevelEngine;
        set => IRunningLevel.Current = value;
    }
}
