using System.IO;

namespace Velvet.Tests;

/// <summary>Begins a fresh world for each test, without settings or saved players and with the same chances, and keeps the errors that the log hears.</summary>
public abstract class GameTest : IDisposable
{
    private static readonly string Saves = Folders.PlayerData;
    private static int begun;

    protected GameTest()
    {
        Folders.PlayerData = Path.Combine(Saves, $"{++begun}", "data");
        Directory.CreateDirectory(Folders.PlayerData);
        RandomSource.SetSeed(1);
        World.Begin();
        // What another test has chosen, such as a language, is no choice of this one.
        Preferences.DeleteAll();
        Log.Written += Note;
    }

    protected List<string> Errors { get; } = [];

    public virtual void Dispose() => Log.Written -= Note;

    protected static void Steps(int count)
    {
        for (var i = 0; i < count; i++) World.Step();
    }

    private void Note(string message, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception) Errors.Add(message);
    }
}
