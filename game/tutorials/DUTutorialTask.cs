namespace Velvet.Tutorials;

/// <summary>A step of a guide at home. It queues itself when it is made.</summary>
public class DUTutorialTask
{
    public DUTutorialTask() => DUTutorialManager.Instance?.AddTask(this);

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

    public virtual void Finish() => (active, finish) = (false, true);
}

/// <summary>Asks for the press of a button.</summary>
public sealed class DUPressButtonTask : DUTutorialTask
{
    public Button? triggerButton { get; init; }

    public override void Start()
    {
        base.Start();
        if (triggerButton is null) JxDebug.LogError("Button is missing");
        else triggerButton.Clicked.Add(Press);
    }

    public override void Finish()
    {
        base.Finish();
        triggerButton?.Clicked.Remove(Press);
    }

    private void Press()
    {
        OnTrigger?.Invoke();
        Finish();
    }
}
