/*
 * Turns pointer calls into lists of handlers, so that code outside the object can hear them.
 * PointerDispatch asks Hears when it looks upwards for a handler and again when it gathers those
 * of one object; an empty list makes the component count as no handler of that kind. With only
 * Clicked filled, a drag passes on to a parent that handles drags, while a click stops here. Each
 * interface method hands its event to the list that HandlersOf names for it.
 */
namespace VelvetEngine;

/// <summary>Lets code hear pointer events of any object: <c>PointerListener.Of(item).Clicked.Add(e => ...)</c>.</summary>
public sealed class PointerListener : Component, IPressHandler, IReleaseHandler, IClickHandler, IEnterHandler, IExitHandler,
    IDragBeginHandler, IDragHandler, IDragEndHandler, IDropHandler
{
    public Handlers<PointerEvent> Pressed { get; } = [];
    public Handlers<PointerEvent> Released { get; } = [];
    public Handlers<PointerEvent> Clicked { get; } = [];
    public Handlers<PointerEvent> Entered { get; } = [];
    public Handlers<PointerEvent> Exited { get; } = [];
    public Handlers<PointerEvent> DragBegan { get; } = [];
    public Handlers<PointerEvent> Moved { get; } = [];
    public Handlers<PointerEvent> DragEnded { get; } = [];
    public Handlers<PointerEvent> Dropped { get; } = [];

    /// <summary>The listener on an object, made when missing.</summary>
    public static PointerListener Of(SceneObject item) => item.GetOrAdd<PointerListener>();

    /// <summary>Without a handler of a kind, events of that kind rise past this object.</summary>
    internal bool Hears(Type handler) => HandlersOf(handler).Count > 0;

    /// <summary>
    /// Must pair each interface with the same list as the forwarding methods below, or the test
    /// would look at one list and the call go to another. A type that is not tested here falls
    /// through to Dropped, so a further interface needs its own line.
    /// </summary>
    private Handlers<PointerEvent> HandlersOf(Type handler)
    {
        if (handler == typeof(IPressHandler)) return Pressed;
        if (handler == typeof(IReleaseHandler)) return Released;
        if (handler == typeof(IClickHandler)) return Clicked;
        if (handler == typeof(IEnterHandler)) return Entered;
        if (handler == typeof(IExitHandler)) return Exited;
        if (handler == typeof(IDragBeginHandler)) return DragBegan;
        if (handler == typeof(IDragHandler)) return Moved;
        return handler == typeof(IDragEndHandler) ? DragEnded : Dropped;
    }

    void IPressHandler.OnPress(PointerEvent e) => Pressed.Call(e);
    void IReleaseHandler.OnRelease(PointerEvent e) => Released.Call(e);
    void IClickHandler.OnClick(PointerEvent e) => Clicked.Call(e);
    void IEnterHandler.OnEnter(PointerEvent e) => Entered.Call(e);
    void IExitHandler.OnExit(PointerEvent e) => Exited.Call(e);
    void IDragBeginHandler.OnDragBegin(PointerEvent e) => DragBegan.Call(e);
    void IDragHandler.OnDrag(PointerEvent e) => Moved.Call(e);
    void IDragEndHandler.OnDragEnd(PointerEvent e) => DragEnded.Call(e);
    void IDropHandler.OnDrop(PointerEvent e) => Dropped.Call(e);
}
