namespace VelvetEngine;

/// <summary>The places in a step where systems of the engine do their work, in this order among the callbacks of components.</summary>
public enum Phase
{
    /// <summary>Fingers, mouse and keys change.</summary>
    Pointer,

    /// <summary>Their handlers hear of it.</summary>
    Input,

    /// <summary>After the per-frame callbacks.</summary>
    Tweens,

    /// <summary>After the timed routines.</summary>
    Animation,

    /// <summary>After the after-frame callbacks.</summary>
    Layout,
    Visibility,
}

/// <summary>
/// Everything that steps, sixty times a second, with or without a window. One step: fixed-interval notices, input,
/// first frames, frames, tweens, timed routines, clip animation, after frames, layout, visibility notices,
/// end-of-frame routines, removal of what was destroyed. Drawing shows the state after the latest step.
/// </summary>
public static partial class World
{
    private static readonly List<Action> Resets = [];
    private static readonly List<Action>[] Systems = NewSystems();
    private static double fixedTime;

    /// <summary>Counts changes of the tree's shape and order.</summary>
    internal static int TreeVersion { get; private set; }

    internal static void TreeChanged() => TreeVersion++;

    /// <summary>Static state lives as long as the process: its owner names here what makes it fresh for a new world.</summary>
    public static void OnReset(Action reset)
    {
        lock (Resets) Resets.Add(reset);
    }

    /// <summary>Adds work to a phase of every step, for the life of the process.</summary>
    public static void OnStep(Phase phase, Action work) => Systems[(int)phase].Add(work);

    /// <summary>Begins a new, empty world.</summary>
    public static void Begin(int seed = 0)
    {
        MainThread.Take();
        Clock.Reset();
        WallClock.Reset();
        ClearComponents();
        fixedTime = 0;
        ResetNotices();
        for (var i = 0; i < Resets.Count; i++) Resets[i]();
        RandomSource.SetSeed(seed);
    }

    /// <summary>Moves everything on by a sixtieth of a second; results of other threads and scene loads come in just before.</summary>
    public static void Step()
    {
        if (HasQuit) return;
        if (IsMinimised)
        {
            Resting.Call();
            return;
        }
        if (!Scenes.IsArriving) MainThread.RunPosted();
        Scenes.FinishLoads();
        Clock.Advance();
        if (!Scenes.IsArriving) BeginStep();
        RunAll(Frames, Callbacks.Frame);
        if (!Scenes.IsArriving) GoOn();
        Run(Phase.Animation);
        RunAll(AfterFrames, Callbacks.AfterFrame);
        Run(Phase.Layout);
        Run(Phase.Visibility);
        if (!Scenes.IsArriving) Routines.RunEndOfFrame();
        RemoveDestroyed();
        if (wantsToQuit) Quit();
    }

    private static void BeginStep()
    {
        RunFixedIntervals();
        Run(Phase.Pointer);
        Run(Phase.Input);
        RunFirstFrames();
    }

    private static void GoOn()
    {
        Run(Phase.Tweens);
        DelayedCalls.Run();
        SpawnPool.RunReturns();
        Routines.Run();
    }

    private static void RunFixedIntervals()
    {
        fixedTime += Clock.Delta;
        while (fixedTime >= Clock.FixedInterval)
        {
            fixedTime -= Clock.FixedInterval;
            RunAll(FixedIntervals, Callbacks.FixedInterval);
            Routines.RunFixedInterval();
        }
    }

    private static void Run(Phase phase)
    {
        var works = Systems[(int)phase];
        for (var i = 0; i < works.Count; i++) Guarded.Call(works[i]);
    }

    private static List<Action>[] NewSystems()
    {
        var systems = new List<Action>[Enum.GetValues<Phase>().Length];
        for (var i = 0; i < systems.Length; i++) systems[i] = [];
        return systems;
    }
}
