namespace Velvet.Foundation;

/// <summary>Moves, hangs, finds and clears the places of objects, below their parent (local) or in the world.</summary>
public static class TransformUtil
{
    public static void AddChild(Transform? parent, Transform child, bool worldPositionStays) => child.SetParent(parent, worldPositionStays);
    public static void AddChild(SceneObject parent, SceneObject child, bool worldPositionStays) =>
        AddChild(parent.Transform, child.Transform, worldPositionStays);

    /// <summary>Makes it a child that stands at a place within its parent.</summary>
    public static void HangIn(this Transform child, Transform? parent, Vector3 place = default)
    {
        child.SetParent(parent, keepWorld: false);
        child.LocalPosition = place;
    }

    /// <summary>Lets a sibling be drawn right before another one, and so lie below it.</summary>
    public static void PutBelow(this Transform child, Transform sibling)
    {
        child.MoveFirst();
        child.SiblingIndex = sibling.SiblingIndex - 1;
    }

    public static void SwapPosition(Transform t1, Transform t2, bool local)
    {
        var (first, second) = (Get(t1, local), Get(t2, local));
        Set(t1, second, local);
        Set(t2, first, local);
    }

    /// <summary>Swaps places, but each keeps its depth.</summary>
    public static void SwapPositionXY(Transform t1, Transform t2, bool local)
    {
        var (first, second) = (Get(t1, local), Get(t2, local));
        Set(t1, second.WithZ(first.Z), local);
        Set(t2, first.WithZ(second.Z), local);
    }

    public static void SetPositionX(Transform t, float value, bool local) => Set(t, Get(t, local).WithX(value), local);
    public static void SetPositionY(Transform t, float value, bool local) => Set(t, Get(t, local).WithY(value), local);
    public static void SetPositionZ(Transform t, float value, bool local) => Set(t, Get(t, local).WithZ(value), local);
    public static void SetPositionXY(Transform t, float x, float y, bool local) => Set(t, new(x, y, Get(t, local).Z), local);

    public static void AddPositionX(Transform t, float delta, bool local) => Set(t, Get(t, local) + new Vector3(delta, 0), local);
    public static void AddPositionY(Transform t, float delta, bool local) => Set(t, Get(t, local) + new Vector3(0, delta), local);
    public static void AddPositionZ(Transform t, float delta, bool local) => Set(t, Get(t, local) + new Vector3(0, 0, delta), local);
    public static void AddPositionXY(Transform t, float dx, float dy, bool local) => Set(t, Get(t, local) + new Vector3(dx, dy), local);

    /// <summary>The first descendant of a name: a direct child before all others, then the branches in their order.</summary>
    public static Transform? FindSubChild(Transform? parent, string childName)
    {
        if (parent == null) return null;
        foreach (var child in parent.Children)
            if (child != null && child.Owner.Name == childName) return child;
        foreach (var child in parent.Children)
            if (FindSubChild(child, childName) is { } found) return found;
        return null;
    }

    public static SceneObject? FindSubChild(SceneObject? parent, string childName) =>
        parent == null ? null : FindSubChild(parent!.Transform, childName)?.Owner;

    public static void RemoveAllChildren(Transform? parent) => RemovePartChildren(parent, []);

    /// <summary>Detaches and destroys the children, except some.</summary>
    public static void RemovePartChildren(Transform? parent, ICollection<Transform> exceptChildren)
    {
        if (parent == null) return;
        for (var i = parent.ChildCount - 1; i >= 0; i--)
        {
            var child = parent.GetChild(i);
            if (child == null || exceptChildren.Contains(child)) continue;
            // What hung below a hidden parent would come to life for a moment.
            child.Owner.Active = false;
            child.SetParent(null, keepWorld: false);
            World.Destroy(child.Owner);
        }
    }

    /// <summary>An object by name, or by a path from a root; unlike the search of the world also below an inactive root.</summary>
    public static Transform? Find(string name)
    {
        if (World.Find(name) is { } active) return active.Transform;
        var slash = name.IndexOf('/');
        var first = slash < 0 ? name : name[..slash];
        foreach (var root in Scenes.Active.Roots)
        {
            if (root == null || root.Owner.Name != first) continue;
            return slash < 0 ? root : root.Owner.Find(name[(slash + 1)..])?.Transform;
        }
        return null;
    }

    private static Vector3 Get(Transform t, bool local) => local ? t.LocalPosition : t.Position;

    private static void Set(Transform t, Vector3 position, bool local)
    {
        if (local) t.LocalPosition = position;
        else t.Position = position;
    }
}
