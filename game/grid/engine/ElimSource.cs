namespace Velvet.GridCore;

/// <summary>What hits a cell. The pieces that a colour bomb takes are hit as by a <see cref="Bomb"/>, too.</summary>
[Flags]
public enum ElimSource
{
    None = 0,

    /// <summary>A piece goes off by itself: it was tapped or swapped, or its turn came after a won level.</summary>
    Undefined = 1,
    Match = 2,

    /// <summary>A piece beside it went.</summary>
    Side = 4,
    Bomb = 8,
    FireWork = 16,
    Spoon = 32,
    ColorBomb = 64,
    Umbrella = 128,
    Lawnmower = 256,
}

public static class ElimSourceExtension
{
    /// <summary>Whether any of the flags is there.</summary>
    public static bool Has(this ElimSource keys, ElimSource flag) => (keys & flag) != 0;
}
