/*
 * Loads one level after the other and compares the holes that GridMask.HolesOf finds with the
 * cells in the camera's window, place by place.
 */
using Velvet.GridCore;

namespace Velvet.Tests.Grid;

public sealed class OutlineTests : GridTest
{
    /// <summary>
    /// Levels are numbered from 1, and this last number is played too.
    /// </summary>
    private const int Levels = 60;

    /// <summary>What is not covered would show pieces that fall in behind the frame; what is covered twice costs time.</summary>
    [Fact]
    public void HolesCoverEachPlaceWithoutACellOnce()
    {
        for (var number = 1; number <= Levels; number++)
        {
            World.Begin(number);
            Play(RandomPlayTests.Load(number));
            var view = new GridViewport(
                Board,
                new(Board.cameraRowCount, Board.cameraColCount),
                Board.range.minCol + 0.5f,
                Board.range.minRow,
                Board.cameraRowCount,
                Board.cameraColCount);
            var holes = GridMask.HolesOf(view);
            // The end row and column are outside the window. A valid cell must lie in 0 holes and
            // any other place in 1, so a count of 2 shows two holes that overlap.
            for (var row = view.start.row; row < view.end.row; row++)
                for (var col = view.start.col; col < view.end.col; col++)
                    Assert.True(holes.Count(hole => hole.Contains(row, col)) == (view.IsCellValid(row, col) ? 0 : 1), $"level {number}, {row}_{col}");
        }
    }
}
