/*
 * Completes a step of a tutorial when its picture is pressed: Start hooks Touch to the picture's
 * listener if the task is active, and Finish unhooks it.
 */
using Velvet.Tutorials;

namespace Velvet.Extras;

/// <summary>Asks for a touch of a picture.</summary>
public class TouchTask : TutorialTask
{
    public TouchTask() { }

    protected TouchTask(ITutorialQueue? queue) : base(queue) { }

    public Image? touchedPanel { get; init; }

    public override bool CanBeDone => touchedPanel != null;

    public override void Start()
    {
        base.Start();
        if (active) EventTriggerListener.Get(touchedPanel!.Owner).onDown += Touch;
    }

    public override void Finish()
    {
        base.Finish();
        // Taking off a handler that was never added does nothing, so a task that did not become
        // active may finish too.
        if (touchedPanel != null) EventTriggerListener.Get(touchedPanel.Owner).onDown -= Touch;
    }

    private void Touch(SceneObject touched) => Trigger();
}
