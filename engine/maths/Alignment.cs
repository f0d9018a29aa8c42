namespace VelvetEngine;

/// <summary>Where something stands in a rectangle that is larger than it.</summary>
public enum Alignment
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, Center, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}

internal static class AlignmentShares
{
    /// <summary>The share of the spare room at the left and below.</summary>
    public static Vector2 Share(this Alignment alignment) => new((int)alignment % 3 / 2f, 1 - (int)alignment / 3 / 2f);

    /// <summary>The same with left and right exchanged.</summary>
    public static Alignment Mirrored(this Alignment alignment) => alignment + 2 * (1 - (int)alignment % 3);
}
