using Velvet.BoardCore;

namespace Velvet.Extras;

/// <summary>Plays the state of its animator from the start whenever it is switched on, and goes back to its pool at the end.</summary>
public sealed class AnimatorRestore : Component
{
    protected override void OnEnabled()
    {
        var animator = Get<Animator>()!;
        animator.Restart();
        CallLater(() => ObjectPool.Instance.Restore(Owner), animator.StateOf()?.Length ?? 0);
    }

    protected override void OnDisabled() => CancelCalls();
}
