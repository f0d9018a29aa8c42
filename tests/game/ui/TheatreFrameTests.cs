/*
 * Draws the frame around the game into a batch that records rectangles, then samples points of the
 * window and demands a piece of cloth over each point outside the game.
 */
namespace Velvet.Tests.Ui;

public sealed class TheatreFrameTests : GameTest
{
    /// <summary>
    /// The cases leave bars at the sides, above and below, or nowhere. In the first, (3840 - 608) /
    /// 2 = 1616 is free on each side.
    /// </summary>
    [Theory]
    [InlineData(3840, 1080, 1616, 0, 608, 1080)]
    [InlineData(1000, 1000, 219, 0, 562, 1000)]
    [InlineData(1080, 2400, 0, 240, 1080, 1920)]
    [InlineData(361, 641, 0, 0, 361, 641)]
    public void ClothHangsWhereverTheWindowIsNotCoveredByTheGame(int width, int height, int x, int y, int gameWidth, int gameHeight)
    {
        var (window, game) = (new Rect(0, 0, width, height), new Rect(x, y, gameWidth, gameHeight));
        var drawn = new Cloth();
        new TheatreFrame().Draw(drawn, window, game);
        var pieces = drawn.Pieces.ToArray();
        for (var column = 0.5f; column < width; column += 3)
            for (var row = 0.5f; row < height; row += 40)
                if (!game.Contains(new(column, row))) Assert.Contains(pieces, piece => piece.Contains(new(column, row)));
    }

    /// <summary>Keeps where pictures are drawn.</summary>
    private sealed class Cloth : DrawBatch
    {
        private readonly List<Vertex[]> corners = [];

        /// <summary>
        /// Corners 0 and 2 lie diagonally, so the rectangle around these two points is the whole
        /// piece.
        /// </summary>
        public IEnumerable<Rect> Pieces =>
            corners.Select(static four =>
                Rect.Around(new(four[0].Position.X, four[0].Position.Y, 0, 0), new(four[2].Position.X, four[2].Position.Y, 0, 0)));

        /// <summary>
        /// The caller fills the vertices after this returns. The span lies over the kept array, so
        /// what is written later is seen by Pieces.
        /// </summary>
        public override void Reserve(
            Texture texture, Material material, int vertexCount, int indexCount, out Span<Vertex> vertices, out Span<ushort> indices, out int first)
        {
            corners.Add(new Vertex[vertexCount]);
            vertices = corners[^1];
            indices = new ushort[indexCount];
            first = 0;
        }
    }
}
