namespace VelvetEngine;

/// <summary>
/// Tells components when a renderer of their object comes into the view of a camera, or leaves all views. Only who listens is looked at,
/// and only anew when something has changed: hundreds that sleep out of sight cost next to nothing.
/// </summary>
internal static class Visibility
{
    private static (Camera Camera, View View, int Layers)[] views = [];
    private static int viewCount;

    /// <summary>Another number whenever a camera sees something else.</summary>
    private static int viewsVersion;

    public static bool IsSeen(Renderer renderer)
    {
        if (!renderer.IsOn) return false;
        RefreshViews();
        return IsInView(renderer);
    }

    public static void Update()
    {
        RefreshViews();
        var (items, step) = (World.VisibilityListeners.Items, Clock.Step);
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is not { Gone: false } listener) continue;
            var components = listener.Owner.Components;
            for (var j = 0; j < components.Count; j++)
                if (components[j] is Renderer { Gone: false } renderer && renderer.CheckedAt != step) Check(renderer, step);
        }
    }

    private static void Check(Renderer renderer, long step)
    {
        renderer.CheckedAt = step;
        var sight = new Sight(renderer.IsOn, renderer.Transform.Moves, renderer.Shape, renderer.Owner.RenderLayer, viewsVersion);
        if (sight.Shape >= 0 && sight == renderer.Sight) return;
        renderer.Sight = sight;
        var visible = renderer.IsOn && IsInView(renderer);
        if (visible == renderer.WasVisible) return;
        renderer.WasVisible = visible;
        var components = renderer.Owner.Components;
        for (var i = 0; i < components.Count; i++)
            if (!components[i].Gone) components[i].Call(visible ? Callbacks.Visible : Callbacks.Invisible);
    }

    private static bool IsInView(Renderer renderer)
    {
        var bounds = renderer.Bounds;
        for (var i = 0; i < viewCount; i++)
            if (renderer.IsSeenBy(views[i].Camera) && views[i].View.Sees(bounds)) return true;
        return false;
    }

    private static void RefreshViews()
    {
        var cameras = Camera.InOrder;
        if (viewCount != cameras.Count + 1) viewsVersion++;
        viewCount = cameras.Count + 1;
        // The list would keep cameras that are gone, with all that they have drawn.
        if (viewCount < views.Length) Array.Clear(views, viewCount, views.Length - viewCount);
        if (views.Length < viewCount) views = new (Camera, View, int)[viewCount * 2];
        for (var i = 0; i < viewCount; i++)
        {
            var camera = i < cameras.Count ? cameras[i] : Camera.Overlay;
            var now = (camera, camera.View, camera.Layers);
            if (ReferenceEquals(views[i].Camera, camera) && views[i].Layers == camera.Layers && views[i].View.Equals(now.View)) continue;
            views[i] = now;
            viewsVersion++;
        }
    }
}

/// <summary>All that decides whether a renderer is seen, as numbers to compare.</summary>
internal readonly record struct Sight(bool IsOn, int Place, int Shape, int Layer, int Views);
