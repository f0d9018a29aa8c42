namespace Dressup;

/// <summary>Plays one step of a story in front of a picture. It is read on by touches; the back key is one here.</summary>
public abstract class StoryPlayer : Component, IPressHandler
{
    private const float EndTime = 1;

    /// <summary>The step has ended.</summary>
    [Fresh] public Action? Callback;

    public required StoryStage Stage { get; init; }

    public void OnPress(PointerEvent e) => OnPointerDown(e);

    public abstract void OnPointerDown(PointerEvent e);

    /// <summary>All goes dark, and the next step may begin.</summary>
    protected void End() => Stage.Darken(() =>
    {
        Leave();
        Owner.Active = false;
        Callback?.Invoke();
    }, EndTime);

    /// <summary>Takes along what only this step shows.</summary>
    protected virtual void Leave() { }

    protected override void OnFrame()
    {
        if (BackKey.IsPressed) OnPointerDown(new());
    }
}
