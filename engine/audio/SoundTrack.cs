using System.IO;
using System.Runtime.InteropServices;
using NVorbis;

namespace VelvetEngine;

/// <summary>
/// Keeps the effects of a film as they follow from the world's steps, however slowly these come and whether or not anything can be heard.
/// Music is left out: it belongs to the whole film. The file holds nothing but stereo samples from -1 to 1.
/// </summary>
public sealed class SoundTrack(string file) : IDisposable
{
    private const int Rate = 44_100;

    private readonly FileStream output = File.Create(file);
    private readonly float[] heard = new float[2 * (int)MathF.Round(Rate * Clock.StepLength)];
    private readonly Dictionary<SoundClip, Samples> clips = [];

    /// <summary>Adds what the latest step has brought.</summary>
    public void AddStep()
    {
        Array.Clear(heard);
        foreach (var voice in Audio.Voices)
            if (voice is { IsMusic: false, Position: > 0, HeardVolume: > 0 }) Mix(voice);
        output.Write(MemoryMarshal.AsBytes(heard.AsSpan()));
    }

    public void Dispose() => output.Dispose();

    private void Mix(Voice voice)
    {
        if (!clips.TryGetValue(voice.Clip, out var clip)) clips[voice.Clip] = clip = Samples.Read(voice.Clip.File);
        var start = (voice.Position - Clock.StepLength * voice.Pitch) * clip.Rate;
        var stride = voice.Pitch * clip.Rate / Rate;
        for (var i = 0; i < heard.Length; i++) heard[i] += clip.At(start + i / 2 * stride, i % 2) * voice.HeardVolume;
    }

    private sealed record Samples(float[] All, int Channels, int Rate)
    {
        public static Samples Read(string file)
        {
            using var reader = new VorbisReader(file);
            var all = new float[reader.TotalSamples * reader.Channels];
            return new(all[..reader.ReadSamples(all, 0, all.Length)], reader.Channels, reader.SampleRate);
        }

        /// <summary>The sample at a place between two others: a mix of both.</summary>
        public float At(float place, int channel)
        {
            var before = (int)MathF.Floor(place);
            return float.Lerp(Of(before, channel), Of(before + 1, channel), place - before);
        }

        private float Of(int index, int channel) => All.ElementAtOrDefault(index * Channels + Math.Min(channel, Channels - 1));
    }
}
