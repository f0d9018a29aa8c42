namespace Velvet.Extras;

/// <summary>Plays the state of its animator from the start whenever it is switched on, and goes back to its pool at the end.</summary>
public sealed class AnimatorRestore : BaseRestore
{
    protected override void OnEnabled()
    {
        var animator = Get<Animator>()!;
        animator.Restart();
        SetRestoreTime(animator.StateOf()?.Length ?? 0);
    }
}
