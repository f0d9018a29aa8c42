/*
 * Checks how Sight.InAreas splits cells into rectangles, one for each light. It needs no running
 * game, so the class does not derive from GameTest.
 */
using Velvet.Tutorials;

namespace Velvet.Tests.Lessons;

public sealed class SightTests
{
    /// <summary>Cells as an outline, and how many lights they take.</summary>
    [Theory]
    [InlineData("xxx xxx xxx", 1)]
    [InlineData("x.. xx. .x.", 2)]
    [InlineData("x.x ... x.x", 4)]
    public void OnlyTheCellsThemselvesAreLit(string rows, int lights)
    {
        List<Vector2> cells = [.. rows.Split(' ').SelectMany(static (row, y) => row.Select((sign, x) => (sign, x, y))).Where(static cell => cell.sign == 'x')
            .Select(static cell => new Vector2(cell.x, cell.y))];
        var areas = Sight.InAreas(cells).ToList();
        Assert.Equal(lights, areas.Count);
        // Sorting makes the order of areas irrelevant, while a cell that is missing or lit twice
        // still shows.
        Assert.Equal(cells.OrderBy(static cell => (cell.Y, cell.X)), areas.SelectMany(static area => area).OrderBy(static cell => (cell.Y, cell.X)));
        // A full rectangle has columns times rows cells; an L of three cells fails, as 3 is not 2
        // x 2.
        Assert.All(areas, static area => Assert.Equal(area.Count, area.DistinctBy(static cell => cell.X).Count() * area.DistinctBy(static cell => cell.Y).Count()));
    }
}
