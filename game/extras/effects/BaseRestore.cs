using Velvet.BoardCore;

namespace Velvet.Extras;

/// <summary>Goes back to its pool after a time.</summary>
public abstract class BaseRestore : Component
{
    public void Restore() => ObjectPool.Instance.Restore(Owner);

    /// <summary>Counts from now on; what was planned before is forgotten.</summary>
    public void SetRestoreTime(float time)
    {
        CancelCalls();
        CallLater(Restore, time);
    }

    protected override void OnDisabled() => CancelCalls();
}
