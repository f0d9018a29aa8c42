namespace Velvet.ChipCore;

/// <summary>Falling through a cell can pause, for a time or until it is told to go on.</summary>
public sealed partial class Slot
{
    [Fresh] public bool isPausingGravity { get; private set; }
    [Fresh] public bool isInfinityPauseGravity { get; private set; }

    /// <summary>0 seconds last until <see cref="ResumeGravity"/>.</summary>
    public void PauseGravity(float time)
    {
        CancelCalls(EndPause);
        isPausingGravity = true;
        if (time > 0) CallLater(EndPause, time);
        else isInfinityPauseGravity = true;
    }

    public void ResumeGravity()
    {
        CancelCalls(EndPause);
        isPausingGravity = isInfinityPauseGravity = false;
    }

    private void EndPause() => isPausingGravity = isInfinityPauseGravity;
}
