namespace Popup;

/// <summary>Tells that its picture was touched.</summary>
public sealed class BlockingImage : Control
{
    public Action? PointerDownAction;

    public override void OnPress(PointerEvent e)
    {
        base.OnPress(e);
        PointerDownAction?.Invoke();
    }
}
