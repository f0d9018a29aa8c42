namespace VelvetEngine;

/// <summary>The topmost thing under the pointer: a graphic of the UI or an object with a collider.</summary>
internal readonly record struct PointerTarget(SceneObject Object, Camera? Camera, bool IsGraphic)
{
    private static readonly List<Graphic> Graphics = [];

    public static PointerTarget? At(Vector2 screenPoint)
    {
        Graphics.Clear();
        CanvasHits.Find(screenPoint, Graphics, all: false);
        return Topmost(screenPoint);
    }

    /// <summary>The topmost thing at a point, looking through all graphics that stand on or below a component of this type.</summary>
    public static PointerTarget? Below<T>(Vector2 screenPoint) where T : Component
    {
        Graphics.Clear();
        CanvasHits.Find(screenPoint, Graphics, all: true);
        Graphics.RemoveAll(static graphic => graphic.GetAbove<T>() is not null);
        return Topmost(screenPoint);
    }

    private static PointerTarget? Topmost(Vector2 screenPoint)
    {
        var graphic = Graphics.Count > 0 ? Graphics[0] : null;
        if (Nearest(screenPoint) is var (collider, camera)
            && (graphic is null || PointerRank.Of(collider, camera).CompareTo(PointerRank.Of(graphic.Canvas!.Sorted)) > 0))
            return new(collider.Owner, camera, false);
        return graphic is null ? null : new(graphic.Owner, graphic.Canvas!.Viewer, true);
    }

    /// <summary>The nearest collider of the last camera that shows one there.</summary>
    private static (BoxCollider Collider, Camera Camera)? Nearest(Vector2 screenPoint)
    {
        if (Colliders.All.Count == 0) return null;
        if (Colliders.Under(Camera.Overlay, screenPoint) is { } over) return (over, Camera.Overlay);
        var cameras = Camera.InOrder;
        for (var i = cameras.Count - 1; i >= 0; i--)
            if (cameras[i].Target is null && Colliders.Under(cameras[i], screenPoint) is { } found) return (found, cameras[i]);
        return null;
    }
}
