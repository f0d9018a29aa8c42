using System.IO;
using System.Runtime.CompilerServices;

namespace Velvet.Tests;

/// <summary>Begins a fresh world for each test, on an ordinary day, without settings or saved players and with the same chances, and keeps the errors that the log hears.</summary>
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
        // It passes with the steps: on a busy machine seconds go by between two lines of a test.
        WallClock.Set(new(2026, 3, 2, 12, 0, 0));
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

    /// <summary>A finger comes down and is lifted, and so many steps follow each.</summary>
    protected static void Tap(Vector2 place, int steps = 1)
    {
        foreach (var kind in new[] { InputKind.Down, InputKind.Up })
        {
            Pointer.Push(new(kind, place));
            Steps(steps);
        }
    }

    /// <summary>Steps until something is so, and answers how many steps that took. What never comes is named instead of waited for.</summary>
    protected static int Until(Func<bool> isSo, [CallerArgumentExpression(nameof(isSo))] string what = "")
    {
        const int Most = 6000;
        for (var steps = 0; steps < Most; steps++)
        {
            if (isSo()) return steps;
            World.Step();
        }
        throw new TimeoutException($"{Most} steps did not bring {what}");
    }

    private void Note(string message, string stack, LogKind kind)
    {
        if (kind is LogKind.Error or LogKind.Exception) Errors.Add(message);
    }
}
