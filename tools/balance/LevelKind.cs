using System.Collections.Concurrent;
using Velvet.BoardCore;
using Velvet.ChipCore;
using Velvet.GridCore;
using Velvet.Tools.Grids;
using Velvet.Tools.Stages;
using Velvet.Tools.Trays;
using Velvet.Tutorials;

namespace Velvet.Tools.Balance;

/// <summary>The levels of one of the boards: their files, what players see there, how a game of one is played, and what new ones are mixed of.</summary>
public sealed record LevelKind(
    string Name,
    LevelFolder Written,
    Func<int, IEnumerable<Sight>> SightsOf,
    Func<string, int, GameResult> Play,
    Func<int, int, Recipe> Mix)
{
    public static readonly LevelKind Stages = new(
        "stages",
        StageStep.Written,
        StageSightsOf,
        static (file, seed) => StageGame.Play(StageReader.Read(file, reduction: 0), seed),
        StageMixer.Mix);
    public static readonly LevelKind Trays =
        new("trays", TrayStep.Written, TraySightsOf, static (file, seed) => TrayGame.Play(TrayReader.Read(file), seed), TrayMixer.Mix);

    public static readonly LevelKind Grids = GridsOf("grids") with { Wished = GridWishes.House };
    public static readonly LevelKind Bonus = GridsOf("bonus") with { Wished = GridWishes.Afterwards };
    public static readonly LevelKind Beach = GridsOf("beach") with { Wished = GridWishes.Beach };

    /// <summary>What players see in each file. It is kept, since a board has to be built to find out, which takes a while.</summary>
    private static readonly ConcurrentDictionary<string, Sight[]> KnownSights = [];

    private static readonly LevelKind[] All = [Stages, Trays, Grids, Bonus, Beach];

    /// <summary>How often the first levels should be won, where that is written for each.</summary>
    public int[] Wished { get; private init; } = [];

    /// <summary>None for an unknown name.</summary>
    public static LevelKind? Named(string name) => All.FirstOrDefault(kind => kind.Name == name);

    /// <summary>What players see on a level and on none before it; nothing on one that is not written yet.</summary>
    public IEnumerable<string> NewsOf(int number) =>
        Written.Numbers().Where(written => written == number)
            .SelectMany(SightsOf)
            .Select(static sight => sight.Key)
            .Except(Written.Numbers().Where(earlier => earlier < number).SelectMany(SightsOf).Select(static sight => sight.Key));

    private static LevelKind GridsOf(string folder) => new(
        folder,
        new($"content/{folder}"),
        number => GridSightsOf(new LevelFolder($"content/{folder}").FileOf(number)),
        static (file, seed) => GridGame.Play(GridReader.Read(file), seed),
        GridMixer.Mix);

    private static IEnumerable<Sight> GridSightsOf(string file) => KnownSights.GetOrAdd(file, static file =>
    {
        var board = GridScene.Read(GridReader.Read(file), 1, 0).currGrid;
        return [.. GridSights.In(board, board.range)];
    });

    private static IEnumerable<Sight> StageSightsOf(int number) => StageSights.In(StageStep.Read(number));
    private static IEnumerable<Sight> TraySightsOf(int number) => TraySights.In(TrayReader.Read(TrayStep.Written.FileOf(number)).Level.listBoardData[0]);
}
