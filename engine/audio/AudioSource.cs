namespace VelvetEngine;

/// <summary>Plays a clip of its own, and single sounds beside it. It stops when its object is switched off.</summary>
public sealed class AudioSource : Component
{
    private readonly List<(Voice Voice, float Volume)> single = [];
    private Voice? voice;

    public SoundClip? Clip { get; set; }

    /// <summary>From 0 to 1; more is held at 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>1 sounds as recorded, 2 an octave higher.</summary>
    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }

    /// <summary>Its sounds run on without being heard.</summary>
    public bool Mute { get; set; }

    /// <summary>Starts its clip by itself when it is switched on.</summary>
    public bool PlaysAtStart { get; set; }

    /// <summary>The clip of its own is playing, or waits for its delayed start.</summary>
    public bool IsPlaying => voice is { IsPlaying: true };

    /// <summary>Starts the clip, from its beginning if it already plays.</summary>
    public void Play(float delay = 0)
    {
        voice?.Stop();
        voice = IsOn ? Audio.Play(Clip, delay: delay) : null;
        Tune();
    }

    /// <summary>Plays a clip once, over everything else that this source plays.</summary>
    public Voice? PlayOnce(SoundClip? clip, float volume = 1)
    {
        if (!IsOn || Audio.Play(clip) is not { } once) return null;
        single.Add((once, Numbers.Clamp01(volume)));
        Tune();
        return once;
    }

    /// <summary>Ends everything that it plays.</summary>
    public void Stop()
    {
        voice?.Stop();
        voice = null;
        foreach (var (once, _) in single) once.Stop();
        single.Clear();
    }

    protected internal override void OnEnabled()
    {
        if (PlaysAtStart) Play();
    }

    protected internal override void OnDisabled() => Stop();

    protected internal override void OnAfterFrame()
    {
        if (voice is null && single.Count == 0) return;
        single.RemoveAll(static once => !once.Voice.IsPlaying);
        Tune();
    }

    private void Tune()
    {
        if (voice is not null) Tune(voice, 1);
        foreach (var (once, volume) in single) Tune(once, volume);
    }

    private void Tune(Voice target, float volume)
    {
        target.Volume = Numbers.Clamp01(Volume) * volume;
        target.Pitch = Pitch;
        target.Mute = Mute;
        if (target == voice) target.Loop = Loop;
    }
}
