using System.IO;
using System.Text;

namespace VelvetEngine;

/// <summary>Keeps what the measuring services were told in "events.txt" beside the player's data, a line each, for whoever wants to read it.</summary>
public static class EventFile
{
    private const int StepsBetween = 60;
    private const int LargestFile = 1024 * 1024;

    private static readonly StringBuilder Waiting = new();

    static EventFile()
    {
        World.OnReset(static () => Waiting.Clear());
        World.OnStep(Phase.Visibility, static () =>
        {
            if (Clock.Step % StepsBetween == 0) Write();
        });
    }

    private static string Path => System.IO.Path.Combine(Folders.PlayerData, "events.txt");

    /// <summary>From now on, until the next world.</summary>
    public static void Begin()
    {
        ServiceDiary.Written += static line => Waiting.Append($"{WallClock.Now:yyyy-MM-dd HH:mm:ss} {line}\n");
        World.FrontChanged.Add(static _ => Write());
    }

    public static void Write()
    {
        if (Waiting.Length == 0) return;
        // A file that has grown long moves aside, in place of the one before it, and a new one begins.
        if (new FileInfo(Path) is { Exists: true, Length: > LargestFile }) Files.Move(Path, System.IO.Path.Combine(Folders.PlayerData, "events.old.txt"));
        Files.Append(Path, Waiting.ToString());
        Waiting.Clear();
    }
}
