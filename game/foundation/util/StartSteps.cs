using System.Diagnostics;

namespace Velvet.Foundation;

/// <summary>A step of the start: how many rows of tables it has read, and how long it took.</summary>
public sealed record StartStep(string Name, int Rows, TimeSpan Time);

/// <summary>Runs the steps of the start and remembers them. One that fails is logged, and the start goes on.</summary>
public static class StartSteps
{
    private static readonly List<StartStep> Finished = [];
    private static int rows;

    static StartSteps() => World.OnReset(Finished.Clear);

    public static IReadOnlyList<StartStep> Done => Finished;

    public static void Run(string name, Action work)
    {
        rows = 0;
        var start = Stopwatch.GetTimestamp();
        try
        {
            work();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
        Finished.Add(new(name, rows, Stopwatch.GetElapsedTime(start)));
    }

    /// <summary>Counts the rows of a table for the step that reads it. Most tables are objects with one member, which holds the rows.</summary>
    internal static JxJSONObject? Count(JxJSONObject? table)
    {
        foreach (var (_, member) in table.Members()) rows += Math.Max(member.count, 0);
        return table;
    }
}
