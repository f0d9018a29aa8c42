namespace Velvet.GridCore;

/// <summary>What a bomb clears.</summary>
public enum BombType
{
    None,
    Horizontal,
    Vertical,
    Square,
    Color,
    Dye,
    Cross,
    EightDirection,
    BigBomb2x2,
}
