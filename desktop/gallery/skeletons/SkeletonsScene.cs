using System.Linq;
using Velvet.Skeletons;
using VelvetEngine;

namespace Velvet.Desktop.Gallery;

/// <summary>Every skeleton of the game on a stage, beside a board of jellies that fall asleep when the camera looks away.</summary>
internal static class SkeletonsScene
{
    public const string Name = "skeletons";

    private const int Columns = 9;
    private const int Rows = 3;
    private const float BoardHeight = 4.85f;

    /// <summary>Boards show pieces smaller than they were drawn.</summary>
    private const float PieceScale = 0.61f;

    public static void Build()
    {
        var camera = new SceneObject("Camera") { new Camera() };
        camera.Tag = "MainCamera";
        camera.Transform.Position = new(0, 0, -50);
        Backdrop("backgrounds/room", 0);
        Backdrop("backgrounds/hills", SkeletonPanel.Away);
        Board();
        var stage = new SkeletonStage();
        _ = new SceneObject("Stage") { stage };
        stage.Transform.Position = new(0, 0.25f);

        _ = new SceneObject("Events") { new EventSystem() };
        _ = new SceneObject("Panel", new RectTransform()) { new Canvas(), new CanvasTouches(), new SkeletonPanel { Stage = stage, Camera = camera.Transform } };
    }

    private static void Backdrop(string picture, float x) =>
        new SceneObject("Backdrop") { new SpriteRenderer { Sprite = Resources.Picture(picture), SortingOrder = -10 } }.Transform.Position = new(x, 0, 10);

    private static void Board()
    {
        var board = new SceneObject("Board", new RectTransform { Size = new(Columns * 100 + 50, Rows * 100 + 50), LocalScale = new(0.01f, 0.01f, 1) })
        {
            new Canvas { Place = CanvasPlace.InWorld, SortingOrder = -1 },
            new Image { Sprite = Resources.Picture("kit/board") },
        };
        board.Transform.Position = new(0, BoardHeight);
        var jelly = Resources.Load<SkeletonDataAsset>("Level/Elements/SkelBrick");
        var skins = jelly?.GetSkeletonData(false)?.skins.Select(skin => skin.Name).Where(name => name != "default").ToArray() ?? [];
        for (var i = 0; i < Columns * Rows; i++)
        {
            var piece = new SceneObject("Jelly")
            {
                new MySkeletonAnimation
                {
                    skeletonDataAsset = jelly,
                    initialSkinName = skins.Length == 0 ? "" : skins[(i * 5 + i / Columns) % skins.Length],
                    AnimationName = "still",
                    loop = true,
                    timeScale = RandomSource.Range(0.8f, 1.2f),
                },
            };
            piece.Transform.Position = new(i % Columns - (Columns - 1) / 2f, BoardHeight + i / Columns - (Rows - 1) / 2f);
            piece.Transform.LocalScale = new(PieceScale, PieceScale, 1);
        }
    }
}
