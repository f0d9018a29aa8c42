namespace Velvet.Developer;

/// <summary>What a <see cref="Level"/> is about.</summary>
public enum LEVEL_TYPE
{
    Score,
    Moves,
    Time,
    Shade,
    Snow,
    Cage,
    Treasure,
    Collect,
    Chameleon,
    Spiral,
    Yeti,
}
