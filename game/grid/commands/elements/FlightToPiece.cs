namespace Velvet.GridCore;

/// <summary>Seconds that keys and tickets fly.</summary>
internal static class FlightToPiece
{
    private const float Shortest = 1;
    private const float Longest = 1.8f;

    /// <summary>The squared distance across a large board, in cells: the flight takes longest there.</summary>
    private const float FarAway = 119;

    public static float Time(ElementModel from, ElementModel to)
    {
        var (rows, cols) = (to.row - from.row, to.col - from.col);
        return Shortest + (Longest - Shortest) * Numbers.Clamp01((rows * rows + cols * cols - 1) / FarAway);
    }
}
