using Velvet.People;

namespace Dressup;

/// <summary>She wears everything, and rejoices in confetti as long as its object is on.</summary>
public sealed class DressupCompleteEffect : Component
{
    private const float Length = 2.5f;

    public required FXController fxController { get; init; }
    public required Heroine Character { get; init; }

    /// <summary>Called when it is over.</summary>
    [Fresh] public Action? AnimationCompleteEvent { get; set; }

    public void OnAnimationComplete() => AnimationCompleteEvent?.Invoke();

    protected override void OnEnabled()
    {
        fxController.Celebrate();
        Character.Play("happy");
        CallLater(OnAnimationComplete, Length);
    }

    protected override void OnDisabled() => CancelCalls();
}
