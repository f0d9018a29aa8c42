namespace Velvet.Levels;

/// <summary>What is said at the end of a level: each time something else.</summary>
internal static class LevelWords
{
    [NamesText]
    private static readonly string[] Won = ["win-1", "win-2", "win-3", "win-4", "win-5", "win-6", "win-7", "win-8", "win-9", "win-10", "win-11"];

    [NamesText]
    private static readonly string[] Lost = ["lose-1", "lose-2", "lose-3", "lose-4", "lose-5", "lose-6", "lose-7", "lose-8", "lose-9", "lose-10", "lose-11"];

    [NamesText]
    private static readonly string[] WithoutMoves =
    [
        "moves-1", "moves-2", "moves-3", "moves-4", "moves-5", "moves-6", "moves-7", "moves-8", "moves-9", "moves-10", "moves-11",
    ];

    /// <summary>These words say that it was close, so they are left out when it was not.</summary>
    [NamesText]
    private static readonly string[] OnlyWhenClose = ["lose-3", "lose-7", "moves-2", "moves-3", "moves-5", "moves-7", "moves-8", "moves-9", "moves-11"];

    /// <summary>These words say that no move is left, so they are not said when a bomb has ended the level with moves to spare.</summary>
    [NamesText]
    private static readonly string[] OnlyWhenOut = ["moves-1", "moves-4"];

    /// <summary>Four fifths of each goal are there.</summary>
    public static bool WasClose => LevelEngines.Current?.Goals.All(static goal => 5 * goal.Left <= goal.All) is true;

    /// <summary>On the ribbon of a lost level.</summary>
    public static TextKey TitleOfLoss => WasClose ? "level.soClose" : "level.notThisTime";

    public static TextKey OfWin() => Any(Won);
    public static TextKey OfLoss() => AnyTrue(Lost);
    public static TextKey OfMissingMoves() => AnyTrue(LevelEngines.Current?.MovesLeft > 0 ? [.. WithoutMoves.Except(OnlyWhenOut)] : WithoutMoves);

    private static TextKey AnyTrue([NamesText] string[] keys) => Any(WasClose ? keys : [.. keys.Except(OnlyWhenClose)]);

    private static TextKey Any([NamesText] string[] keys) => keys[RandomSource.Range(0, keys.Length)];
}
