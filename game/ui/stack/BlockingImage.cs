namespace Popup;

/// <summary>Tells that its picture was touched, by a finger that means it.</summary>
public sealed class BlockingImage : Control
{
    public Action? PointerDownAction;

    /// <summary>A touch leaves what has come, and there is no picture from which that could be read.</summary>
    public BlockingImage() => Meaning = ButtonMeaning.Costs;

    public override void OnPress(PointerEvent e)
    {
        base.OnPress(e);
        if (e.CanClick) PointerDownAction?.Invoke();
    }
}
