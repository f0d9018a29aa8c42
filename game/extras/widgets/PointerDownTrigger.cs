namespace Velvet.Extras;

/// <summary>Tells as soon as its object is pressed.</summary>
public sealed class PointerDownTrigger : Component, IPressHandler
{
    public Action? OnPointerDownAction;

    public void OnPress(PointerEvent e) => OnPointerDownAction?.Invoke();
}
