/*
 * Builds a level and draws a border on its board. Build sets the player's level, then makes the
 * pools, the board and last the Outliner, which waits for its first frame to read the grid.
 */
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.GridCore;

namespace Velvet.Desktop.Gallery;

/// <summary>An outline round the cells where something other than a jelly stands when the board begins.</summary>
[GalleryPage(PageGroup.Screens, "Garden outline", "icons/target")]
internal static class GardenOutlinePage
{
    private const int PlayerLevel = 60, Level = 60;

    public static void Build()
    {
        TrialPlayer.Begin().match3Data.level = PlayerLevel;
        _ = new SceneObject("Pools") { GamePools.NewManager() };
        GridStage.BuildScene(new(GridBoard.Read(Level, withBoards: true)!, 0), Level);
        _ = new SceneObject("Outline") { new Outliner() };
    }

    /// <summary>Draws when the board is there.</summary>
    private sealed class Outliner : Component
    {
        protected override void OnFirstFrame()
        {
            // Without a level, view or grid nothing is drawn, and there is no second try.
            if (LevelController.current is not { currGridView: { } view, level.currGrid: { } grid }) return;
            var outline = SteadyElementBorderFactory.Create("Outline", "grid/outline", Material.Sprite);
            outline.Transform.SetParent(view.Transform, keepWorld: false);
            outline.Transform.LocalPosition = new(0, 0, -1);
            // A jelly with an obstacle on it counts too. A missing cell matches neither pattern
            // and stays outside.
            outline.Get<SteadyElementBorder>()!.Draw((row, col) => grid.GetCellAt(row, col) is { element.isJelly: false } or { obstacle: not null });
        }
    }
}
