/*
 * Checks which swaps the engine accepts, how it ranks them, and what a shuffle may change. Boards
 * are drawn with SmallLevel and started with Play, and the engine is then asked directly, without
 * the controller. Picture compares boards by their text, Pieces by the elements in cell order, so
 * the tests can tell that a question or a failed shuffle left the board alone.
 */
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

public sealed class SwapTests : GridTest
{
    /// <summary>The first two pieces of the upper row change places.</summary>
    [Theory]
    [InlineData("r b r r", "b y g y", SwapType.Normal)]
    [InlineData("r b g r", "b y g y", SwapType.None)]
    [InlineData("! b g", "y g r", SwapType.Striped_Normal)]
    [InlineData("b * g", "y g r", SwapType.Square_Normal)]
    [InlineData("x b g", "y g r", SwapType.Cross_Normal)]
    [InlineData("@ b g", "y g r", SwapType.Color)]
    [InlineData("b~ @ g", "y g r", SwapType.Color)]
    [InlineData("@ ! g", "y g r", SwapType.Color_Striped)]
    [InlineData("* x g", "y g r", SwapType.Cross_Square)]
    [InlineData("- * g", "y g r", SwapType.Square_Striped)]
    [InlineData("@ @ g", "y g r", SwapType.Color_Color)]
    [InlineData("@ + g", "y g r", SwapType.None)]
    [InlineData("rP b r r", "b y g y", SwapType.None)]
    [InlineData("rB b r r", "b y g y", SwapType.Normal)]
    [InlineData("r _ r r", "b y g y", SwapType.None)]
    public void TwoPiecesMakeASwapOrNone(string above, string below, SwapType type)
    {
        // The upper row is row 1. In "r b r r" the swap gives "b r r r", three in a line; in "r b
        // g r" it gives "b r g r" and no swap.
        Play(new SmallLevel(above, below).Create());
        var before = Picture();
        var pair = Engine.TrySwapping(Board.GetCellAt(1, 0)!, Board.GetCellAt(1, 1)!);
        Assert.Equal(type, pair?.type ?? SwapType.None);
        // TrySwapping only judges the swap; the pieces stay until DoSwapping is called.
        Assert.Equal(before, Picture());
    }

    [Fact]
    public void ADyeBombHasNothingToDoWithAJellyAndIsNoMove()
    {
        Play(new SmallLevel("_ b", "_ g") { [1, 0] = """{"element": {"type": 2, "subType": 5, "color": 1}}""" }.Create());
        Assert.Null(Engine.TrySwapping(Board.GetCellAt(1, 0)!, Board.GetCellAt(1, 1)!));
        Assert.False(Engine.CheckSwappable());
    }

    [Fact]
    public void AWallKeepsNeighboursApart()
    {
        // Walls stand at doubled coordinates: row 2, column 1 lies between the cells (1, 0) and
        // (1, 1). Without it this board allows a normal swap, as the first case above shows.
        Play(new SmallLevel("r b r r", "b y g y") { Board = """{"borders": {"2": {"1": {"hp": 1}}}}""" }.Create());
        Assert.Null(Engine.TrySwapping(Board.GetCellAt(1, 0)!, Board.GetCellAt(1, 1)!));
    }

    [Fact]
    public void TheBestSwapComesFirst()
    {
        Play(new SmallLevel("y r g b p", "r b r r y", "! @ g y p").Create());
        var pairs = Engine.GetAllSwapablePairs(Board.activeRange)!;
        Assert.Equal(SwapType.Color_Striped, pairs[0].type);
        Assert.Equal(SwapType.Normal, pairs.First(static pair => pair.activeMatchInfo is { complex: not null }).type);
        // Sorting again must change nothing. The sort is stable, so pairs of equal weight may
        // stand in any order.
        Assert.Equal(pairs.OrderByDescending(static pair => pair.weight), pairs);
    }

    /// <summary>Board and pieces as they were when there is no way, however long it was tried.</summary>
    [Theory]
    [InlineData("r b", "b r")]
    [InlineData("r b g", "b g r")]
    [InlineData("rP bP gP yP", "bP gP yP rP")]
    public void ABoardThatCannotBeShuffledStaysAsItWas(string above, string below)
    {
        Play(new SmallLevel(above, below).Create());
        var before = Pieces();
        Assert.Empty(Engine.Shuffle());
        Assert.Equal(before, Pieces());
    }

    [Fact]
    public void AShuffleBringsMovesWithoutMatchesAndKeepsEachPiece()
    {
        // Shuffling depends on chance, so twenty seeds are tried, each in a newly begun world.
        for (var seed = 0; seed < 20; seed++)
        {
            World.Begin(seed);
            Play(new SmallLevel("r b g y p r b", "g y p r b g y", "p r b g y p r", "b g yP + p r b", "y p r b g y p", "r b g y p r b").Create());
            var before = Pieces();
            Assert.False(Engine.CheckSwappable());
            // The board has 6 × 7 = 42 cells; two of them, "yP" and "+", are not among the pieces
            // shuffled.
            Assert.Equal(40, Engine.Shuffle().Count);
            Assert.True(Engine.CheckSwappable());
            Assert.Null(new Matcher().GetCollapseMatchInfos(Board, Board.activeRange));
            // Sets, because the places may differ while the pieces may not.
            Assert.Equal(before.OfType<ElementModel>().ToHashSet(), Pieces().OfType<ElementModel>().ToHashSet());
            // A piece keeps its own position beside the cell's, and a shuffle has to bring both
            // into line.
            Assert.All(Cells(), static cell => Assert.Equal(cell.pos, cell.element!.position));
        }
    }

    private static ElementModel?[] Pieces() => [.. Cells().Select(static cell => cell.element)];

    private static string Picture() => string.Join(' ', Cells().Select(static cell => $"{cell.element}{cell.obstacle}"));
}
