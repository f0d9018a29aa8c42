namespace VelvetEngine;

/// <summary>
/// A movement over scaled time: <c>Tween.Move(card, to, 0.4f).Ease(Ease.OutBack).Then(Open)</c>. It begins in the step after its making,
/// from the value that stands when its delay has passed, and goes on while its target is inactive. With its target destroyed it ends in silence.
/// The handle of a tween that is over does nothing.
/// </summary>
public readonly partial struct Tween : IWaitable
{
    /// <summary>For <see cref="Loop"/>: until it is killed.</summary>
    public const int Endless = 0;

    private readonly TweenRun? run;
    private readonly int life;

    private Tween(TweenRun run) => (this.run, life) = (run, run.Life);

    /// <summary>It has ended or was killed.</summary>
    public bool IsDone => Live is null or { HasEnded: true, CanBeUndone: true };

    private TweenRun? Live => run is { IsOver: false } && run.Life == life ? run : null;

    /// <summary>How it spreads over its time; out-quad unless told.</summary>
    public Tween Ease(Ease ease) => Set(Eases.FunctionOf(ease), static (run, ease) => run.Ease = ease);

    /// <summary>Follows a curve; none means an even movement.</summary>
    public Tween Ease(Curve? curve) => Set(curve?.AsEase ?? Eases.FunctionOf(VelvetEngine.Ease.Linear), static (run, ease) => run.Ease = ease);

    /// <summary>Scaled seconds before it starts.</summary>
    public Tween Delay(float seconds) => Set(seconds, static (run, seconds) => run.Delay = MathF.Max(0, seconds));

    /// <summary>Runs several times, each from the start, or back and forth: twice is then out and back.</summary>
    public Tween Loop(int times = Endless, bool backAndForth = false) =>
        Set((times, backAndForth), static (run, loop) => (run.Passes, run.GoesBackAndForth) = (Math.Max(Endless, loop.times), loop.backAndForth));

    /// <summary>Takes the given seconds as units a second.</summary>
    public Tween AtSpeed() => Set(true, static (run, on) => ((ValueRun)run).HasSpeed = on);

    /// <summary>Shows whole units only.</summary>
    public Tween Snap() => Set(true, static (run, on) => ((ValueRun)run).Snaps = on);

    /// <summary>Turns to the angle as it was given, beyond 360 degrees too, instead of the short way.</summary>
    public Tween FullTurn() => Set(true, static (run, on) => ((ValueRun)run).TurnsFully = on);

    /// <summary>Calls an operation in the first step after the delay.</summary>
    public Tween OnStart(Action operation) => Set(operation, static (run, operation) => run.Started += operation);

    /// <summary>Calls an operation in every step, after the value was written.</summary>
    public Tween OnStep(Action operation) => Set(operation, static (run, operation) => run.Stepped += operation);

    /// <summary>Calls an operation once, in the step that shows the end.</summary>
    public Tween Then(Action operation) => Set(operation, static (run, operation) => run.Ended += operation);

    /// <summary>Makes it belong to an object or component: it is killed and destroyed with it.</summary>
    public Tween On(WorldItem owner) => Set(owner, static (run, owner) => run.Owner = owner);

    /// <summary>A name to kill it by.</summary>
    public Tween Named(string name) => Set(name, static (run, name) => run.Name = name);

    /// <summary>Spared when all tweens are killed.</summary>
    public Tween Lasting() => Set(true, static (run, on) => run.IsLasting = on);

    /// <summary>Ends it where it stands, or at its end; nothing is called any more.</summary>
    public void Kill(bool toEnd = false) => Live?.Kill(toEnd);

    /// <summary>Ends it and puts back the values that it found when it started.</summary>
    public void Undo()
    {
        Live?.Rewind();
        Kill();
    }

    /// <summary>Kills the tweens of a component, or of an object and all its components.</summary>
    public static void KillOf(WorldItem item, bool toEnd = false) => Tweens.Kill(new(item, null), toEnd);

    /// <summary>Kills the tweens of a name, on all objects or on one.</summary>
    public static void KillNamed(string name, WorldItem? item = null, bool toEnd = false) => Tweens.Kill(new(item, name), toEnd);

    /// <summary>Kills all tweens but the lasting ones.</summary>
    public static void KillAll(bool toEnd = false) => Tweens.KillAll(toEnd);

    /// <summary>Lets <see cref="Undo"/> work after its end too, for as long as its owner is there.</summary>
    internal Tween Undoable() => Set(true, static (run, on) => run.CanBeUndone = on);

    private Tween Set<T>(T value, Action<TweenRun, T> apply)
    {
        if (Live is { } tween) apply(tween, value);
        return this;
    }
}
