/*
 * Plays seeded random swaps on real levels and looks for faults each time the board has settled.
 * PlayLevel starts the world from a seed, loads a level with or without its scene, makes up to
 * five moves and returns the first fault as text, or null. FaultAtRest examines the model, and
 * FaultOfViews compares the scene with it. World, board, controller and error list are shared, so
 * each game replaces the one before.
 */
using Velvet.Assets;
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>
/// Plays swaps by chance on the game's levels. GRID_MOVES=10000 ./test game Grid.RandomPlay plays so many, where a run of all tests only has a look.
/// </summary>
public sealed class RandomPlayTests : GridTest
{
    private const int MovesOfLevel = 5;
    private const int Levels = 60;

    /// <summary>
    /// The default of 300 moves makes 60 games, one for each level. Shown games take every seventh,
    /// which leaves nine: seeds 0, 7 and so on to 56, on levels 1 to 57.
    /// </summary>
    private static readonly int Moves = int.Parse(Environment.GetEnvironmentVariable("GRID_MOVES") ?? "300");

    [Theory, InlineData(false), InlineData(true)]
    public void AnyMovesLeaveTheBoardAtRest(bool isShown)
    {
        var faults = new List<string>();
        for (var game = 0; game < Moves / MovesOfLevel; game += isShown ? 7 : 1)
        {
            var number = 1 + game % Levels;
            // Faults are gathered with level and seed, so one run reports them all and each can be
            // played again by itself.
            if (PlayLevel(number, game, isShown) is { } fault) faults.Add($"level {number}, seed {game}: {fault}");
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    [Fact]
    public void TheSameSeedPlaysTheSameGame()
    {
        Assert.Null(PlayLevel(9, 4));
        // The picture has to be taken before the second game, which replaces the board.
        var end = Picture();
        Assert.Null(PlayLevel(9, 4));
        Assert.Equal(end, Picture());
    }

    private string? PlayLevel(int number, int seed, bool isShown = false)
    {
        World.Begin(seed);
        LevelSupplyConfig.Current.Init();
        Errors.Clear();
        try
        {
            // The pools are set up before BuildScene, as in the reward test.
            if (isShown) _ = new SceneObject("Pools") { new SceneObjectPoolManager() };
            if (isShown) GridStage.BuildScene(Load(number));
            else Play(Load(number));
            World.Step();
            for (var i = 0; i < MovesOfLevel && !Controller.level.isComplete; i++)
            {
                // No pair to swap ends the game early without being a fault; errors gathered so
                // far are still reported below.
                if (Engine.GetRandomSwapablePairs(Board, Board.activeRange) is not { } pair) break;
                Controller.level.moves--;
                Engine.DoSwapping(pair);
                ShowSwap(pair);
                Settle();
                // Burst pieces fly on for a while, and a board without a move is shuffled.
                for (var step = 0; isShown && step < 600 && FaultOfViews() is not null; step++) World.Step();
                // The model is judged first, since views can only be right if it is. A view that
                // is still wrong after the 600 steps above is reported here.
                if ((FaultAtRest() ?? (isShown ? FaultOfViews() : null)) is { } fault) return $"move {i + 1}: {fault}";
            }
        }
        catch (Exception stuck) when (stuck is not Xunit.Sdk.XunitException)
        {
            // An exception becomes a fault of this game, joined with the logged errors, so the
            // remaining games are still played. Xunit's own exceptions pass through.
            return string.Join("; ", [stuck.ToString(), .. Errors]);
        }
        return Errors.Count > 0 ? Errors[0] : null;
    }

    /// <summary>What the player has dragged is where it belongs.</summary>
    internal static void ShowSwap(SwapablePair pair)
    {
        // Does nothing where there is no grid view or the cell's piece has no view, so PlayLevel
        // can call it in both modes.
        foreach (var cell in new[] { pair.activeCell, pair.passiveCell }) Controller.currGridView?.GetElement(cell.element)?.ResetPosition();
    }

    internal static LevelModel Load(int number)
    {
        // Numbers begin at 1, so 9 is the entry at index 8.
        var id = LevelRoad.LevelsOf(LevelBoard.Grid)[number - 1];
        var level = new LevelConfig(GameConfig.Instance!.GetConfig("levels")!["levels"].Entries().First(level => level.GetInt("id") == id));
        level.SetSeeds(GameConfig.Instance.GetConfig($"seeds_{id}")!["seeds"]);
        return new(level, level.seeds![0].id);
    }

    /// <summary>Each piece knows its place, nothing moves, and no cell that something could fall into is left open.</summary>
    private static string? FaultAtRest()
    {
        foreach (var cell in Board.AllCells())
        {
            if (cell.element is not { } piece) continue;
            // A piece may cover several cells and is met in each of them, so the cell must lie in
            // its range, not equal its position.
            if (!piece.range.Contains(cell.row, cell.col)) return $"{cell.pos} holds the {piece.type} of {piece.position}";
            if (piece.isMoving || piece.isDead) return $"{cell.pos}: a {piece.type} that {(piece.isDead ? "is dead" : "moves")}";
            if (!cell.isForbidReceive) return $"{cell.pos}: a {piece.type} in a cell that is {cell.mode}";
        }
        // An empty cell is a fault only if it has an enabled generator that should have filled it.
        var open = Board.AllCells().FirstOrDefault(static cell => cell is { isEmpty: true, HasGenerator: true, generatorEnable: true });
        return open is null ? null : $"{open.pos} stays empty";
    }

    /// <summary>Each piece has its view in its place, nothing else is left of others, and the player reads how much is left of each goal.</summary>
    private static string? FaultOfViews()
    {
        // Goals on the bar and targets are paired by order, so both must list them alike. If all
        // agree, the default pair has no target and the pattern does not match.
        if (LevelTopBar.Current!.Owner.GetAllBelow<Require>().Zip(Controller.level.targets).FirstOrDefault(static goal => goal.First.num != goal.Second.GetRemainNum())
            is { Second: { } goal, First.num: var shown }) return $"{shown} are shown for {goal.GetRemain()}";
        // A set, because a piece of several cells comes up once for each of them.
        var pieces = Board.AllCells().Select(static cell => cell.element).OfType<ElementModel>().ToHashSet();
        var views = Controller.currGridView!.items.Values.OfType<Element>().ToList();
        if (pieces.FirstOrDefault(static piece => Controller.currGridView!.GetElement(piece) is null) is { } unseen)
            return $"{unseen.position}: a {unseen.type} has no view";
        if (views.Find(view => !pieces.Contains(view.element!)) is { element: { } gone }) return $"a {gone.type} of {gone.position} is still seen";
        // Column is x and row is y; depth is dropped before the distance is measured.
        return views.Find(static view => ((Vector2)(view.Transform.LocalPosition - new Vector3(view.col, view.row, 0))).Length > 0.01f) is { } astray
            ? $"the {astray.element!.type} of {astray.element.position} is seen at {astray.Transform.LocalPosition}" : null;
    }

    private static string Picture() =>
        string.Join(
            ' ',
            Board.AllCells().Select(static cell => $"{cell.element?.type}{cell.element?.color}{cell.element?.hp}{cell.obstacle?.hp}{cell.addition?.hp}"));
}
