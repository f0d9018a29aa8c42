using System;
using System.Threading.Tasks;
using Microsoft.Xna.Framework.Audio;
using NVorbis;

namespace VelvetEngine;

/// <summary>Plays a long clip while it is being decoded, a little ahead of what is heard.</summary>
internal sealed class StreamSpeaker : Speaker
{
    /// <summary>Tenths of a second that lie ready, so that a stall of the program does not tear the music.</summary>
    private const int Ahead = 12;

    private const int MostPerStep = 2;

    /// <summary>Seconds before the end of a file in which the reader cannot begin.</summary>
    private const double Unreachable = 0.1;

    private readonly DynamicSoundEffectInstance output;
    private readonly VorbisReader reader;
    private readonly float[] decoded;
    private readonly byte[] samples;

    private StreamSpeaker(VorbisReader reader, DynamicSoundEffectInstance output) : base(output)
    {
        this.reader = reader;
        this.output = output;
        decoded = new float[reader.SampleRate / 10 * reader.Channels];
        samples = new byte[decoded.Length * 2];
    }

    /// <summary>None while the file is being opened, which takes longer than a frame may.</summary>
    public static new StreamSpeaker? For(Voice voice)
    {
        voice.Opening ??= Task.Run(() => Open(voice.Clip.File, voice.Position));
        if (!voice.Opening.IsCompleted) return null;
        var reader = voice.Opening.GetAwaiter().GetResult();
        // A voice that is heard again later needs a new one: reading from one that was given back never ends.
        voice.Opening = null;
        return new(reader, new(reader.SampleRate, (AudioChannels)reader.Channels));
    }

    private static VorbisReader Open(string file, float position)
    {
        var reader = new VorbisReader(file);
        var last = Math.Max(reader.TotalTime.TotalSeconds - Unreachable, 0);
        reader.TimePosition = TimeSpan.FromSeconds(Math.Clamp(position, 0, last));
        return reader;
    }

    public override void Update(Voice voice, bool paused)
    {
        for (var i = 0; i < MostPerStep && output.PendingBufferCount < Ahead; i++) Feed(voice.Loop);
        base.Update(voice, paused);
    }

    public override void Dispose()
    {
        base.Dispose();
        reader.Dispose();
    }

    private void Feed(bool loop)
    {
        var count = reader.ReadSamples(decoded, 0, decoded.Length);
        if (count == 0 && loop)
        {
            reader.SamplePosition = 0;
            count = reader.ReadSamples(decoded, 0, decoded.Length);
        }
        if (count == 0) return;
        Samples.ToBytes(decoded.AsSpan(0, count), samples);
        output.SubmitBuffer(samples, 0, count * 2);
    }
}
