namespace Velvet.Extras;

/// <summary>Stretches a background over the view of a camera once, behind everything else.</summary>
public sealed class BackgroundMapScene : Component
{
    public Camera targetCamera = null!;
    public MeshRenderer bgRenderer = null!;

    protected override void OnFirstFrame()
    {
        var (place, height) = (bgRenderer.Transform, 2 * targetCamera.Size);
        place.LocalScale = new(height * targetCamera.Aspect, height, 1);
        place.Position = targetCamera.Transform.Position.WithZ(place.Position.Z);
        (bgRenderer.SortingLayer, bgRenderer.SortingOrder) = (SortingLayers.Find("Default"), -100);
    }
}
