namespace Popup;

/// <summary>Tells that its picture was touched.</summary>
public sealed class BlockingImage : Component, IPressHandler
{
    public Action? PointerDownAction;

    public void OnPress(PointerEvent e) => PointerDownAction?.Invoke();
}
