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

    private readonly DynamicSoundEffectInstance output;
    private readonly string file;
    private readonly float[] decoded;
    private readonly byte[] samples;
    private VorbisReader reader;

    /// <summary>The next round of a loop, while it is being opened.</summary>
    private Task<VorbisReader>? again;

    private StreamSpeaker(string file, VorbisReader reader, DynamicSoundEffectInstance output) : base(output)
    {
        this.file = file;
        this.reader = reader;
        this.output = output;
        decoded = new float[reader.SampleRate / 10 * reader.Channels];
        samples = new byte[decoded.Length * 2];
    }

    /// <summary>None while the file is being opened, which takes longer than a frame may.</summary>
    public static new StreamSpeaker? For(Voice voice)
    {
        voice.Opening ??= Open(voice.Clip.File, voice.Position);
        if (!voice.Opening.IsCompleted) return null;
        var reader = voice.Opening.GetAwaiter().GetResult();
        // A voice that is heard again later needs a new one: reading from one that was given back never ends.
        voice.Opening = null;
        return new(voice.Clip.File, reader, new(reader.SampleRate, (AudioChannels)reader.Channels));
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

    /// <summary>Begins at a time by decoding up to it: where the decoder is told to seek, it may search for ever.</summary>
    private static Task<VorbisReader> Open(string file, float position) => Task.Run(() =>
    {
        var reader = new VorbisReader(file);
        var skipped = new float[reader.SampleRate / 10 * reader.Channels];
        for (var left = (long)(position * reader.SampleRate) * reader.Channels; left > 0;)
        {
            var count = reader.ReadSamples(skipped, 0, (int)Math.Min(left, skipped.Length));
            if (count == 0) break;
            left -= count;
        }
        return reader;
    });

    private void Feed(bool loop)
    {
        var count = reader.ReadSamples(decoded, 0, decoded.Length);
        if (count == 0 && loop)
        {
            again ??= Open(file, 0);
            if (!again.IsCompleted) return;
            reader.Dispose();
            reader = again.GetAwaiter().GetResult();
            again = null;
            count = reader.ReadSamples(decoded, 0, decoded.Length);
        }
        if (count == 0) return;
        Samples.ToBytes(decoded.AsSpan(0, count), samples);
        output.SubmitBuffer(samples, 0, count * 2);
    }
}
