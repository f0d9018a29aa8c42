namespace VelvetEngine;

/// <summary>Plays clips by name on its object and what is below it. One whose clip shows an inactive object has to sit above that object.</summary>
public sealed class ClipPlayer : Animated
{
    private readonly Dictionary<Clip, ClipRun> runs = [];
    private readonly ClipMix mix = new();

    public List<Clip> Clips { get; set; } = [];

    /// <summary>Plays its first clip whenever it is switched on.</summary>
    public bool StartsByItself { get; set; }

    /// <summary>Moves its clips faster or slower.</summary>
    public float Speed { get; set; } = 1;

    public bool IsPlaying => mix.Current is { HasEnded: false };

    /// <summary>Plays a clip from its start; over some seconds it takes over from the one before. It loops as it was recorded, or as told.</summary>
    public void Play(string name, float fade = 0, bool? loops = null)
    {
        if (Find(name) is not { } clip) Log.Warning($"\"{Owner}\" has no clip \"{name}\"");
        else Play(clip, fade, loops);
    }

    public void Stop() => mix.Clear();
    public bool Plays(string name) => IsPlaying && mix.Current!.Clip.Name == name;
    public float LengthOf(string name) => Find(name)?.Length ?? 0;

    protected internal override void OnEnabled()
    {
        if (StartsByItself && Clips.Count > 0) Play(Clips[0], 0);
    }

    private protected override void Animate(float seconds)
    {
        mix.Advance(seconds * Speed);
        if (!IsPlaying) mix.Clear();
    }

    private void Play(Clip clip, float fade, bool? loops = null)
    {
        if (!runs.TryGetValue(clip, out var run)) runs[clip] = run = new(clip, Owner);
        run.Loops = loops ?? clip.Loops;
        mix.Play(run, fade);
    }

    private Clip? Find(string name) => Clips.Find(clip => clip.Name == name);
}
