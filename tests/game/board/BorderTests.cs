/*
 * Checks the vertices of the meshes that Border makes, for a line through given points and for the
 * outlines around a set of floor cells.
 */
using Velvet.BoardCore;

namespace Velvet.Tests.Board;

public sealed class BorderTests
{
    private const float LineWidth = 0.2f;

    /// <summary>An open line ends straight, on either side of its points or on both.</summary>
    [Theory]
    [InlineData(LineOffset.Centered, -0.1f, 0.1f)]
    [InlineData(LineOffset.Inner, -0.2f, 0)]
    [InlineData(LineOffset.Outer, 0, 0.2f)]
    public void ALineLiesWhereItIsWanted(LineOffset offset, float low, float high)
    {
        var mesh = Border.CreateLineMesh([new(0, 0, 0), new(1, 0, 0), new(2, 0, 0)], LineWidth, 1, flipY: false, closed: false, offset);
        Assert.Equal([new(0, low, 0), new(0, high, 0), new(1, low, 0), new(1, high, 0), new(2, low, 0), new(2, high, 0)], mesh.Vertices);
    }

    /// <summary>
    /// Cells that meet only at a corner share one line, as in "x. .x". A gap has a line of its own
    /// only when it is closed in: "xxx x.x x.x" is open at its last row, so the outer line runs
    /// into it and one line remains.
    /// </summary>
    [Theory]
    [InlineData("x", 1)]
    [InlineData("x.x", 2)]
    [InlineData("x. .x", 1)]
    [InlineData("xxx x.x xxx", 2)]
    [InlineData("xxx x.x x.x", 1)]
    [InlineData(".xxxxx .x.x.x .xxxxx", 3)]
    public void ALineRunsAroundCellsThatTouchAndAroundEachGapBetweenThem(string cells, int lines)
    {
        var rows = cells.Split(' ');
        var floor =
            rows.SelectMany(static (row, y) =>
                row.Select((cell, x) => (cell, new Point(x, y))).Where(static cell => cell.cell == 'x').Select(static cell => cell.Item2))
            .ToList();
        var mesh = Border.CreateBorderMesh(floor, 1, 0.1f, LineWidth, 1);

        // Each closed line has one point more than pieces.
        Assert.Equal(lines, mesh.Vertices.Length / 2 - mesh.TrianglesOf(0).Length / 6);
        // Cells are centred on whole numbers, and half of the line's width lies outside the floor.
        // For "x" the mesh begins at 0 - 0.5 - 0.1 = -0.6, and with an empty first column at 0.4.
        var left = floor.Min(static cell => cell.x) - 0.5f;
        Assert.Equal(left - LineWidth / 2, mesh.Vertices.Min(static corner => corner.X), 3);
        Assert.Equal(rows.Length - 0.5f + LineWidth / 2, mesh.Vertices.Max(static corner => corner.Y), 3);
    }
}
