using System.Threading.Tasks;
using NVorbis;

namespace VelvetEngine;

/// <summary>One sound that runs. It keeps time with the world's steps, also where nothing can be heard.</summary>
public sealed class Voice : IWaitable
{
    private float delay;
    private float position;

    internal Voice(SoundClip clip, float delay, float position)
    {
        Clip = clip;
        (this.delay, this.position) = (delay, position);
    }

    public SoundClip Clip { get; }

    /// <summary>From 0 to 1; more is held at 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>1 sounds as recorded, 2 an octave higher.</summary>
    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }

    /// <summary>Runs on without being heard.</summary>
    public bool Mute { get; set; }

    /// <summary>Obeys the player's music switch instead of the one for effects.</summary>
    public bool IsMusic { get; init; }

    public bool IsPlaying { get; private set; } = true;
    public bool IsDone => !IsPlaying;

    /// <summary>Seconds into the clip.</summary>
    public float Position => position;

    /// <summary>Where it is heard; none until it sounds, and always without a sound card.</summary>
    internal Speaker? Speaker { get; set; }

    /// <summary>The decoder of a long clip while it is being set up.</summary>
    internal Task<VorbisReader>? Opening { get; set; }

    internal bool HasBegun => delay <= 0;
    internal float HeardVolume => Mute || Audio.IsPaused || !Audio.IsOn(IsMusic) ? 0 : Numbers.Clamp01(Volume);

    public void Stop() => IsPlaying = false;

    internal void Step()
    {
        delay -= Clock.StepLength;
        if (delay > 0) return;
        position += Clock.StepLength * Pitch;
        if (position < Clip.Length) return;
        if (Loop && Clip.Length > 0) position %= Clip.Length;
        else IsPlaying = false;
    }
}
