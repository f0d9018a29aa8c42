namespace Velvet.GridCore;

/// <summary>The sides by which a road enters and leaves a cell.</summary>
[System.Flags]
public enum NextRoadNodeDirection
{
    None = 0,
    Up = 2,
    Down = 4,
    Left = 8,
    Right = 16,
}
