namespace Velvet.Tutorials;

/// <summary>A step of a guide. It queues itself when it is made.</summary>
public class TutorialTask
{
    public TutorialTask() : this(TutorialManager.Instance) { }

    protected TutorialTask(ITutorialQueue? queue) => queue?.AddTask(this);

    /// <summary>When there is one, the step waits until it holds.</summary>
    public Func<bool>? Predicate { get; init; }
    public Action? OnPredicateTrue { get; init; }
    public Action? OnStart { get; init; }

    /// <summary>The player does what the step asks for.</summary>
    public Action? OnTrigger { get; init; }

    /// <summary>Seconds before it starts, and after its end until the next one may.</summary>
    public float startTime { get; init; }
    public float exitTime { get; init; }

    public bool pending { get; private set; }
    public bool active { get; private set; }
    public bool finish { get; private set; }

    /// <summary>What it asks for is still there; otherwise it is passed over.</summary>
    public virtual bool CanBeDone => true;

    public bool ShouldBePending()
    {
        pending = Predicate?.Invoke() ?? true;
        if (pending) OnPredicateTrue?.Invoke();
        return pending;
    }

    public virtual void Start()
    {
        (pending, active) = (false, true);
        OnStart?.Invoke();
    }

    public virtual void Finish() => (pending, active, finish) = (false, false, true);

    protected void Trigger()
    {
        OnTrigger?.Invoke();
        Finish();
    }
}
