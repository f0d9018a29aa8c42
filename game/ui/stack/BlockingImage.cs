namespace Popup;

/// <summary>Tells that its picture was touched, by a finger that means it.</summary>
public sealed class BlockingImage : Control
{
    public Action? PointerDownAction;

    public override void OnPress(PointerEvent e)
    {
        base.OnPress(e);
        if (e.CanClick) PointerDownAction?.Invoke();
    }
}
