namespace Velvet.GridCore;

/// <summary>The colours of pieces. Levels are stored with these numbers; what is not a plain colour stands for what some pieces show.</summary>
public enum ElementColor
{
    None,
    Red,
    Blue,
    Green,
    Yellow,
    Purple,
    Brown,
    Pink,
    MagicMirror,
    AlternaterColor,
    MushroomColor,
    Popcorn,
}
