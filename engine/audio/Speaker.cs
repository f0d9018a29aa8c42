using Microsoft.Xna.Framework.Audio;

namespace VelvetEngine;

/// <summary>A voice on the sound card.</summary>
internal class Speaker(SoundEffectInstance output) : IDisposable
{
    /// <summary>Longer clips are decoded while they play.</summary>
    private const float LongestInMemory = 12;

    private bool hasBegun;

    /// <summary>None while the sound is still being decoded, or when it cannot be.</summary>
    public static Speaker? For(Voice voice)
    {
        try
        {
            if (voice.Clip.Length > LongestInMemory) return StreamSpeaker.For(voice);
            if (Samples.Of(voice.Clip) is not { IsCompletedSuccessfully: true, Result: { } sound }) return null;
            var output = sound.CreateInstance();
            output.IsLooped = voice.Loop;
            return new(output);
        }
        catch (InstancePlayLimitException)
        {
            // The card has no free channel; the voice is tried again in the next step.
            return null;
        }
    }

    public virtual void Update(Voice voice, bool paused)
    {
        output.Volume = voice.HeardVolume;
        output.Pitch = Math.Clamp(MathF.Log2(MathF.Max(voice.Pitch, 0.5f)), -1, 1);
        if (paused) output.Pause();
        else if (output.State == SoundState.Paused) output.Resume();
        else if (output.State == SoundState.Stopped) Begin();
    }

    public virtual void Dispose()
    {
        output.Stop();
        output.Dispose();
    }

    /// <summary>Streams that ran dry begin again; a short sound that has ended only waits for its voice to end too.</summary>
    private void Begin()
    {
        if (hasBegun && output is not DynamicSoundEffectInstance) return;
        hasBegun = true;
        output.Play();
    }
}
