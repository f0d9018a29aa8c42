namespace Velvet.Ui;

/// <summary>Pulls particles to a target, ever harder as they age: coins scatter first and then end in their counter.</summary>
public sealed class CollectParticles : SteeredParticles
{
    /// <summary>Followed wherever it goes.</summary>
    public SceneObject? targetTransform;

    /// <summary>Where they end when nothing is followed.</summary>
    public Vector3 targetPosition;

    /// <summary>Degrees that they turn a second.</summary>
    public void SetRotateAngle(float angle) => Stream.Spin = angle;

    public void SetDuration(float seconds) => Stream.Duration = seconds;
    public void SetSpawnRate(float rate) => Stream.EmissionRate = rate;
    public void SetLifeTime(float seconds) => Stream.StartLife = seconds;

    protected override void OnFrame()
    {
        if (targetTransform != null) targetPosition = targetTransform.Transform.Position;
        base.OnFrame();
    }

    protected override void Steer(ref Particle particle) => particle.Position += (targetPosition - particle.Position) * MathF.Pow(particle.Age, 8);
}
