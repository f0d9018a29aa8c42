namespace Velvet.Levels;

/// <summary>Which board plays a level, as <see cref="LevelRoad"/> says, and how it is begun.</summary>
public static class LevelOrder
{
    /// <summary>The board of a level, and the number under which that board knows it: stages of jellies go by the player's.</summary>
    public static (LevelBoard Board, int Number) At(int level)
    {
        var board = LevelRoad.BoardOf(level);
        return (board, board is LevelBoard.Jellies ? level : LevelRoad.OwnNumber(level));
    }

    /// <summary>The player's next level.</summary>
    public static void BuildScene()
    {
        var level = PlayerData.GetLevel();
        var (board, number) = At(level);
        PlayableBoard.Of(board).BuildScene(number, level);
    }

    /// <summary>None behind the last level.</summary>
    public static IReadOnlyList<LevelGoal> PreviewGoals(int level)
    {
        if (level > LevelRoad.LastLevel) return [];
        var (board, number) = At(level);
        return PlayableBoard.Of(board).PreviewGoals(number);
    }
}
