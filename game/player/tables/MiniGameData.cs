using Velvet.Activities;

namespace Velvet.Players;

/// <summary>A small game that takes the place of a level.</summary>
public sealed class MiniGameData
{
    /// <summary>The main level at which it comes.</summary>
    public int level;
    public MiniGameType type;

    /// <summary>The path of the template that holds its <see cref="FixingLevel"/>.</summary>
    [Names<SceneObject>] public string levelObject = "";
}

public enum MiniGameType
{
    FixingGame,
}
