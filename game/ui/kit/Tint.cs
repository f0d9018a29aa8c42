namespace Velvet.Ui;

/// <summary>The colours of buttons and badges: green for "go", orange for "buy", pink for "skip", red for "close" and counts.</summary>
public enum Tint { Green, Orange, Pink, Red, Blue, Purple, Cream, Grey }

public static class Tints
{
    /// <summary>Dark shades: the lip below pictures of a colour and below white letters on them.</summary>
    private static readonly Color[] Lips =
    [
        Color.Hex("1F7A35"), Color.Hex("B8560E"), Color.Hex("A8265C"), Color.Hex("95182F"),
        Color.Hex("1B549E"), Color.Hex("532A80"), Color.Hex("D98A6A"), Color.Hex("77687F"),
    ];

    public static Color Lip(this Tint tint) => Lips[(int)tint];

    /// <summary>The picture of a family in this colour: "kit/badge" becomes "kit/badge-green".</summary>
    public static string Of(this Tint tint, string family) => $"{family}-{tint}".ToLowerInvariant();
}
