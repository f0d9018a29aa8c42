/*
 * Follows each finger from press to release and tells the objects under it, through
 * PointerDispatch, what happens. EventSystem calls Step once in each input step; every touch then
 * updates the Hold of its finger, whose one PointerEvent carries state between steps. A press runs
 * through Begin and Press, movement through Drag, and the end through End, which calls Release and
 * perhaps Click. What was pressed and clicked last is shared by all fingers, while the click count
 * stands in each finger's event.
 */
namespace VelvetEngine;

/// <summary>Turns touches into pointer events. Its steps can be replaced one by one.</summary>
public class PointerModule
{
    private const float DoubleClickTime = 0.3f;

    private readonly List<Hold> holds = [];
    private Vector2 lastPosition;
    private SceneObject? lastPressed;
    private float lastPressTime;
    private SceneObject? lastClicked;
    private float lastClickTime = float.NegativeInfinity;

    /// <summary>The way in pixels of the virtual screen after which a press becomes a drag.</summary>
    public float DragThreshold { get; set; } = 24;

    /// <summary>With a single finger, a click on the object that was clicked less than these seconds ago is dropped.</summary>
    public float RepeatedClickTime { get; set; } = 0.2f;

    /// <summary>Finds what changed since the last step and tells it.</summary>
    public virtual void Step()
    {
        for (var i = 0; i < Pointer.Touches.Count; i++) Step(Pointer.Touches[i]);
        Hover();
    }

    /// <summary>The object of a finger that is down.</summary>
    public PointerEvent? Find(int finger)
    {
        foreach (var hold in holds) if (hold.Event.Finger == finger && hold.IsHeld) return hold.Event;
        return null;
    }

    /// <summary>
    /// Sets Pressed and Dragged, on which Release and Drag rely: an override that leaves this out
    /// gets neither release nor drag events.
    /// </summary>
    protected virtual void Press(PointerEvent e)
    {
        e.Dragged = PointerDispatch.Handler<IDragHandler>(e.Under);
        var now = Clock.UnscaledNow;
        var heard = PointerDispatch.Handler<IPressHandler>(e.Under);
        // Without a press handler, the object that would hear the release or the click stands in,
        // so that releases and repeated presses still have an object.
        e.Pressed = heard ?? PointerDispatch.Handler<IReleaseHandler>(e.Under) ?? PointerDispatch.Handler<IClickHandler>(e.Under);
        // Presses on one object by one finger at 1.0 s, 1.25 s and 1.6 s count 1, 2 and 1, since
        // the last gap of 0.35 s is too long.
        e.ClickCount = e.Pressed is not null && ReferenceEquals(e.Pressed, lastPressed) && now - lastPressTime < DoubleClickTime ? e.ClickCount + 1 : 1;
        (lastPressed, lastPressTime) = (e.Pressed, now);
        if (heard is not null) PointerDispatch.Tell<IPressHandler>(heard, e, static (handler, e) => handler.OnPress(e));
    }

    protected virtual void Release(PointerEvent e)
    {
        if (e.Pressed != null) PointerDispatch.Tell<IReleaseHandler>(e.Pressed, e, static (handler, e) => handler.OnRelease(e));
    }

    protected virtual void Click(PointerEvent e, SceneObject clicked)
    {
        var now = Clock.UnscaledNow;
        // A dropped click does not renew the time. With 0.2 s, clicks at 0, 0.15 and 0.25 s let
        // the first and third through.
        if (!Pointer.MultiTouch && ReferenceEquals(clicked, lastClicked) && now - lastClickTime < RepeatedClickTime) return;
        (lastClicked, lastClickTime) = (clicked, now);
        PointerDispatch.Tell<IClickHandler>(clicked, e, static (handler, e) => handler.OnClick(e));
    }

    protected virtual void Drag(PointerEvent e)
    {
        if (e.Dragged == null) return;
        if (!e.IsDragging)
        {
            // Measured straight from the place of the press, not along the path: with 24, a finger
            // 20 pixels away still waits. Once the drag has begun this is not asked again.
            if (e.NeedsThreshold && (e.Position - e.PressPosition).Length < DragThreshold) return;
            e.IsDragging = true;
            PointerDispatch.Tell<IDragBeginHandler>(e.Dragged, e, static (handler, e) => handler.OnDragBegin(e));
        }
        // When another object takes the drag, the pressed one is released early and the click is
        // lost. Later moves come here again, but Pressed is null by then and Release tells nobody.
        if (e.Pressed != e.Dragged)
        {
            Release(e);
            e.Pressed = null;
            e.CanClick = false;
        }
        if (e.Dragged != null) PointerDispatch.Tell<IDragHandler>(e.Dragged, e, static (handler, e) => handler.OnDrag(e));
    }

    /// <summary>The mouse shows what it could press; a finger cannot.</summary>
    private void Hover()
    {
        // A resting mouse is not looked up again, so something that appears beneath it is noticed
        // only at the next movement.
        if (Pointer.Touches.Count > 0 || Pointer.Position.Equals(lastPosition)) return;
        lastPosition = Pointer.Position;
        var target = PointerTarget.At(lastPosition);
        Control.Hover(target?.Object.GetAbove<Control>());
    }

    private void Step(in Touch touch)
    {
        var hold = Of(touch.Finger);
        var e = hold.Event;
        // Needs the old Position, so it comes before that is overwritten. At a new press the old
        // place belongs to the previous touch, hence zero.
        e.Delta = touch.Phase == TouchPhase.Began ? Vector2.Zero : touch.Position - e.Position;
        e.Position = touch.Position;
        var target = PointerTarget.At(touch.Position);
        e.Under = target?.Object;
        // Over nothing, the last camera stays, so that PointOn keeps using the same view during a
        // drag.
        e.Camera = target?.Camera ?? e.Camera;

        if (touch.Phase == TouchPhase.Began) Begin(hold);
        else hold.Enter(e.Under);
        if (!hold.IsHeld) return;
        if (e.Delta != Vector2.Zero) Drag(e);
        // A touch that is over in any phase but Ended still gets its release and drag end, but
        // neither click nor drop.
        if (touch.IsOver) End(hold, wasMeant: touch.Phase == TouchPhase.Ended);
    }

    private void Begin(Hold hold)
    {
        var e = hold.Event;
        hold.IsHeld = true;
        // Remembered before any handler runs; End compares it with what lies under the finger
        // then.
        hold.Clickable = PointerDispatch.Handler<IClickHandler>(e.Under);
        e.PressPosition = e.Position;
        (e.IsDragging, e.NeedsThreshold, e.CanClick) = (false, true, true);
        hold.Enter(e.Under);
        EventSystem.Select(PointerDispatch.Handler<ISelectHandler>(e.Under));
        // Comes last, so that the press handler can change the flags set above, such as
        // NeedsThreshold.
        Press(e);
    }

    private void End(Hold hold, bool wasMeant)
    {
        var e = hold.Event;
        hold.IsHeld = false;
        Release(e);
        // Click and drop exclude each other; the click is tried first.
        if (wasMeant && e.CanClick && hold.Clickable != null && hold.Clickable == PointerDispatch.Handler<IClickHandler>(e.Under)) Click(e, hold.Clickable);
        else if (wasMeant && e.IsDragging) PointerDispatch.Rise<IDropHandler>(e.Under, e, static (handler, e) => handler.OnDrop(e));
        // Follows the drop, whose handlers can thus still read Dragged; the fields are cleared
        // only at the end.
        if (e.IsDragging && e.Dragged != null) PointerDispatch.Tell<IDragEndHandler>(e.Dragged, e, static (handler, e) => handler.OnDragEnd(e));
        hold.Enter(null);
        (e.Pressed, e.Dragged, e.IsDragging) = (null, null, false);
    }

    private Hold Of(int finger)
    {
        // Holds are kept after release and used again, which lets ClickCount grow from one press
        // to the next.
        foreach (var hold in holds) if (hold.Event.Finger == finger) return hold;
        holds.Add(new(finger));
        return holds[^1];
    }

    /// <summary>One finger with what it holds and what it is over.</summary>
    private sealed class Hold(int finger)
    {
        private readonly List<SceneObject> entered = [];

        public PointerEvent Event { get; } = new() { Finger = finger };
        public bool IsHeld { get; set; }
        public SceneObject? Clickable { get; set; }

        /// <summary>Tells the objects that the pointer has left and those that it has reached, up to the root.</summary>
        public void Enter(SceneObject? under)
        {
            // Backwards, since items are removed on the way. Going from one button to another in
            // the same panel, the first hears the exit and the second the enter, but the panel
            // hears nothing.
            for (var i = entered.Count - 1; i >= 0; i--)
            {
                var item = entered[i];
                if (under != null && item != null && under.Transform.IsWithin(item.Transform)) continue;
                entered.RemoveAt(i);
                if (item != null) PointerDispatch.Tell<IExitHandler>(item, Event, static (handler, e) => handler.OnExit(e));
            }
            for (var at = under?.Transform; at is not null; at = at.Parent)
            {
                if (entered.Contains(at.Owner)) continue;
                entered.Add(at.Owner);
                PointerDispatch.Tell<IEnterHandler>(at.Owner, Event, static (handler, e) => handler.OnEnter(e));
            }
        }
    }
}
