using System.Collections.Generic;

namespace VelvetEngine;

/// <summary>Tells components when a renderer of their object comes into the view of a camera, or leaves all views. Only who listens is looked at.</summary>
internal static class Visibility
{
    private static readonly Roll<Component> listeners = new(static kind => (kind.Overrides & (Callbacks.Visible | Callbacks.Invisible)) != 0);
    private static readonly List<(Camera Camera, View View)> views = [];
    private static long viewsAt = -1;

    static Visibility() => World.OnReset(() => viewsAt = -1);

    public static bool IsSeen(Renderer renderer)
    {
        if (!renderer.IsOn) return false;
        RefreshViews();
        var bounds = renderer.Bounds;
        foreach (var (camera, view) in views)
            if (view.Sees(bounds) && renderer.IsSeenBy(camera)) return true;
        return false;
    }

    public static void Update()
    {
        viewsAt = -1;
        var items = listeners.Items;
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is not { Gone: false } listener) continue;
            foreach (var component in listener.Owner.Components)
                if (component is Renderer { Gone: false } renderer && renderer.CheckedAt != Clock.Step) Check(renderer);
        }
    }

    private static void Check(Renderer renderer)
    {
        renderer.CheckedAt = Clock.Step;
        var visible = IsSeen(renderer);
        if (visible == renderer.WasVisible) return;
        renderer.WasVisible = visible;
        var components = renderer.Owner.Components;
        for (var i = 0; i < components.Count; i++)
            if (!components[i].Gone) components[i].Call(visible ? Callbacks.Visible : Callbacks.Invisible);
    }

    private static void RefreshViews()
    {
        if (viewsAt == Clock.Step) return;
        viewsAt = Clock.Step;
        views.Clear();
        foreach (var camera in Camera.InOrder) views.Add((camera, camera.View));
        views.Add((Camera.Overlay, Camera.Overlay.View));
    }
}
