using Velvet.GridCore;

namespace Velvet.Desktop.Staging;

/// <summary>Whoever plays here has met every piece of the board: no line explains one.</summary>
internal sealed class KnownPieces : Component
{
    protected override void OnFirstFrame()
    {
        if (LevelController.current is { FirstSight: { } lines, level.currGrid: { } grid }) lines.Know(GridSights.In(grid, grid.activeRange));
    }
}
