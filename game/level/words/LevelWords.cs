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

    public static TextKey OfWin() => Any(Won);
    public static TextKey OfLoss() => Any(Lost);
    public static TextKey OfMissingMoves() => Any(WithoutMoves);

    private static TextKey Any([NamesText] string[] keys) => keys[RandomSource.Range(0, keys.Length)];
}
