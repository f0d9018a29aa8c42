namespace Velvet.Ui;

/// <summary>The layers of a screen's canvas, from back to front.</summary>
public enum UIHolderType
{
    HUD,
    Box,
    Info,
    Effect,
}
