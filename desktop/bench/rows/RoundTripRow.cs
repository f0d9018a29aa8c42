using System.Globalization;

namespace Velvet.Desktop.Bench.Rows;

internal sealed class RoundTripRow : IBenchRow
{
    /// <summary>The curtain alone takes 3.9 seconds: it closes, a friend says something useful, and it opens.</summary>
    private const double MostThere = 3.9 + 1.5, MostBack = 3.9 + 1;
    private const double LongestFrame = 50;

    public string What => "home to a level, and back, seconds; longest frame, milliseconds";
    public string Goal => FormattableString.Invariant($"{MostThere} and {MostBack}; {LongestFrame}");

    public Figure Measure()
    {
        using var player = new KnownPlayer();
        var ways = Array.ConvertAll(
            OtherProgram.RunSelf($"--scene {RoundTrip.Name} --window {MemoryRow.UsualSize} --data {player.Data}").Split(' '),
            static figure => double.Parse(figure, CultureInfo.InvariantCulture));
        return new(
            FormattableString.Invariant($"{ways[0]:0.00} and {ways[1]:0.00}; {ways[2]}"),
            ways[0] <= MostThere && ways[1] <= MostBack && ways[2] <= LongestFrame);
    }
}
