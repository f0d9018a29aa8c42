namespace Velvet.Extras;

/// <summary>Plays the particles of its object from their start and hides the object when all have ended.</summary>
public sealed class ParticleHideObserver : Component
{
    /// <summary>Seconds between two looks.</summary>
    public float checkInterval = 1;

    /// <summary>Told the object that was hidden.</summary>
    public Handlers<SceneObject> endDelegate { get; } = [];

    public void ShowEffect()
    {
        Owner.Active = true;
        foreach (var particles in Owner.GetAllBelow<ParticleSystem>()) particles.Restart(below: false);
        CancelCalls(Check);
        CallRepeatedly(Check, checkInterval);
    }

    public void Check()
    {
        if (Owner.HasLivingParticles()) return;
        CancelCalls(Check);
        Owner.Active = false;
        endDelegate.Call(Owner);
    }
}
