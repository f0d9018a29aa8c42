namespace Velvet.Developer;

/// <summary>Tells in the log that its object was clicked.</summary>
public sealed class TestMouseEvent : Component, IClickHandler
{
    public void OnClick(PointerEvent e) => JxDebug.Log("mouse click: " + Owner.Name);
}
