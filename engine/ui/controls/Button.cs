namespace VelvetEngine;

/// <summary>Calls its handlers when it is clicked, which a swipe is not.</summary>
public class Button : Control, IClickHandler
{
    /// <summary>What a click calls, in this order: what the template bound, then what code added.</summary>
    public Handlers Clicked { get; } = [];

    /// <summary>A click from code; nothing happens while the button cannot be used.</summary>
    public void Click()
    {
        if (!IsUsable) return;
        Clicked.Call();
        if (!Gone) AfterClick();
    }

    public virtual void OnClick(PointerEvent e)
    {
        if (Vector2.Distance(e.PressPosition, e.Position) <= HastyTouches.SamePlace) Click();
    }

    /// <summary>A step of the button's own after its handlers.</summary>
    protected virtual void AfterClick() { }
}
