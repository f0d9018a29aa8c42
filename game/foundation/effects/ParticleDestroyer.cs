using Velvet.Foundation;
using VelvetEngine;

namespace JxCore;

/// <summary>Destroys its object when all particles here and below have ended.</summary>
public sealed class ParticleDestroyer : Component
{
    /// <summary>Seconds between two looks, and before the first.</summary>
    public float checkInterval = 1;

    protected override void OnFirstFrame() => CallRepeatedly(Check, checkInterval);

    private void Check()
    {
        if (!Owner.HasLivingParticles()) World.Destroy(Owner);
    }
}
