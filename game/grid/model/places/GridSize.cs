/*
 * Pairs a row count with a column count, compared by value; `GridRange.Get` spans a rectangle from
 * one and a corner.
 */
namespace Velvet.GridCore;

/// <summary>How many rows and columns something covers.</summary>
public readonly record struct GridSize(int rowSpan, int colSpan)
{
    public static readonly GridSize zero = default;
    public static readonly GridSize foursquare = new(2, 2);

    public override string ToString() => $"[GridSize:({rowSpan},{colSpan})]";
    public override int GetHashCode() => rowSpan ^ (colSpan << 2);
}
