using System.Diagnostics;
using System.IO;
using Velvet.App;
using Velvet.Desktop.Bench;
using Velvet.Desktop.Developer;
using Velvet.Desktop.Gallery;
using Velvet.Desktop.Options;
using Velvet.Desktop.Playing;
using Velvet.Developer;
using Velvet.Services;
using Velvet.Sessions;

namespace Velvet.Desktop.Running;

/// <summary>One run of the program: a world started as asked, and the window that shows it.</summary>
internal static class Session
{
    public static void Run(StartSettings settings)
    {
        TemporaryFolder.Find();
        ContentFolder.Find();
        StartScenes.Register();
        if (settings.IsDeveloper) Workshop.Register();
        using var passing = settings is { Data: null, IsOwnGame: false } ? new PassingFolder() : null;
        // The player's record is written beside this folder, not into it: so the folder lies inside the one that was asked for.
        if ((settings.Data ?? passing?.Path) is { } data) Folders.PlayerData = Path.Combine(data, "data");
        if (settings.Bench)
        {
            Begin(settings);
            Benchmarks.Run(settings.BenchedText);
            return;
        }
        using var key = new FolderKey();
        // The folder may lie on a disk that is connected only later, so the game's start asks for the key once more.
        LauncherLoader.TakeFolder = key.Take;
        if (key.Take() || !SecondStart.Lead(settings, key.Take)) Play(settings);
    }

    private static void Play(StartSettings settings)
    {
        Begin(settings);
        var scene = SceneToStart(settings);
        using var window = NewWindow(settings);
        using var bell = settings.IsForPlayer ? new Doorbell(window) : null;
        using var recorder = settings.Record is { } record ? new Recorder(record, scene, settings) : null;
        Attend(window, settings);
        FirstMethods.CompileAfterStart(window);
        window.MayClose = static () => GameManager_N.MayQuit();
        window.Closed += EventFile.Write;
        window.Closed += Deadline.Begin;
        if (!settings.NoSound) Audio.Open();
        // Only the game itself asks for consent. What is bought on single pages is forgotten afterwards.
        if (scene == Scenes.Names.First()) Platform.Consent = new ConsentStandIn { IsRequired = true };
        else Platform.Store = new StoreStandIn { IsForgetful = true };
        if (settings.IsDeveloper) DeveloperTools.Open();
        window.Closing += DeveloperTools.Tell;
        Scenes.Load(scene);
        window.Run();
        if (BoardScene.IsMissing) throw new StartException($"The board \"{scene}\" has no level {BoardScene.Level}.");
    }

    private static void Begin(StartSettings settings)
    {
        if (settings.Input is not null || settings.Record is not null) settings.BeAlike();
        if (settings.Remote is { } profile) RemoteConfigStandIn.Profile = profile;
        World.Begin(settings.Seed ?? Environment.TickCount);
        Platform.Stage = new StandInStage { LetsPurchasesFail = settings.IsDeveloper };
        EventFile.Begin();
        if (settings is not { Clock: null, ClockSpeed: 1 }) WallClock.Set(settings.Clock ?? DateTime.Now, settings.ClockSpeed);
        Texts.Load();
        if (settings.Language is { } language) Texts.Choose(language);
    }

    /// <summary>Pictures of the window have the size of the virtual screen unless another one is asked for.</summary>
    public static Window NewWindow(StartSettings settings)
    {
        var (width, height) = settings.Window ?? (settings.Shots is null ? default : (Screen.Width, Screen.Height));
        return new(new("Velvet Parade")
        {
            Width = width,
            Height = height,
            Icon = Path.Combine(Folders.Content, "icon.png"),
            DrawAround = new TheatreFrame().Draw,
            Speed = settings.Speed,
            HearsPlayer = settings.Input is null && !settings.ByItself,
        });
    }

    /// <summary>Lets the window hear, show and tell what was asked for.</summary>
    private static void Attend(Window window, StartSettings settings)
    {
        if (settings.Film is { } film) Film.Allow(window, film);
        if (settings.Input is { } input) new Replay(input).Drive(window);
        if (settings.ByItself) new AutomaticPlayer(window, settings.IsClumsy ? new(settings.Seed ?? 0) : null).Drive();
        if (settings.WatchTexts) new TextWatch().Watch(window);
        if (settings.Shots is { } shots) new Shots(shots, settings.ShotTimes).Take(window);
        if (settings.QuitAfter is { } seconds) window.Stepping += () => CloseAfter(window, seconds);
        if (settings.TimeStart is { } name)
        {
            var scene = SceneNamed(name, Scenes.Names);
            window.Drawn += () => TellStart(window, scene);
        }
        if (settings.Seed is not null || settings.Input is not null)
            window.Closing += () => Console.WriteLine($"State after {Clock.Step} steps: {WorldHash.Compute():x16}");
    }

    /// <summary>The scene that the options ask for.</summary>
    public static string SceneToStart(StartSettings settings)
    {
        if (settings.Core is not null || settings is { Level: not null, Scene: null })
        {
            BoardScene.Level = settings.Level ?? 1;
            return settings.Core ?? PlayableBoard.Of(LevelBoard.Jellies).Name;
        }
        if (settings.Page is { } page) return SceneWith(page);
        if (settings.Level is { } edited) EditorManager.StartAt(edited);
        return SceneNamed(settings.Scene ?? Scenes.Names.First(), StartScenes.Names);
    }

    private static string SceneNamed(string name, IEnumerable<string> names) =>
        names.Contains(name) ? name : throw new StartException($"There is no scene \"{name}\" to start at. There are: {string.Join(", ", names)}.");

    /// <summary>The gallery, opened at a page, or the page itself where it is a scene of its own.</summary>
    private static string SceneWith(string page)
    {
        if (GalleryPages.Doors.Any(door => door.Card.Name == page)) return page;
        if (GalleryFrame.StartAt(page)) return GalleryScene.Name;
        throw new StartException($"There is no page \"{page}\". There are: {string.Join(", ", GalleryPages.Names)}.");
    }

    private static void TellStart(Window window, string scene)
    {
        if (Scenes.Active.Name != scene) return;
        Console.WriteLine($"{(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds:0.00}");
        window.Close();
    }

    private static void CloseAfter(Window window, double seconds)
    {
        if (Clock.Step >= StepsIn(seconds)) window.Close();
    }

    /// <summary>Steps of the world in so many seconds at usual speed.</summary>
    public static long StepsIn(double seconds) => (long)Math.Round(seconds / Clock.StepLength);
}
