namespace Velvet.BoardCore;

/// <summary>A step that waits until everything that it has started is over or has failed.</summary>
public abstract class AnimatedStep(StepType next) : BaseStep
{
    private readonly List<Routine> running = [];

    public override void Step_Init() => running.Clear();

    public override void Step_Play()
    {
        running.Clear();
        Start();
        if (running.Count == 0) MatchMgr.SetStep(next);
    }

    public override void Step_Process()
    {
        if (running.Exists(static routine => !routine.IsDone)) return;
        Finish();
        MatchMgr.SetStep(next);
    }

    /// <summary>Begins what the step does, with <see cref="Run"/>.</summary>
    protected abstract void Start();

    protected virtual void Finish() { }

    protected void Run(System.Collections.IEnumerator body)
    {
        if (MatchMgr.StartRoutine(body) is { } routine) running.Add(routine);
    }
}
