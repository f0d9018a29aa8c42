/*
 * Starts the program five times on the same player data and judges the median, so that a single
 * slow start does not decide the result.
 */
using System.Globalization;

namespace Velvet.Desktop.Bench.Rows;

/// <summary>How long a player waits for a scene after a double click.</summary>
internal sealed class StartRow(string what, string scene, double most) : IBenchRow
{
    private const int Starts = 5;

    public string What => $"process start to {what}, seconds";
    public string Goal => $"at most {most}";

    public Figure Measure()
    {
        using var player = new KnownPlayer();
        // Sorted, index 5 / 2 = 2 is the third of the five times.
        var seconds = Enumerable.Range(0, Starts).Select(_ => Start(player.Data)).Order().ElementAt(Starts / 2);
        return new($"{seconds:0.00}", seconds <= most);
    }

    private double Start(string data) => double.Parse(OtherProgram.RunSelf($"--time-start {scene} --data {data}"), CultureInfo.InvariantCulture);
}
