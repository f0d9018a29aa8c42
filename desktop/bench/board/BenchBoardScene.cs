using JxCore;
using Velvet.Foundation;
using Velvet.GridCore;
using VelvetEngine;

namespace Velvet.Desktop.Bench;

/// <summary>A full board of jellies out of the pools, to break, swap and blast, with what the pools hold.</summary>
internal static class BenchBoardScene
{
    public const string Name = "bench-board";

    /// <summary>A cell is 108 pixels wide on a screen of 1080.</summary>
    private const float CameraSize = 8.9f;

    public static void Build()
    {
        var camera = new SceneObject("Camera") { new Camera { Size = CameraSize } };
        camera.Tag = "MainCamera";
        camera.Transform.Position = new(0, 0, -50);
        _ = new SceneObject("Events") { new EventSystem() };
        _ = new SceneObject("Pools") { GamePools.NewManager() };
        _ = new SceneObject("Curves") { new AnimCurveManager() };
        var hills = new SceneObject("Hills") { new SpriteRenderer { Sprite = Resources.Picture("backgrounds/hills"), SortingOrder = -10 }, new BackgroundAdapter() };
        hills.Transform.Position = new(0, 0, 10);

        var panel = new BenchPanel();
        _ = new SceneObject("Panel", new RectTransform()) { new Canvas { Place = CanvasPlace.BeforeCamera, Distance = 45 }, new CanvasTouches(), panel };
        var board = new SceneObject("Board") { new BoxCollider { Size = new(BenchBoard.Side, BenchBoard.Side) }, new TouchSimulator(), new BenchBoard { Panel = panel } };
        board.Transform.Position = new(0, 0.25f);
    }
}
