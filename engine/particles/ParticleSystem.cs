namespace VelvetEngine;

/// <summary>
/// Many small pictures that are born, fly and fade as their <see cref="Layer"/> tells. Its numbers can be changed while it plays,
/// and its living particles can be read and written. The same time always shows the same picture.
/// </summary>
public sealed partial class ParticleSystem : Renderer, IPooled
{
    private ParticleLayer layer = new();
    private Sprite? sprite;
    private Particle[] particles = [];
    private int count;

    /// <summary>Its duration is not over, and nobody has stopped it.</summary>
    private bool isEmitting;

    /// <summary>It moves by itself in every step.</summary>
    private bool isRunning;

    /// <summary>Its end has not been told yet.</summary>
    private bool owesEnd;

    /// <summary>What it plays; setting it sets all numbers below.</summary>
    public ParticleLayer Layer
    {
        get => layer;
        set
        {
            layer = value;
            (Duration, Loops, StartsByItself, EmissionRate) = (value.Duration, value.Loops, value.StartsByItself, value.Rate);
            (Size, Life, Spin, Stretch) = (Spread.Of(value.Size), Spread.Of(value.Life), Spread.Of(value.Spin), value.Stretch);
            FirstBurst = value.Bursts.Length > 0 ? (int)value.Bursts[0][1] : 0;
            StartColor = value.Palette.Length == 1 ? value.Palette[0] : Color.White;
            SortingOrder = value.Order;
            SharedMaterial = value.Shines ? Material.Gloss : Material.Sprite;
            Frame = Spread.Of(value.Frame);
            HasSheet = value.Sheet.Length == 2;
            sprite = null;
        }
    }

    /// <summary>The picture of the particles, unless another one is set.</summary>
    public Sprite Sprite { get => sprite ?? Resources.Picture(layer.Picture); set => sprite = value; }

    /// <summary>Seconds for which new particles come.</summary>
    public float Duration { get; set; }

    /// <summary>Begins again after its duration.</summary>
    public bool Loops { get; set; }

    /// <summary>Plays whenever its object becomes active.</summary>
    public bool StartsByItself { get; set; }

    /// <summary>New particles a second.</summary>
    public float EmissionRate { get; set; }

    /// <summary>How many come together in the first burst.</summary>
    public int FirstBurst { get; set; }

    public Spread Size { get; set; }
    public Spread Life { get; set; }

    /// <summary>Degrees that particles turn a second.</summary>
    public Spread Spin { get; set; }

    /// <summary>The colour of new particles; with several colours of their own it is multiplied with them.</summary>
    [RestoredByPools]
    public Color StartColor { get; set; } = Color.White;

    /// <summary>Length of the particles as a factor of their width, along their flight; 0 hides them if they are of a stretched layer.</summary>
    public float Stretch { get; set; }

    /// <summary>Shows single pictures of a sheet, chosen by <see cref="Frame"/> from 0 to 1.</summary>
    public bool HasSheet { get; set; }
    public Spread Frame { get; set; }

    /// <summary>Particles are born inside this sprite instead of the layer's own place.</summary>
    public SpriteRenderer? BirthSprite { get; set; }

    /// <summary>Half the width, height and depth of a box in which they are born instead.</summary>
    public Vector3? BirthBox { get; set; }

    /// <summary>The start size as one number: the largest.</summary>
    public float StartSize { get => Size.High; set => Size = value; }

    /// <summary>The longest life of a particle.</summary>
    public float StartLife { get => Life.High; set => Life = value; }

    /// <summary>Seconds until the last particle of a single run is gone.</summary>
    public float Length => layer.Delay + Duration + StartLife;

    /// <summary>Chooses the random numbers; 0 draws them anew for each play.</summary>
    public int Seed { get; set; }

    /// <summary>The living particles, oldest first; valid until the next step.</summary>
    public Span<Particle> Living => particles.AsSpan(0, count);

    /// <summary>New particles come, or living ones are left.</summary>
    public bool IsAlive => isEmitting || count > 0;

    /// <summary>Switched off, it goes on without new particles.</summary>
    [RestoredByPools]
    public bool Emits { get; set; } = true;

    /// <summary>Told once when this system and all below it have ended.</summary>
    public Handlers Ended { get; } = [];

    /// <summary>Starts, afresh when it had ended; one that plays goes on.</summary>
    public void Play(bool below = true) => Each(below, static system => system.PlayOne());

    /// <summary>Lets no new particles come; the living ones live to their end.</summary>
    public void Stop(bool below = true) => Each(below, static system => system.isEmitting = false);

    /// <summary>Removes all living particles.</summary>
    public void Clear(bool below = true) => Each(below, static system => system.count = 0);

    public void Restart(bool below = true) => Each(below, static system =>
    {
        system.Reset();
        system.PlayOne();
    });

    /// <summary>Moves on by some seconds at once.</summary>
    public void Advance(float seconds, bool below = true)
    {
        Move(seconds);
        if (!below) return;
        using var systems = SystemsBelow();
        foreach (var system in systems.Items) system.Move(seconds);
    }

    /// <summary>Shows the state at a time from the start, forwards or backwards, and stays there until it is played anew.</summary>
    public void ShowAt(float seconds, bool below = true)
    {
        ShowOneAt(seconds);
        if (!below) return;
        using var systems = SystemsBelow();
        foreach (var system in systems.Items) system.ShowOneAt(seconds);
    }

    void IPooled.OnSpawned() { }

    void IPooled.OnDespawned()
    {
        Reset();
        isEmitting = isRunning = owesEnd = false;
    }

    protected internal override void OnEnabled()
    {
        if (!StartsByItself) return;
        Reset();
        PlayOne();
    }

    protected internal override void OnAfterFrame()
    {
        if (!isRunning) return;
        Move(time == 0 ? Clock.Delta + layer.Lead : Clock.Delta);
        if (owesEnd && !IsAlive) TellEnd();
    }

    private void PlayOne()
    {
        if (isRunning && isEmitting) return;
        if (isRunning) BeginTime();
        else Reset();
        if (Seed == 0) seed = RandomSource.Next();
        isRunning = isEmitting = owesEnd = true;
    }

    private void ShowOneAt(float seconds)
    {
        Reset();
        isRunning = owesEnd = false;
        isEmitting = true;
        Move(seconds);
    }

    /// <summary>The end of a system counts when all below it have ended too.</summary>
    private void TellEnd()
    {
        using var systems = SystemsBelow();
        foreach (var system in systems.Items)
            if (system.IsAlive) return;
        owesEnd = isRunning = false;
        Ended.Call();
    }

    private void Each(bool below, Action<ParticleSystem> act)
    {
        act(this);
        if (!below) return;
        using var systems = SystemsBelow();
        foreach (var system in systems.Items) act(system);
    }

    private Rented<ParticleSystem> SystemsBelow()
    {
        var found = Rented<ParticleSystem>.List();
        foreach (var child in Transform.Children) child.Owner.GetAllBelow(found.Items);
        return found;
    }
}
