namespace Velvet.Levels;

/// <summary>The boards of the game.</summary>
public enum LevelBoard
{
    Jellies,
    Chips,
    Grid,
}

/// <summary>Which board plays which level, and under which number: the player counts the levels of all boards, each board only its own.</summary>
public static class LevelRoad
{
    /// <summary>The last level that is written for its place. After it the boards go on taking turns with what they have.</summary>
    public const int LastLevel = 2409;

    /// <summary>From here on numbers belong to levels beside the road: those of events, and extra ones.</summary>
    public const int FirstBeside = 100001;

    /// <summary>The road begins with these stretches: so many levels of each board, from level 1 on.</summary>
    private static readonly (LevelBoard Board, int Count)[] Start =
    [
        (LevelBoard.Jellies, 10), (LevelBoard.Chips, 3), (LevelBoard.Jellies, 2), (LevelBoard.Chips, 2), (LevelBoard.Jellies, 1),
        (LevelBoard.Grid, 8), (LevelBoard.Jellies, 2), (LevelBoard.Chips, 2), (LevelBoard.Grid, 3),
        (LevelBoard.Jellies, 2), (LevelBoard.Chips, 2), (LevelBoard.Grid, 3),
        (LevelBoard.Jellies, 2), (LevelBoard.Chips, 2), (LevelBoard.Grid, 3),
        (LevelBoard.Jellies, 2), (LevelBoard.Chips, 2), (LevelBoard.Grid, 3),
        (LevelBoard.Chips, 3), (LevelBoard.Jellies, 2),
    ];

    /// <summary>After the start these stretches follow, again and again.</summary>
    private static readonly (LevelBoard Board, int Count)[] Round = [(LevelBoard.Grid, 3), (LevelBoard.Jellies, 2), (LevelBoard.Chips, 2)];

    private static int RoundLength => Round.Sum(static stretch => stretch.Count);

    /// <summary>So many levels come again after the last one: the later half of the road, in whole rounds, so that each finds its board there.</summary>
    private static readonly int Again = LastLevel / 2 / RoundLength * RoundLength;

    private static readonly LevelBoard[] Boards = [.. Unroll()];
    private static readonly int[][] Levels =
    [
        .. Enum.GetValues<LevelBoard>().Select(static board => Enumerable.Range(1, LastLevel).Where(level => Boards[level - 1] == board).ToArray()),
    ];

    /// <summary>The level itself or, after the last one, the level of the road that comes again in its place.</summary>
    public static int WrittenFor(int level) => level > LastLevel ? LastLevel - Again + 1 + (level - LastLevel - 1) % Again : Math.Max(level, 1);

    public static LevelBoard BoardOf(int level) => Boards[WrittenFor(level) - 1];

    /// <summary>The number under which the level's board counts it.</summary>
    public static int OwnNumber(int level) => Array.BinarySearch(Levels[(int)BoardOf(level)], WrittenFor(level)) + 1;

    /// <summary>The player's levels that a board plays, in their order.</summary>
    public static ReadOnlySpan<int> LevelsOf(LevelBoard board) => Levels[(int)board];

    /// <summary>The first level of a board from a level on.</summary>
    public static int FirstOf(LevelBoard board, int from) => Array.Find(Levels[(int)board], level => level >= from);

    private static LevelBoard[] Unroll()
    {
        var rounds = Enumerable.Repeat(Round, LastLevel).SelectMany(static round => round);
        return [.. Start.Concat(rounds).SelectMany(static stretch => Enumerable.Repeat(stretch.Board, stretch.Count)).Take(LastLevel)];
    }
}
