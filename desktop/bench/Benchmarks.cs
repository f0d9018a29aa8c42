using System.IO;
using Velvet.Desktop.Bench.Rows;
using Velvet.Desktop.Running;
using Velvet.Sessions;

namespace Velvet.Desktop.Bench;

/// <summary>Measures the program and prints a table. A new figure is a class and a line here.</summary>
internal static class Benchmarks
{
    private static readonly IBenchRow[] Rows =
    [
        new RestingMemoryRow(),
        new RestingSpeedRow(),
        new TemplateCopyRow(),
        new PooledPieceRow(),
        new BoardRow(),
        new StageRow(),
        new ChipLevelRow(),
        new GridLevelRow(),
        new BlastsRow(),
        new GridBlastsRow(),
        new ChipMovesRow(),
        new MapLifeRow(),
        new JelliesRow(),
        new SleepersRow(),
        new ActionsRow(),
        new TableRow(),
        new CrowdRow(),
        new StartRow("first picture", "FirstScene", 1.5),
        new StartRow("home", LoadSceneUtility.DressupScene, 2),
        new RoundTripRow(),
        new RoundTripRow(isDriverNew: true),
        new MemoryRow(),
        new PicturesRow(),
        new MapPicturesRow(),
        new EveningRow(),
    ];

    /// <param name="text">Only rows that have it in their name are measured.</param>
    public static void Run(string text)
    {
        var chosen = Array.FindAll(Rows, row => row.What.Contains(text, StringComparison.OrdinalIgnoreCase));
        if (chosen.Length == 0) throw new StartException($"No measure has \"{text}\" in its name. There are: {string.Join("; ", Rows.Select(static row => row.What))}.");
        var width = chosen.Max(row => row.What.Length);
        var table = Console.Out;
        table.WriteLine($"{"what".PadRight(width)}  {"goal",-22}  measured");
        // Lines that the game prints while it runs would stand between the rows of the table.
        Console.SetOut(TextWriter.Null);
        foreach (var row in chosen)
        {
            var (figure, isReached) = row.Measure();
            table.WriteLine($"{row.What.PadRight(width)}  {row.Goal,-22}  {figure}{(isReached ? "" : "  MISSED")}");
        }
    }
}
