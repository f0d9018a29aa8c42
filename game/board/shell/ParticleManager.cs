namespace Velvet.BoardCore;

/// <summary>
/// Plays an effect, and gives it back to its pool when the last of its particles has gone. One that goes on and on ends after a while, or when what it follows has gone.
/// </summary>
public sealed partial class ParticleManager : Component
{
    private Transform? leader;
    private float depth;

    /// <summary>All systems of the effect.</summary>
    public List<ParticleSystem> m_ListParticle { get; private set; } = [];

    /// <summary>Plays at its present place. It is there at once: what it covers has gone already.</summary>
    public void Begin()
    {
        foreach (var system in m_ListParticle)
        {
            system.Restart(below: false);
            system.Advance(Clock.Delta, below: false);
        }
        if (m_ListParticle.Exists(static system => system.Loops)) CallLater(LetGo, Longest(static system => system.Duration));
        else CallLater(Restore, Longest(static system => system.Length));
    }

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
        foreach (var system in m_ListParticle) system.Stop(below: false);
        CallLater(Restore, Longest(static system => system.StartLife));
    }

    public void Restore() => ObjectPool.Instance.Restore(Owner);

    protected override void OnCreate() => m_ListParticle = [.. GetAllBelow<ParticleSystem>()];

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

    private float Longest(Func<ParticleSystem, float> time) => m_ListParticle.Select(time).DefaultIfEmpty().Max();
}
