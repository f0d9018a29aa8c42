namespace Velvet.Tutorials;

/// <summary>Asks for the press of a button, which keeps all else that it does.</summary>
public class PressButtonTask : TutorialTask
{
    public PressButtonTask() { }

    protected PressButtonTask(ITutorialQueue? queue) : base(queue) { }

    public Button? triggerButton { get; init; }

    public override bool CanBeDone => triggerButton != null;

    public override void Start()
    {
        base.Start();
        if (active) triggerButton!.Clicked.Add(Trigger);
    }

    public override void Finish()
    {
        base.Finish();
        triggerButton?.Clicked.Remove(Trigger);
    }
}
