namespace VelvetEngine;

/// <summary>What handlers are told about a press. The same object serves a finger from press to release; keep what you need of it, not the object.</summary>
public sealed class PointerEvent
{
    public int Finger { get; internal set; }

    /// <summary>Always 0: the left mouse button or a finger.</summary>
    public int Button => 0;

    /// <summary>In pixels of the virtual screen from the lower left.</summary>
    public Vector2 Position { get; internal set; }

    public Vector2 PressPosition { get; internal set; }

    /// <summary>The way since the last step.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>2 for the second press on the same object within 0.3 s, and so on.</summary>
    public int ClickCount { get; internal set; }

    /// <summary>The object that is told.</summary>
    public SceneObject Target { get; internal set; } = null!;

    /// <summary>The topmost object under the pointer.</summary>
    public SceneObject? Under { get; internal set; }

    /// <summary>The object that heard the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The object that is or will be dragged.</summary>
    public SceneObject? Dragged { get; internal set; }

    public bool IsDragging { get; internal set; }

    /// <summary>Set to false in the handler of a press, the drag begins without a threshold.</summary>
    public bool NeedsThreshold { get; set; }

    /// <summary>The release will be a click if it comes over the same object.</summary>
    public bool CanClick { get; set; }

    /// <summary>The camera through which the object under the pointer is seen.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>The pointer as a place of the world, in the plane of a transform.</summary>
    public Vector3 PointOn(Transform plane) => PointOn(plane, Position);

    /// <summary>Any point of the screen in the plane of a transform.</summary>
    public Vector3 PointOn(Transform plane, Vector2 screenPoint)
    {
        var camera = Camera ?? Camera.Main;
        if (camera == null) return screenPoint;
        var ray = Ray.Through(camera, screenPoint);
        return ray.At(ray.DistanceTo(plane) ?? 0);
    }
}
