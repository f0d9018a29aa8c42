using Velvet.Desktop.Developer;
using Velvet.GridCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A level of the house's board that is written down: play, and look at it again.</summary>
[GalleryPage(PageGroup.Screens, "Replay", "icons/film")]
internal static class ReplayPage
{
    /// <summary>A level that brings no lesson.</summary>
    private const int Level = 9;

    public static void Build()
    {
        GameConfig.Instance!.LoadAtOnce();
        if (GamePlayTracker.Instance is null) Scenes.Keep(new("Tracker") { new GamePlayTracker() });
        PlayableBoard.Of(LevelBoard.Grid).BuildScene(Level, Level);
        var again = new PushButton("Watch", ButtonLook.Side, Pinned(Alignment.LowerLeft, 60, 110, 170, 170)) { Icon = "workshop/icon-replay" };
        again.Clicked.Add(static () => DeveloperTools.Watch(static () => Scenes.Load(GalleryScene.Name)));
        _ = new SceneObject("Again", new RectTransform()) { new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 30, SortingOrder = 15 }, new CanvasTouches(), again };
    }
}
