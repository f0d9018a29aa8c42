using System;
using VelvetEngine;

namespace Velvet.Popups;

/// <summary>Pulls the particles of its object to a target, ever harder as they age: coins scatter first and then end in their counter.</summary>
public sealed class CollectParticles : Component
{
    private ParticleSystem? stream;
    private bool isSteering;

    public SceneObject? targetTransform;

    private ParticleSystem Stream => stream ??= Get<ParticleSystem>()!;

    /// <summary>Seconds for which new ones come.</summary>
    public float GetDuration() => Stream.Duration;

    /// <summary>Seconds that each is under way.</summary>
    public float GetParticleMoveDuration() => Stream.StartLife;

    /// <summary>Degrees that they turn a second.</summary>
    public void SetRotateAngle(float angle) => Stream.Spin = angle;

    public void SetSpawnRate(float rate) => Stream.EmissionRate = rate;

    /// <summary>Begins a new stream; what is still under way arrives too.</summary>
    public void Play()
    {
        Stream.Time = 0;
        Stream.Play(below: false);
        isSteering = true;
    }

    protected override void OnFrame()
    {
        if (!isSteering || targetTransform == null) return;
        var target = targetTransform.Transform.Position;
        foreach (ref var particle in Stream.Living) particle.Position += (target - particle.Position) * MathF.Pow(particle.Age, 8);
    }
}
