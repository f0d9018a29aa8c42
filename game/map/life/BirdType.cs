namespace Velvet.HomeMap;

/// <summary>Birds of the maps.</summary>
public enum BirdType
{
    GraySparrow,
    BlueSparrow,
    YellowSparrow,
    BlackMagpie,
    WhiteHomer,
    Flamingo,
    Peacock,
    BaldEagle,
}
