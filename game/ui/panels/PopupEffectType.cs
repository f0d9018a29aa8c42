namespace Velvet.Ui;

/// <summary>The movement of a panel.</summary>
public enum PopupEffectType
{
    NONE,
    SLIDE_UP,
    SLIDE_DOWN,
    SLIDE_LEFT,
    SLIDE_RIGHT,
    FADE,
    JELLY,

    /// <summary>The panel moves by itself.</summary>
    DIY,
}
