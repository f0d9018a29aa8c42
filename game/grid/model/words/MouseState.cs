namespace Velvet.GridCore;

/// <summary>Whether a mouse runs through a cell.</summary>
public enum MouseState
{
    Empty,
    MouseMoving,
}
