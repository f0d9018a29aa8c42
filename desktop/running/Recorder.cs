using System.Globalization;
using System.IO;
using Velvet.Desktop.Options;

namespace Velvet.Desktop.Running;

/// <summary>Writes down every event of pointer and keys with the step before which it happened.</summary>
internal sealed class Recorder : IDisposable
{
    private const string Head = "# ./play ";

    private readonly StreamWriter file;

    public Recorder(string path, string scene, StartSettings settings)
    {
        file = StartException.Open(() => new StreamWriter(path) { AutoFlush = true });
        var start = settings switch
        {
            { Page: { } page } => $"--page {page}",
            { Level: { } level } => $"--{(settings.Scene is null ? "core" : "scene")} {scene} --level {level}",
            _ => $"--scene {scene}",
        };
        file.WriteLine(string.Create(
            CultureInfo.InvariantCulture,
            $"{Head}{start} --seed {RandomSource.Seed} --clock {settings.Clock:s} --clock-speed {settings.ClockSpeed} --language {Texts.Language.Code}"));
        Pointer.Heard += Write;
    }

    /// <summary>The options in the first line of a recording, which say how to start for it; none in one that was written by hand.</summary>
    public static string[] OptionsOf(string path)
    {
        if (Replay.FilesIn(path) is not [var file, ..] || !File.Exists(file)) return [];
        var line = StartException.Open(() => File.ReadLines(file).FirstOrDefault()) ?? "";
        return line.StartsWith(Head, StringComparison.Ordinal) ? line[Head.Length..].Split(' ', StringSplitOptions.RemoveEmptyEntries) : [];
    }

    public void Dispose()
    {
        Pointer.Heard -= Write;
        file.Dispose();
    }

    private void Write(InputEvent happened) => file.WriteLine(Recording.Write(Clock.Step, happened));
}
