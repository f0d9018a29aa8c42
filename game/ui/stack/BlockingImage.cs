namespace Popup;

/// <summary>Tells that its picture was touched, by a finger that means it.</summary>
public sealed class BlockingImage : Component, IPressHandler
{
    public Action? PointerDownAction;

    public void OnPress(PointerEvent e)
    {
        if (e.CanClick) PointerDownAction?.Invoke();
    }
}
