namespace VelvetEngine;

public enum ControlState { Normal, Highlighted, Pressed, Selected, Disabled }

/// <summary>Something on a canvas that the pointer works: it shows what is being done to it.</summary>
public abstract class Control : Component, IPressHandler, IReleaseHandler, IEnterHandler, IExitHandler, ISelectHandler, IDeselectHandler
{
    private static Control? hovered;

    private bool canBeUsed = true;
    private bool isPressed;
    private bool isUnderPointer;
    private bool isSelected;

    static Control()
    {
        World.OnReset(static () => hovered = null);
        // The pointer may rest where a popup was, which would keep all of its pictures.
        Resources.OnFree(static () =>
        {
            if (hovered is { Gone: true }) hovered = null;
        });
    }

    /// <summary>The control's own switch; the fade groups above it have a say too.</summary>
    public bool CanBeUsed
    {
        get => canBeUsed;
        set
        {
            if (canBeUsed == value) return;
            canBeUsed = value;
            Refresh();
        }
    }

    /// <summary>How it shows its state. Several looks add up.</summary>
    public List<ControlLook> Looks { get; } = [];

    /// <summary>Switched on by itself and by all groups above.</summary>
    public bool IsUsable => canBeUsed && IsOn && FadeGroup.LetsUse(Transform);

    public ControlState State { get; private set; }

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>It was pressed last.</summary>
    protected internal bool IsSelected => isSelected;

    public virtual void OnPress(PointerEvent e)
    {
        isPressed = isUnderPointer = true;
        Refresh();
    }

    public virtual void OnRelease(PointerEvent e)
    {
        isPressed = false;
        Refresh();
    }

    public virtual void OnEnter(PointerEvent e)
    {
        isUnderPointer = true;
        Refresh();
    }

    public virtual void OnExit(PointerEvent e)
    {
        isUnderPointer = false;
        Refresh();
    }

    public virtual void OnSelect()
    {
        isSelected = true;
        Refresh();
    }

    public virtual void OnDeselect()
    {
        isSelected = false;
        Refresh();
    }

    /// <summary>The mouse rests over this control without a button held; none when it is elsewhere.</summary>
    internal static void Hover(Control? control)
    {
        if (control == hovered) return;
        var before = hovered;
        hovered = control;
        if (before != null) before.Refresh();
        if (control != null) control.Refresh();
    }

    /// <summary>Works out the state and shows it when it has changed.</summary>
    internal void Refresh() => Show(CurrentState, atOnce: false);

    protected internal override void OnEnabled()
    {
        State = CurrentState;
        foreach (var look in Looks) look.Begin(State);
    }

    protected internal override void OnDisabled() => isPressed = isUnderPointer = isSelected = false;

    private ControlState CurrentState
    {
        get
        {
            if (!canBeUsed || !FadeGroup.LetsUse(Transform)) return ControlState.Disabled;
            if (isPressed && isUnderPointer) return ControlState.Pressed;
            if (hovered == this) return ControlState.Highlighted;
            return isSelected ? ControlState.Selected : ControlState.Normal;
        }
    }

    private void Show(ControlState state, bool atOnce)
    {
        if (state == State || !IsOn) return;
        State = state;
        foreach (var look in Looks) look.Change(state, atOnce);
    }
}
