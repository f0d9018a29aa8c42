namespace VelvetEngine;

/// <summary>What the window and the system tell the world, between two steps.</summary>
public static partial class World
{
    private static bool isFocused = true;
    private static bool isAway;
    private static bool wantsToQuit;

    /// <summary>Nothing steps while the window is minimised.</summary>
    public static bool IsMinimised { get; private set; }

    /// <summary>Shared managers answer none and are not made anew once the program is quitting.</summary>
    public static bool IsQuitting { get; private set; }

    /// <summary>All last callbacks have run: the program can close its window.</summary>
    public static bool HasQuit { get; private set; }

    /// <summary>This is the game and no content tool.</summary>
    public static bool IsRunning => true;

    /// <summary>The system is short of memory.</summary>
    public static Handlers LowMemory { get; } = new();

    public static Handlers<int> MemoryLevelChanged { get; } = new();

    /// <summary>Told when the program comes to the front or leaves it, after all components.</summary>
    public static Handlers<bool> FrontChanged { get; } = new();

    /// <summary>Told in place of each step while the window is minimised.</summary>
    public static Handlers Resting { get; } = new();

    public static void SetFocus(bool focused)
    {
        isFocused = focused;
        TellAway();
    }

    /// <summary>Told when the window is minimised or comes back, then with the seconds that it was away.</summary>
    public static void SetMinimised(bool minimised, double secondsAway = 0)
    {
        IsMinimised = minimised;
        Clock.AddPause(secondsAway);
        TellAway();
    }

    /// <summary>Ends the game after this step, as if the window had been closed.</summary>
    public static void RequestQuit() => wantsToQuit = true;

    /// <summary>The window is closing: everything hears it, then everything is destroyed.</summary>
    public static void Quit()
    {
        if (IsQuitting) return;
        Tell(Callbacks.Focus, false);
        Tell(Callbacks.Pause, true);
        IsQuitting = true;
        Tell(Callbacks.Quit);
        Scenes.RemoveAll();
        HasQuit = true;
    }

    /// <summary>Calls every component on an active object; a scene's coming and going reaches inactive ones too.</summary>
    internal static void Tell(Callbacks callback, bool state = false, Scene? scene = null)
    {
        var items = Everything.Items;
        var count = items.Count;
        for (var i = 0; i < count; i++)
        {
            var component = items[i];
            if (component.IsCreated && !component.Gone && (scene is not null || component.Owner.ActiveInScene)) component.Call(callback, state, scene);
        }
    }

    private static void TellAway()
    {
        var away = !isFocused || IsMinimised;
        if (away == isAway || IsQuitting) return;
        isAway = away;
        if (away) Tell(Callbacks.Focus, false);
        Tell(Callbacks.Pause, away);
        if (!away) Tell(Callbacks.Focus, true);
        FrontChanged.Call(!away);
    }

    private static void ResetNotices()
    {
        isFocused = true;
        isAway = wantsToQuit = IsMinimised = IsQuitting = HasQuit = false;
        LowMemory.RemoveAll();
        MemoryLevelChanged.RemoveAll();
        FrontChanged.RemoveAll();
        Resting.RemoveAll();
    }
}
