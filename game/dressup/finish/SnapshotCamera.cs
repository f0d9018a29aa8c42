using System.IO;
using Velvet.People;
using Velvet.Skeletons;

namespace Dressup;

/// <summary>Takes a picture of her alone, without any background, whenever its object is switched on.</summary>
public sealed class SnapshotCamera : Component
{
    private const int Width = 693, Height = 840, ModelLayer = RenderLayers.Studios;

    public required Camera snapCam { get; init; }
    public required MySkeletonAnimation Model { get; init; }

    public static string SnapshotName() => Path.Join(Folders.PlayerData, "finish_snapshot.png");

    public static SnapshotCamera AddTo(SceneObject stage)
    {
        var snapshot = new SnapshotCamera
        {
            snapCam = new() { Depth = 100, Size = 7.9f, Layers = 1 << ModelLayer, Target = new("snapshot", Width, Height) },
            Model = new() { skeletonDataAsset = Resources.Load<SkeletonDataAsset>("Characters/Heroine") },
        };
        var model = new SceneObject("Model", new Transform { LocalPosition = new(0, -7.5f, 10) }) { snapshot.Model };
        // The canvas counts in pixels, the model and its camera in units of the world.
        var camera = new SceneObject("Snapshot", new Transform { LocalScale = new(100, 100, 100) }) { model, snapshot.snapCam, snapshot };
        camera.SetRenderLayer(ModelLayer);
        camera.Active = false;
        stage.Add(camera);
        return snapshot;
    }

    /// <summary>Switches itself on, with her in these clothes.</summary>
    internal void Picture(IReadOnlyList<string> clothes)
    {
        Owner.Active = true;
        if (Model.Skeleton is { } skeleton) DressedFigure.Dress(skeleton, clothes);
    }

    /// <summary>Writes a picture of that size, in place of any earlier one.</summary>
    public void TakeTransparentScreenshot(int width, int height)
    {
        var usual = snapCam.Target;
        var seen = usual is { } target && (target.Width, target.Height) == (width, height) ? target : new RenderTexture("snapshot", width, height);
        snapCam.Target = seen;
        Model.LateRefresh();
        snapCam.Render();
        Files.WriteBytes(SnapshotName(), seen.ToPng());
        snapCam.Target = usual;
        Owner.Active = false;
    }

    protected override void OnAfterFrame() => TakeTransparentScreenshot(Width, Height);
}
