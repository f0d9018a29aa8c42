using System;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>Tells who chained a callback what the pointer does to an object.</summary>
public sealed class EventTriggerListener : Component, IClickHandler
{
    /// <summary>Called with the object that was clicked.</summary>
    public Action<SceneObject>? onClick;

    /// <summary>The listener on an object, made when missing.</summary>
    public static EventTriggerListener Get(SceneObject go) => go.GetOrAdd<EventTriggerListener>();

    void IClickHandler.OnClick(PointerEvent e) => onClick?.Invoke(Owner);
}
