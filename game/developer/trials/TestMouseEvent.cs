namespace Velvet.Developer;

/// <summary>Tells in the log that its object was clicked.</summary>
public sealed class TestMouseEvent : Component, IClickHandler
{
    public void OnClick(PointerEvent e) => Log.Info("mouse click: " + Owner.Name);
}
