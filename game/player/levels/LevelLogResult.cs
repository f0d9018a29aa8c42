namespace Velvet.Players;

/// <summary>How an attempt at a level ended.</summary>
public enum LevelLogResult
{
    Failed,
    Succ,
    QuitLevel,
    QuitApp,
    QuitLevelWithoutSwap,
}
