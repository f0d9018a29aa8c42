using System.IO;
using Popup;
using Velvet.Desktop.Options;

namespace Velvet.Desktop.Running;

/// <summary>Plays a recording; or all of a folder, each from the start that its first line names, and closes the window after the last.</summary>
internal sealed class Replay(string path)
{
    private readonly (string Name, Recording Recording)[] all =
    [
        .. FilesIn(path).Select(static file => (file, StartException.Open(() => Recording.Read(File.ReadAllText(file))))),
    ];
    private readonly List<string> faults = [];

    /// <summary>What chance begins with for every recording that names no seed.</summary>
    private readonly int seed = RandomSource.Seed;
    private int at;
    private SceneLoad? load;
    private Playback? playback;

    /// <summary>The recordings of a folder by name, or the one that the path leads to.</summary>
    public static string[] FilesIn(string path)
    {
        if (!Directory.Exists(path)) return [path];
        string[] files = [.. StartException.Open(() => Directory.GetFiles(path, "*.txt")).Order(StringComparer.Ordinal)];
        return files.Length > 0 ? files : throw new StartException($"There is no recording in {path}.");
    }

    public void Drive(Window window) => window.Stepping += () =>
    {
        if (at == all.Length || load is { IsDone: false }) return;
        playback ??= new(all[at].Recording);
        playback.Step();
        if (playback.IsOver) Go(window);
    };

    /// <summary>Goes on to the next recording.</summary>
    private void Go(Window window)
    {
        if (playback!.Fault is { } fault) faults.Add($"{Path.GetFileName(all[at].Name)}: {fault}");
        playback = null;
        if (++at < all.Length) Begin(all[at].Name);
        else if (faults.Count > 0) throw new StartException(string.Join('\n', faults));
        else if (Directory.Exists(path)) window.Close();
    }

    private void Begin(string file)
    {
        // Popups outlive their scene.
        if (PopupSystem.IsInstanceExisting) PopupSystem.Instance!.CloseAllPopupsImmediately();
        var settings = CommandLine.Read(["--input", file]);
        // Nothing that came before deals the boards of this one, least of all how long a download took.
        RandomSource.SetSeed(settings.Seed ?? seed);
        load = Scenes.Load(Session.SceneToStart(settings));
    }
}
