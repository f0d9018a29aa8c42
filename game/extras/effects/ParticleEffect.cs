namespace Velvet.Extras.Effects;

/// <summary>Draws the particles of its object in a certain order, and ends with them.</summary>
public sealed class ParticleEffect : Component
{
    public bool killAfterLifetime { get; init; } = true;
    public string sortingLayer { get; init; } = "Default";
    public int sortingOrder { get; init; }

    protected override void OnFirstFrame()
    {
        if (Get<ParticleSystem>() is not { } ps) return;
        ParticleEffectIncChildren.Sort(ps, sortingLayer, sortingOrder);
        if (killAfterLifetime) World.Destroy(Owner, ps.Duration + ps.StartLife);
    }
}
