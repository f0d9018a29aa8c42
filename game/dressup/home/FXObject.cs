namespace Dressup;

/// <summary>An effect that tells when its last particle is gone, and goes with it.</summary>
public sealed class FXObject : Component
{
    [Fresh] public Action? CallbackStopAction { get; set; }

    protected override void OnFrame()
    {
        if (Owner.HasLivingParticles()) return;
        World.Destroy(Owner);
        CallbackStopAction?.Invoke();
    }
}
