namespace Velvet.Levels;

/// <summary>Which board plays a level, as <see cref="LevelRoad"/> says, and how it is begun.</summary>
public static class LevelOrder
{
    private static int? asked;

    static LevelOrder() => World.OnReset(static () => asked = null);

    /// <summary>
    /// The board of a level, and the number under which that board knows it. For jellies that is the player's number, as it is for the house's board after the
    /// end of the road and beside it.
    /// </summary>
    public static (LevelBoard Board, int Number) At(int level)
    {
        var board = level >= LevelRoad.FirstBeside ? LevelBoard.Grid : LevelRoad.BoardOf(level);
        var goesByPlayers = board is LevelBoard.Jellies || (board is LevelBoard.Grid && level > LevelRoad.LastLevel);
        return (board, goesByPlayers ? level : LevelRoad.OwnNumber(level));
    }

    /// <summary>The next level scene shows this level, by its number or, beside the road, by its id.</summary>
    public static void Ask(int level) => asked = level;

    /// <summary>The level that was asked for, or the player's next one; a rehearsal goes before both.</summary>
    public static void BuildScene()
    {
        if (Rehearsal.Enter()) return;
        var level = asked ?? PlayerData.GetLevel();
        asked = null;
        var (board, number) = At(level);
        PlayableBoard.Of(board).BuildScene(number, level);
    }

    public static IReadOnlyList<LevelGoal> PreviewGoals(int level)
    {
        var (board, number) = At(level);
        return PlayableBoard.Of(board).PreviewGoals(number);
    }
}
