namespace Velvet.Ui;

/// <summary>Tells callbacks what the pointer does to this object, and hands them the object.</summary>
public sealed class EventTriggerListener
    : Component, IClickHandler, IPressHandler, IReleaseHandler, IEnterHandler, IExitHandler, ISelectHandler, IUpdateSelectedHandler
{
    public Action<SceneObject>? onClick, onDown, onUp, onEnter, onExit, onSelect, onUpdateSelect;

    /// <summary>The listener on an object, made when missing.</summary>
    public static EventTriggerListener Get(SceneObject go) => go.GetOrAdd<EventTriggerListener>();

    void IClickHandler.OnClick(PointerEvent e) => onClick?.Invoke(Owner);
    void IPressHandler.OnPress(PointerEvent e) => onDown?.Invoke(Owner);
    void IReleaseHandler.OnRelease(PointerEvent e) => onUp?.Invoke(Owner);
    void IEnterHandler.OnEnter(PointerEvent e) => onEnter?.Invoke(Owner);
    void IExitHandler.OnExit(PointerEvent e) => onExit?.Invoke(Owner);
    void ISelectHandler.OnSelect() => onSelect?.Invoke(Owner);
    void IUpdateSelectedHandler.OnUpdateSelected() => onUpdateSelect?.Invoke(Owner);
}
