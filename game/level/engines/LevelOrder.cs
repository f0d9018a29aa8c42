using gemRound;

namespace Velvet.Levels;

/// <summary>
/// Which board plays a level. The jellies begin; then chips take every other level, except where the jellies have something to teach.
/// </summary>
public static class LevelOrder
{
    private const int FirstOfChips = 11;

    /// <summary>The board of a level, and the number under which that board knows it.</summary>
    public static (LevelBoard Board, int Number) At(int level) =>
        IsOfChips(level) ? (LevelBoard.Chips, Enumerable.Range(FirstOfChips, level - FirstOfChips + 1).Count(IsOfChips)) : (LevelBoard.Jellies, level);

    /// <summary>The player's next level.</summary>
    public static void BuildScene()
    {
        var level = PlayerData.GetLevel();
        var (board, number) = At(level);
        PlayableBoard.Of(board).BuildScene(number, level);
    }

    public static IReadOnlyList<LevelGoal> PreviewGoals(int level)
    {
        var (board, number) = At(level);
        return PlayableBoard.Of(board).PreviewGoals(number);
    }

    private static bool IsOfChips(int level) => level >= FirstOfChips && level % 2 != 0 && !KanvuiTutorialManager.Teaches(level);
}
