namespace Velvet.Ui;

/// <summary>The colours that texts and veils share with the kit's pictures.</summary>
public static class Palette
{
    /// <summary>Numbers and strong words on cream.</summary>
    public static Color Plum => Color.Hex("7B2D6B");

    /// <summary>Words on cream.</summary>
    public static Color Mauve => Color.Hex("8A3F78");

    /// <summary>Quiet words on cream.</summary>
    public static Color Dusk => Color.Hex("A8749B");

    /// <summary>The one number of a screen that matters most.</summary>
    public static Color Berry => Color.Hex("D8387C");

    /// <summary>Lies behind popups.</summary>
    public static Color Veil => Color.Hex("340F4ABB");
}
