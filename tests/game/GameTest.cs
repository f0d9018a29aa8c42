namespace Velvet.Tests;

/// <summary>Begins a fresh world without any settings for each test and keeps the errors that the log hears.</summary>
public abstract class GameTest : IDisposable
{
    protected GameTest()
    {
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
