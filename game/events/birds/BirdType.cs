namespace Velvet.Activities;

/// <summary>The birds that bonus levels bring.</summary>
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
