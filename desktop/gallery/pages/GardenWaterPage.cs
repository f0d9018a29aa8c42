using System.IO;
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Extras;
using Velvet.GridCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>
/// A board that stands in the sea: things rise there, and watering cans let it sink. An outline lies round the cells where
/// something other than a jelly stood when the board began, and a small frame below shows how far it reaches in all.
/// </summary>
[GalleryPage(PageGroup.Screens, "Garden water", "icons/target")]
internal static class GardenWaterPage
{
    private const int PlayerLevel = 26, Level = 110004;

    public static void Build()
    {
        TrialPlayer.Begin().match3Data.level = PlayerLevel;
        _ = new SceneObject("Pools") { GamePools.NewManager() };
        GridStage.BuildScene(new(GridBoard.Read(Level, withBoards: true)!, 0), Level % 1000);
        _ = new SceneObject("Outline") { new Outliner(), new KnownPieces() };
        LevelVideoTutorialConfig.Current.Init();
        _ = new SceneObject("Film", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = 5 },
            new CanvasTouches(),
            new PushButton("Film", ButtonLook.Small(Tint.Blue), At(0, -430, 300, 112)) { Text = "Film", Clicked = { ShowFilm } },
        };
    }

    private static void ShowFilm() => PopupPanelManager.Show<ObstaclesIntroducePanel>(Path.Combine(Folders.RawFiles, "AssetBundles/d-film-water-pot"));

    /// <summary>Draws when the board is there.</summary>
    private sealed class Outliner : Component
    {
        protected override void OnFirstFrame()
        {
            if (LevelController.current is not { currGridView: { } view, level.currGrid: { } grid }) return;
            var outline = SteadyElementBorderFactory.Create("Outline", "grid/outline", Material.Sprite);
            outline.Transform.SetParent(view.Transform, keepWorld: false);
            outline.Transform.LocalPosition = new(0, 0, -1);
            outline.Get<SteadyElementBorder>()!.Draw((row, col) => grid.GetCellAt(row, col) is { element.isJelly: false } or { obstacle: not null });
            var plan = new SceneObject("Plan", new Transform { LocalPosition = new(0, -3.4f, -1), LocalScale = new(0.2f, 0.2f, 1) }) { new GridBorderFixed() };
            plan.Transform.SetParent(view.Transform, keepWorld: false);
        }
    }
}
