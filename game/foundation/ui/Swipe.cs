namespace Velvet.Foundation;

/// <summary>The way of a finger that holds a piece.</summary>
public static class Swipe
{
    /// <summary>How plainly it leads to one side. A finger that slips or turns leads to another one, too, which counts half against it.</summary>
    public static float Lead(Vector2 way)
    {
        var (aside, upright) = (MathF.Abs(way.X), MathF.Abs(way.Y));
        return MathF.Max(aside, upright) - MathF.Min(aside, upright) / 2;
    }
}
