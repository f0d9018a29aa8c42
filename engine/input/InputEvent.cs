namespace VelvetEngine;

public enum InputKind
{
    /// <summary>The mouse or a finger has moved.</summary>
    Move,
    Down,
    Up,

    /// <summary>The press ends without meaning it, as when the window loses the focus.</summary>
    Cancel,

    /// <summary>The secondary mouse button went down.</summary>
    Secondary,
    SecondaryUp,

    /// <summary>The wheel turned; the position holds by how much.</summary>
    Wheel,
    Key,
    KeyUp,
    Text,
}

/// <summary>Something that the player did, in pixels of the virtual screen from the lower left.</summary>
public readonly record struct InputEvent(InputKind Kind, Vector2 Position = default, int Finger = 0, Key Key = default, string Text = "");
