namespace Velvet.Extras;

/// <summary>What the pointer is over.</summary>
public static class EventUtil
{
    public static bool IsPointerOverEventSystem() => EventSystem.IsPointerOverUI;

    /// <summary>The nearest collider under the pointer belongs to the object.</summary>
    public static bool CheckMouseHit2D(SceneObject go) =>
        Camera.Main is { } camera && Colliders.Under(camera, Pointer.Position) is { } hit && hit.Owner == go;
}
