namespace Velvet.GridCore;

/// <summary>What lies over the piece of a cell and holds it.</summary>
public enum ObstacleType
{
    None,
    Pretzel,
    Bubble,
    Chain,
    Container,
    IceBlock,
}
