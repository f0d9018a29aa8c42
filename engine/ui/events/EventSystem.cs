namespace VelvetEngine;

/// <summary>Tells objects of the UI and objects with colliders what the pointer does to them. A scene needs one; a second one removes itself.</summary>
public sealed class EventSystem : Component
{
    private static readonly PointerEvent ToSelected = new();
    private static EventSystem? current;

    static EventSystem()
    {
        World.OnReset(() => (current, Selected) = (null, null));
        World.OnStep(Phase.Input, () =>
        {
            if (Current is { IsOn: true } events) events.Step();
        });
        // What was selected last may belong to a popup that is gone, and would keep all of its pictures.
        Resources.OnFree(static () =>
        {
            if (Selected is { Gone: true }) Selected = null;
        });
    }

    /// <summary>The event system of the world, if there is one.</summary>
    public static EventSystem? Current => current == null ? null : current;

    /// <summary>What Enter and the arrow keys go to.</summary>
    public static SceneObject? Selected { get; private set; }

    /// <summary>How touches become events.</summary>
    [Fresh] public PointerModule Module { get; set; } = new();

    /// <summary>Whether an element of the UI lies under the pointer, or under one of the fingers.</summary>
    public static bool IsPointerOverUI
    {
        get
        {
            if (Pointer.Touches.Count == 0) return PointerTarget.At(Pointer.Position) is { IsGraphic: true };
            foreach (var touch in Pointer.Touches) if (PointerTarget.At(touch.Position) is { IsGraphic: true }) return true;
            return false;
        }
    }

    /// <summary>All elements of the UI under a point of the virtual screen, the topmost first.</summary>
    public static List<Graphic> GraphicsAt(Vector2 screenPoint)
    {
        var found = new List<Graphic>();
        CanvasHits.Find(screenPoint, found, all: true);
        return found;
    }

    /// <summary>The topmost of some rectangles under a point; those later in the list are drawn on top.</summary>
    public static RectTransform? Topmost(Vector2 screenPoint, IReadOnlyList<RectTransform> rectangles)
    {
        for (var i = rectangles.Count - 1; i >= 0; i--)
        {
            var rect = rectangles[i];
            if (rect == null || !rect.Owner.ActiveInScene) continue;
            var viewer = rect.GetAbove<Canvas>()?.Viewer ?? Camera.Main;
            if (viewer != null && rect.Rect.Contains(rect.PointToLocal(viewer.ScreenToWorld(screenPoint)).XY)) return rect;
        }
        return null;
    }

    /// <summary>Makes an object the selected one; none selects nothing.</summary>
    public static void Select(SceneObject? item)
    {
        if (item == Selected) return;
        var before = Selected;
        Selected = item;
        if (before != null) PointerDispatch.Tell<IDeselectHandler>(before, ToSelected, static (handler, _) => handler.OnDeselect());
        if (item != null) PointerDispatch.Tell<ISelectHandler>(item, ToSelected, static (handler, _) => handler.OnSelect());
    }

    protected internal override void OnCreate()
    {
        if (Current != null) World.Destroy(this);
        else current = this;
    }

    private void Step()
    {
        Module.Step();
        TellSelected<IUpdateSelectedHandler>(static (handler, _) => handler.OnUpdateSelected());
        if (Pointer.Pressed(Key.Enter)) TellSelected<ISubmitHandler>(static (handler, _) => handler.OnSubmit());
        if (Pointer.Pressed(Key.Right)) TellSelected<IMoveHandler>(static (handler, _) => handler.OnMove(1));
        if (Pointer.Pressed(Key.Left)) TellSelected<IMoveHandler>(static (handler, _) => handler.OnMove(-1));
    }

    /// <summary>Tells the selected object, if there is one. It is looked up anew each time, since a handler may select something else, or nothing.</summary>
    private static void TellSelected<T>(Action<T, PointerEvent> tell) where T : class
    {
        if (Selected != null) PointerDispatch.Tell(Selected, ToSelected, tell);
    }
}
