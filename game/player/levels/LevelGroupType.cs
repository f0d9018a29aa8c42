namespace Velvet.Players;

/// <summary>The rows of levels that a player goes through side by side.</summary>
public enum LevelGroupType
{
    Main,
    Bonus,
    BeachActivity,
    Other,
}
