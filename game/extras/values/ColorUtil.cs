namespace Velvet.Extras;

/// <summary>Colours from whole numbers.</summary>
public static class ColorUtil
{
    /// <summary>The colour of 0xRRGGBB.</summary>
    public static Color HexToColor(int hexVal) => new((hexVal >> 16 & 255) / 255f, (hexVal >> 8 & 255) / 255f, (hexVal & 255) / 255f);
}
