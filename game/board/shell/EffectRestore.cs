namespace Velvet.BoardCore;

/// <summary>
/// Gives an effect back to its pool when the last of its particles has gone. One that goes on and on ends after a while, or when what it follows has gone.
/// </summary>
public sealed class EffectRestore : Component
{
    private ParticleSystem[] systems = [];
    private Transform? leader;
    private float depth;

    /// <summary>Stays at something that moves, for as long as that is there.</summary>
    public void Follow(Transform target)
    {
        CancelCalls();
        (leader, depth) = (target, Transform.Position.Z - target.Position.Z);
    }

    /// <summary>Nothing new is born, and the rest fades.</summary>
    public void LetGo()
    {
        leader = null;
        CancelCalls();
        foreach (var system in systems) system.Stop(below: false);
        CallLater(Restore, systems.Max(static system => system.StartLife));
    }

    protected override void OnCreate() => systems = [.. GetAllBelow<ParticleSystem>()];

    /// <summary>Plays at its present place. It is there at once: what it covers has gone already.</summary>
    public void Begin()
    {
        foreach (var system in systems)
        {
            system.Restart(below: false);
            system.Advance(Clock.Delta, below: false);
        }
        if (Array.Exists(systems, static system => system.Loops)) CallLater(LetGo, systems.Max(static system => system.Duration));
        else CallLater(Restore, systems.Max(static system => system.Length));
    }

    protected override void OnDisabled()
    {
        leader = null;
        CancelCalls();
    }

    protected override void OnFrame()
    {
        if (leader is null) return;
        if (leader != null && leader.Owner.ActiveInScene) Transform.Position = leader.Position + new Vector3(0, 0, depth);
        else LetGo();
    }

    private void Restore() => ObjectPool.Instance.Restore(Owner);
}
