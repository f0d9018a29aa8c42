using Velvet.Assets;

namespace JxCore;

/// <summary>Lets its object go when all particles here and below have ended: back to its pool, or for good.</summary>
public sealed class ParticleDestroyer : ReusedComponent
{
    /// <summary>Seconds between two looks, and before the first.</summary>
    public float checkInterval = 1;

    protected override void Begin() => CallRepeatedly(Check, checkInterval);

    private void Check()
    {
        if (!Owner.HasLivingParticles()) AssetUtility.PoolDestroy(Owner);
    }
}
