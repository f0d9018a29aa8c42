using System.Globalization;

namespace Velvet.Desktop.Bench.Rows;

/// <param name="isDriverNew">The graphics driver has never seen the game and compiles every shader.</param>
internal sealed class RoundTripRow(bool isDriverNew = false) : IBenchRow
{
    /// <summary>The curtain alone takes 2.6 seconds: it closes, a friend says something useful, and it opens.</summary>
    private const double Curtain = 2.6;
    private const double LongestFrame = 50;

    /// <summary>To a level and back, to the map and back. The map has the most to load.</summary>
    private static readonly double[] Most = [Curtain + 1, Curtain + 1, Curtain + 1.5, Curtain + 1];

    public string What =>
        $"home to a level of each board, back, to the map, back, seconds; longest frame, milliseconds{(isDriverNew ? ", on a new driver" : "")}";

    public string Goal => FormattableString.Invariant($"{string.Join(", ", Most)}; {LongestFrame}");

    public Figure Measure()
    {
        using var player = new KnownPlayer();
        var line = OtherProgram.RunSelf(
            $"--scene {RoundTrip.Name} --window {MemoryRow.UsualSize} --data {player.Data}", isDriverNew ? player.NewFolder("shaders") : null).Split(" | ");
        var figures = Array.ConvertAll(line[0].Split(' '), static figure => double.Parse(figure, CultureInfo.InvariantCulture));
        var (ways, longest) = (figures[..^1], figures[^1]);
        return new(
            FormattableString.Invariant($"{string.Join(", ", ways)}; {longest} ({line[1]})"),
            longest <= LongestFrame && ways.Zip(Most).All(static way => way.First <= way.Second));
    }
}
