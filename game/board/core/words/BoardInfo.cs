namespace Velvet.BoardCore;

/// <summary>A cell that a page of a tutorial leaves visible.</summary>
public sealed class BoardInfo
{
    /// <summary>Whether the player may touch it.</summary>
    public bool touch;

    /// <summary>Column and row.</summary>
    public Vector2 coordinate;
    public Vector2 addPos;
}
