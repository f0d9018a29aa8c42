namespace Velvet.Tools.Sounds;

/// <summary>How loud samples seem to the ear: their power after the two filters of ITU-R BS.1770, in decibels.</summary>
public static class Loudness
{
    /// <summary>The ear adds up about this long a stretch, so a short click needs more power than a long note.</summary>
    private const double Stretch = 0.2;

    /// <summary>Seconds of a block, of which four begin in its time.</summary>
    private const double Block = 0.4;

    /// <summary>Blocks below this are silence, and so far below the rest they are pauses.</summary>
    private const double Silence = -70, Pause = 10;

    /// <summary>The loudest stretch of an effect.</summary>
    public static double Peak(float[] samples, int channels) => Loudest(Power(samples, channels), Stretch);

    /// <summary>How loud minutes of playing are, without their pauses, and the loudest three seconds.</summary>
    public static (double Whole, double Loudest) Heard(float[] samples, int channels)
    {
        var power = Power(samples, channels);
        var width = (int)(Block * Programs.Rate);
        var blocks = new List<double>();
        for (var at = 0; at + width <= power.Length; at += width / 4) blocks.Add(Mean(power.AsSpan(at, width)));
        blocks.RemoveAll(static block => Decibels(block) < Silence);
        var pause = Decibels(Mean([.. blocks])) - Pause;
        blocks.RemoveAll(block => Decibels(block) < pause);
        return (Decibels(Mean([.. blocks])), Loudest(power, 3));
    }

    /// <summary>The loudness of a whole piece of music.</summary>
    public static double Mean(float[] samples, int channels) => Decibels(Mean(Power(samples, channels)));

    /// <summary>The factor that raises a level by this many decibels.</summary>
    public static float Gain(double decibels) => (float)Math.Pow(10, decibels / 20);

    private static double Mean(ReadOnlySpan<double> power)
    {
        double sum = 0;
        foreach (var part in power) sum += part;
        return sum / Math.Max(1, power.Length);
    }

    private static double Loudest(double[] power, double seconds)
    {
        var width = (int)(seconds * Programs.Rate);
        double sum = 0, loudest = 0;
        for (var i = 0; i < power.Length; i++)
        {
            sum += power[i] - (i < width ? 0 : power[i - width]);
            loudest = Math.Max(loudest, sum);
        }
        return Decibels(loudest / width);
    }

    private static double Decibels(double power) => -0.691 + 10 * Math.Log10(Math.Max(power, 1e-12));

    private static double[] Power(float[] samples, int channels)
    {
        var power = new double[samples.Length / channels];
        for (var channel = 0; channel < channels; channel++)
        {
            var (head, rumble) = (Filter.Head(), Filter.Rumble());
            for (var i = 0; i < power.Length; i++)
            {
                var heard = rumble.Next(head.Next(samples[i * channels + channel]));
                power[i] += heard * heard;
            }
        }
        return power;
    }

    private struct Filter(double b0, double b1, double b2, double a1, double a2)
    {
        private double x1, x2, y1, y2;

        /// <summary>The head in front of the ears lifts high tones.</summary>
        public static Filter Head()
        {
            const double sharpness = 0.7071752369554196;
            var k = Math.Tan(Math.PI * 1681.974450955533 / Programs.Rate);
            var high = Math.Pow(10, 3.999843853973347 / 20);
            var band = Math.Pow(high, 0.4996667741545416);
            var a0 = 1 + k / sharpness + k * k;
            return new(
                (high + band * k / sharpness + k * k) / a0,
                2 * (k * k - high) / a0,
                (high - band * k / sharpness + k * k) / a0,
                2 * (k * k - 1) / a0,
                (1 - k / sharpness + k * k) / a0);
        }

        /// <summary>Ears are nearly deaf to what lies below the lowest notes.</summary>
        public static Filter Rumble()
        {
            const double sharpness = 0.5003270373238773;
            var k = Math.Tan(Math.PI * 38.13547087602444 / Programs.Rate);
            var a0 = 1 + k / sharpness + k * k;
            return new(1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / sharpness + k * k) / a0);
        }

        public double Next(double x)
        {
            var y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x, y1, y);
            return y;
        }
    }
}
