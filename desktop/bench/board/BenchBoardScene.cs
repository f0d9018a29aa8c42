using JxCore;
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Extras;

namespace Velvet.Desktop.Bench;

/// <summary>A full board of jellies out of the pools, to break, swap and blast, with what the pools hold.</summary>
internal static class BenchBoardScene
{
    public const string Name = "bench-board";

    /// <summary>A cell is 108 pixels wide on a screen of 1080.</summary>
    private const float CameraSize = 8.9f;

    public static void Build()
    {
        TrialPlayer.Begin();
        SceneSetup.AddCamera(new() { Size = CameraSize });
        Stage.AddBackdrop("backgrounds/hills").Add(new BackgroundAdapter());
        _ = new SceneObject("Pools") { GamePools.NewManager() };
        _ = new SceneObject("Curves") { new AnimCurveManager() };

        var panel = new BenchPanel();
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 45 }).Add(panel);
        var board = new SceneObject("Board")
        {
            new BoxCollider { Size = new(BenchBoard.Side, BenchBoard.Side) },
            new TouchSimulator(),
            new BenchBoard { Panel = panel },
        };
        board.Transform.Position = new(0, 0.25f);
    }
}
