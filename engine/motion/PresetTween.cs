namespace VelvetEngine;

/// <summary>
/// A movement that belongs to an object's template, such as a button that breathes. Switched off, it puts its object back as it was.
/// </summary>
public sealed class PresetTween : Component
{
    private Tween running;

    /// <summary>Makes the movement: <c>Make = button => Tween.Scale(button.Transform, 1.1f, 0.5f).Loop(backAndForth: true)</c>.</summary>
    public Func<SceneObject, Tween>? Make { get; set; }

    /// <summary>Begins whenever it is switched on.</summary>
    public bool StartsByItself { get; set; } = true;

    /// <summary>Called at the end.</summary>
    public Handlers Ended { get; } = [];

    public bool IsPlaying => !running.IsDone;

    /// <summary>Begins anew, from the values that stood before it ran.</summary>
    public void Restart()
    {
        Stop();
        if (Make is not null) running = Make(Owner).On(this).Undoable().Then(Ended.Call);
    }

    /// <summary>Ends it and puts the object back as it was.</summary>
    public void Stop() => running.Undo();

    protected internal override void OnEnabled()
    {
        if (StartsByItself) Restart();
    }

    protected internal override void OnDisabled() => Stop();
}
