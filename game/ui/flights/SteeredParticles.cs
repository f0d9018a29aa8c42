namespace Velvet.Ui;

/// <summary>Moves the particles of its object on a way of their own, from the step after <see cref="Play"/>.</summary>
public abstract class SteeredParticles : Component
{
    private ParticleSystem? stream;
    private bool isSteering;

    protected ParticleSystem Stream => stream ??= Get<ParticleSystem>()!;

    /// <summary>Seconds for which new ones come.</summary>
    public float GetDuration() => Stream.Duration;

    /// <summary>Seconds that each is under way.</summary>
    public float GetParticleMoveDuration() => Stream.StartLife;

    /// <summary>Begins a new stream; what is still under way arrives too.</summary>
    public void Play()
    {
        Stream.Time = 0;
        Stream.Play(below: false);
        isSteering = true;
    }

    protected override void OnFrame()
    {
        if (!isSteering) return;
        foreach (ref var particle in Stream.Living) Steer(ref particle);
    }

    protected abstract void Steer(ref Particle particle);
}
