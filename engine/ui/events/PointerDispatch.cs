namespace VelvetEngine;

/// <summary>Brings events to the components that handle them. An error in one handler ends only that call.</summary>
internal static class PointerDispatch
{
    /// <summary>The nearest object, from this one upwards, that has a handler of a kind.</summary>
    public static SceneObject? Handler<T>(SceneObject? from) where T : class
    {
        if (from == null) return null;
        for (var at = from.Transform; at is not null; at = at.Parent)
        {
            var components = at.Owner.Components;
            for (var i = 0; i < components.Count; i++) if (Hears<T>(components[i])) return at.Owner;
        }
        return null;
    }

    /// <summary>Tells the nearest object that has a handler, and names it.</summary>
    public static SceneObject? Rise<T>(SceneObject? from, PointerEvent e, Action<T, PointerEvent> tell) where T : class
    {
        var found = Handler<T>(from);
        if (found != null) Tell(found, e, tell);
        return found;
    }

    /// <summary>Tells all handlers of one object.</summary>
    public static void Tell<T>(SceneObject item, PointerEvent e, Action<T, PointerEvent> tell) where T : class
    {
        if (!item.ActiveInScene) return;
        using var hearing = Rented<Component>.List();
        var components = item.Components;
        for (var i = 0; i < components.Count; i++) if (Hears<T>(components[i])) hearing.Items.Add(components[i]);
        foreach (var component in hearing.Items)
        {
            e.Target = item;
            try
            {
                tell((T)(object)component, e);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    private static bool Hears<T>(Component component) where T : class =>
        component is T && component is { IsOn: true, Gone: false } && (component is not PointerListener listener || listener.Hears(typeof(T)));
}
