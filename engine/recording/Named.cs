namespace VelvetEngine;

/// <summary>Finds what a recording names: "Shop/Buy" is every active "Buy" that stands anywhere below a "Shop".</summary>
internal static class Named
{
    public static List<SceneObject> All(string path)
    {
        var found = new List<SceneObject>();
        foreach (var scene in Scenes.All)
            foreach (var root in scene.Roots) Collect(root, path, found);
        return found;
    }

    /// <summary>The pixel of the virtual screen that shows the middle of an object.</summary>
    public static Vector2 MiddleOf(SceneObject item)
    {
        var viewer = item.GetAbove<Canvas>()?.Viewer ?? Camera.Main ?? Camera.Overlay;
        return viewer.WorldToScreen(PlaceOf(item)).XY;
    }

    private static Vector3 PlaceOf(SceneObject item)
    {
        if (item.Transform is RectTransform rect) return rect.PointToWorld(rect.Rect.Center);
        if (item.Get<BoxCollider>() is { } box) return item.Transform.PointToWorld(box.Area.Center);
        return item.GetBelow<Renderer>()?.Bounds.Center ?? item.Transform.Position;
    }

    private static void Collect(Transform at, ReadOnlySpan<char> path, List<SceneObject> found)
    {
        var owner = at.Owner;
        if (!owner.ActiveInScene || owner.Gone) return;
        var rest = path;
        if (path.StartsWith(owner.Name))
        {
            if (path.Length == owner.Name.Length) found.Add(owner);
            else if (path[owner.Name.Length] == '/') rest = path[(owner.Name.Length + 1)..];
        }
        foreach (var child in at.Children) Collect(child, rest, found);
    }
}
