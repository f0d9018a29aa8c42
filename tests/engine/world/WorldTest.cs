namespace Velvet.Tests;

/// <summary>Begins a fresh world for each test, with a log that probes write into.</summary>
public abstract class WorldTest
{
    protected WorldTest()
    {
        World.Begin();
        Probe.Log = Heard;
    }

    protected List<string> Heard { get; } = [];

    protected static void Steps(int count)
    {
        for (var i = 0; i < count; i++) World.Step();
    }

    /// <summary>What was heard since the last time, with blanks between.</summary>
    protected string TakeHeard()
    {
        var heard = string.Join(' ', Heard);
        Heard.Clear();
        return heard;
    }

    protected static Probe NewProbe(string name, SceneObject? parent = null)
    {
        var home = new SceneObject(name);
        parent?.Add(home);
        return home.Add<Probe>();
    }
}

/// <summary>Writes down what it hears, but for the frames unless it is told to.</summary>
public class Probe : Component
{
    public static List<string> Log { get; set; } = [];

    public bool LogsFrames;
    public int Number;
    public Action? Created;
    public Action? Framed;

    protected internal override void OnCreate()
    {
        Note($"create");
        Created?.Invoke();
    }

    protected internal override void OnEnabled() => Note("enabled");
    protected internal override void OnFirstFrame() => Note($"first{(Number > 0 ? Number : "")}");
    protected internal override void OnDisabled() => Note("disabled");
    protected internal override void OnDestroyed() => Note("destroyed");
    protected internal override void OnFocus(bool focused) => Note($"focus({focused})");
    protected internal override void OnPause(bool paused) => Note($"pause({paused})");
    protected internal override void OnQuit() => Note("quit");

    protected internal override void OnFrame()
    {
        if (LogsFrames) Note("frame");
        Framed?.Invoke();
    }

    public void Note(string what) => Log.Add($"{Owner.Name}:{what}");
}
