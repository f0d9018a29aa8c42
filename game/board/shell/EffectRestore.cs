using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>Gives an effect back to its pool when the last of its particles has gone.</summary>
public sealed class EffectRestore : Component
{
    protected override void OnEnabled()
    {
        var length = 0f;
        foreach (var system in GetAllBelow<ParticleSystem>())
        {
            system.Restart(below: false);
            length = float.Max(length, system.Length);
        }
        CallLater(Restore, length);
    }

    protected override void OnDisabled() => CancelCalls();

    private void Restore() => ObjectPool.Instance.Restore(Owner);
}
