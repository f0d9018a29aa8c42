namespace Velvet.Tools.Sounds;

/// <summary>A player's hand: it leans on the beat, swells through a phrase, and is never quite exact.</summary>
internal sealed class Hand(double beat, double swing, int beatsInBar, int seed)
{
    private const double Unsteadiness = 0.007;
    private const double Strum = 0.014;
    private const double Ring = 0.6;

    /// <summary>The loop is cut a moment before the first beat, where least can be heard.</summary>
    private const double Breath = 0.03;

    private const int BarsInPhrase = 4;

    private readonly Random random = new(seed);

    /// <summary>Plays a word that is timed in beats; the fingers of a chord follow each other.</summary>
    public Note Play(Word word, int key, int finger, Instrument instrument, int force)
    {
        var start = Breath + Swung(word.Start) * beat + finger * Strum + random.NextDouble() * Unsteadiness - instrument.Late;
        var length = (Swung(word.Start + word.Length) - Swung(word.Start)) * beat * 0.96 + instrument.Late;
        return new Note(start, instrument.Hold(length, Ring), key, 80 + force + 16 * word.Stress + Accent(word.Start) + Swell(word.Start) + random.Next(-5, 6));
    }

    /// <summary>The second half of each beat comes late by the swing.</summary>
    private double Swung(double time)
    {
        var (whole, part) = (Math.Floor(time), time - Math.Floor(time));
        return whole + (part < 0.5 ? part * (1 + 2 * swing) : 1 - (1 - part) * (1 - 2 * swing));
    }

    private int Accent(double time) => time % beatsInBar == 0 ? 7 : time % 1 == 0 ? 0 : -8;

    private int Swell(double time) => (int)(6 * Math.Sin(Math.PI * (time / beatsInBar % BarsInPhrase) / BarsInPhrase));
}
