using VelvetEngine;

namespace Velvet.Ui;

/// <summary>The colours of buttons and badges: green for "go", orange for "buy", red for "close" and counts.</summary>
public enum Tint { Green, Orange, Pink, Red, Blue, Purple, Cream, Grey }

public static class Tints
{
    /// <summary>How pictures of a colour end, and the dark lip below them and below white letters on them.</summary>
    private static readonly (string Name, Color Lip)[] All =
    [
        ("green", Color.Hex("1F7A35")), ("orange", Color.Hex("B8560E")), ("pink", Color.Hex("A8265C")), ("red", Color.Hex("95182F")),
        ("blue", Color.Hex("1B549E")), ("purple", Color.Hex("532A80")), ("cream", Color.Hex("D98A6A")), ("grey", Color.Hex("77687F")),
    ];

    public static Color Lip(this Tint tint) => All[(int)tint].Lip;

    /// <summary>The picture of a family in this colour: "kit/badge" becomes "kit/badge-green".</summary>
    public static string Of(this Tint tint, string family) => $"{family}-{All[(int)tint].Name}";
}
