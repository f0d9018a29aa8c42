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
/// What could decorate a board is chosen below it.
/// </summary>
[GalleryPage(PageGroup.Screens, "Garden water", "icons/target")]
internal static class GardenWaterPage
{
    private const int PlayerLevel = 26, Level = 110004;

    /// <summary>The cells that are decorated.</summary>
    private const int Row = 4, Column = 2;

    private static readonly (string Name, Action Show)[] Decorations =
    [
        ("curtain", static () => Hang(AssetUtility.CreateLevelBgCurtains(), new(0, 0, 9))),
        ("fairy", static () => Hang(AssetUtility.CreateFairyEnter(), new(0, 4.6f))),
        ("star", static () => Lay(AssetUtility.CreateStarStampAnim(), Column)),
        ("water", static () => Lay(AssetUtility.CreateWaterView()?.Owner, Column + 1)),
        ("in", static () => Lay(AssetUtility.CreatePortalIn(CellAt(Column + 2))?.Owner, Column + 2)),
        ("out", static () => Lay(AssetUtility.CreatePortalOut(CellAt(Column + 3))?.Owner, Column + 3)),
    ];

    public static void Build()
    {
        GameConfig.Instance!.LoadAtOnce();
        var record = TrialPlayer.Begin();
        (record.match3Data.level, record.noAds) = (PlayerLevel, true);
        _ = new SceneObject("Pools") { GamePools.NewManager() };
        GridStage.BuildScene(new(GridBoard.Read(Level, withBoards: true)!, 0), Level % 1000);
        _ = new SceneObject("Outline") { new Outliner(), new KnownPieces() };
        var names = new Choices("Decorations", Pinned(Alignment.LowerCenter, 0, 384, 1040, 124));
        names.Fill([.. Decorations.Select(static decoration => decoration.Name)]);
        names.Changed.Add(static name => Array.Find(Decorations, decoration => decoration.Name == name).Show());
        _ = new SceneObject("Film", new RectTransform())
        {
            new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = 5 },
            new CanvasTouches(),
            names,
            new PushButton("Film", ButtonLook.Small(Tint.Blue), At(396, -740, 220, 112)) { Text = "Film", Clicked = { ShowFilm } },
        };
    }

    private static void ShowFilm() => PopupPanelManager.Show<ObstaclesIntroducePanel>(Path.Combine(Folders.RawFiles, "AssetBundles/d-film-water-pot"));

    private static CellModel CellAt(int column) => LevelController.current!.level.currGrid.GetCellAt(Row, column)!;

    /// <summary>Hangs something in front of the backdrop, or of the board.</summary>
    private static void Hang(SceneObject? thing, Vector3 place)
    {
        thing!.Transform.SetParent(Camera.Main!.Transform.Parent, keepWorld: false);
        thing.Transform.LocalPosition = place;
    }

    private static void Lay(SceneObject? thing, int column)
    {
        thing!.Transform.SetParent(LevelController.current!.currGridView!.Transform, keepWorld: false);
        thing.Transform.LocalPosition = new(column, Row, -1);
    }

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
            var plan = new SceneObject("Plan", new Transform { LocalPosition = new(-0.85f, -4.2f, -1), LocalScale = new(0.2f, 0.2f, 1) }) { new GridBorderFixed() };
            plan.Transform.SetParent(view.Transform, keepWorld: false);
        }
    }
}
