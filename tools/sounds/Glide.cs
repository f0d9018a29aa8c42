namespace Velvet.Tools.Sounds;

/// <summary>Sounds without an instrument: a round tone, a breath of air or a handful of crumbs that slide from one pitch to another.</summary>
internal static class Glide
{
    /// <summary>A drop: a sine that slides and dies away.</summary>
    public static float[] Tone(double from, double to, double length)
    {
        var samples = new float[(int)(length * Programs.Rate)];
        var phase = 0.0;
        for (var i = 0; i < samples.Length; i++)
        {
            var at = (double)i / samples.Length;
            phase += 2 * Math.PI * Slide(from, to, at) / Programs.Rate;
            samples[i] = (float)((Math.Sin(phase) + 0.15 * Math.Sin(2 * phase)) * Math.Min(1, at * 12) * Math.Pow(1 - at, 2) * 0.5);
        }
        return samples;
    }

    /// <summary>A swish: noise through a narrow window that slides, swelling and fading.</summary>
    public static float[] Air(double from, double to, double length)
    {
        const double narrowness = 0.5;
        var samples = new float[(int)(length * Programs.Rate)];
        var noise = new Random(1);
        // One window alone lets hiss through; a second behind it leaves a soft breath.
        double low = 0, band = 0, low2 = 0, band2 = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var at = (double)i / samples.Length;
            var cut = 2 * Math.Sin(Math.PI * Slide(from, to, at) / Programs.Rate);
            low += cut * band;
            band += cut * (noise.NextDouble() * 2 - 1 - low - narrowness * band);
            low2 += cut * band2;
            band2 += cut * (band - low2 - narrowness * band2);
            samples[i] = (float)(band2 * Math.Pow(Math.Sin(Math.PI * Math.Sqrt(at)), 2) * 0.4);
        }
        return samples;
    }

    /// <summary>A crunch: many tiny knocks, each a little off the pitch, that grow rarer and fainter.</summary>
    public static float[] Crumbs(double from, double to, double length)
    {
        const double shortest = 0.002, densest = 0.003, rarest = 0.02;
        var samples = new float[(int)(length * Programs.Rate)];
        var chance = new Random(1);
        for (var start = 0.0; start < length; start += (densest + (rarest - densest) * start / length) * (0.5 + chance.NextDouble()))
        {
            var at = start / length;
            var step = 2 * Math.PI * Slide(from, to, at) * Math.Pow(2, chance.NextDouble() - 0.5) / Programs.Rate;
            var decay = 1 / ((shortest + 0.005 * chance.NextDouble()) * Programs.Rate);
            var volume = 0.5 * (1 - at) * (0.2 + 0.8 * chance.NextDouble());
            var first = (int)(start * Programs.Rate);
            for (var i = first; i < samples.Length && (i - first) * decay < 7; i++)
                samples[i] += (float)(volume * Math.Sin(step * (i - first)) * Math.Exp(-decay * (i - first)));
        }
        return samples;
    }

    private static double Slide(double from, double to, double at) => from * Math.Pow(to / from, at);
}
