namespace Velvet.GridCore;

/// <summary>What a piece brings into a swap. Values of two pieces are combined, so some share one.</summary>
public enum ElementCombo
{
    /// <summary>It cannot be swapped.</summary>
    None = -1,
    Invalid = 0,
    Bomb = 1,
    Normal = 2,
    Fish = 2,
    Square = 4,
    Striped = 8,
    Cross = 16,
    Color = 32,
    Dye = 32,
}
