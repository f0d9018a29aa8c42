using System.IO;

namespace VelvetEngine;

/// <summary>Keeps what was known when the program failed.</summary>
public interface ICrashReporter
{
    /// <summary>Adds a line to what the next report tells.</summary>
    void Note(string line);
    void SetValue(string name, string value);

    /// <summary>Errors that nobody catches are reported as fatal.</summary>
    void ReportUncaught();
}

/// <summary>Writes a report beside the player's data when the program ends with an error.</summary>
public sealed class CrashReporter : ICrashReporter
{
    private const int MostLines = 100;

    private readonly Queue<string> lines = [];
    private readonly SortedDictionary<string, string> values = new(StringComparer.Ordinal);
    private bool reports;

    public void Note(string line)
    {
        if (lines.Count == MostLines) lines.Dequeue();
        lines.Enqueue(line);
    }

    public void SetValue(string name, string value) => values[name] = value;

    public void ReportUncaught()
    {
        if (reports) return;
        reports = true;
        AppDomain.CurrentDomain.UnhandledException +=
            (_, crash) => Files.WriteText(Path.Combine(Folders.PlayerData, "crash.txt"), Describe(crash.ExceptionObject));
    }

    private string Describe(object error)
    {
        var text = new StringWriter();
        foreach (var (name, value) in values) text.WriteLine($"{name}: {value}");
        foreach (var line in lines) text.WriteLine(line);
        text.WriteLine(error);
        return text.ToString();
    }
}
