namespace Velvet.Tools.Sounds;

/// <summary>
/// A voice of the sound font, with the measured loudness of one note in decibels.
/// Struck ones ring out by themselves; drums sound at one key. Some are heard late, so many seconds after their key.
/// </summary>
public sealed record Instrument(int Program, double Loudness, int Bank = 0, bool Struck = false, int? Key = null, double Late = 0)
{
    private const int Drums = 128;
    private const int BrushKit = 40;
    private const int OrchestraKit = 48;
    private const double Faintest = -34;

    private static readonly Dictionary<string, Instrument> All = new()
    {
        ["piano"] = new(0, -25.5, Struck: true),
        ["celesta"] = new(8, -23, Struck: true),
        ["glockenspiel"] = new(9, -22.5, Struck: true),
        ["music_box"] = new(10, -22, Struck: true),
        ["vibraphone"] = new(11, -28, Struck: true),
        ["marimba"] = new(12, -22.5, Struck: true),
        ["xylophone"] = new(13, -33, Struck: true),
        ["chimes"] = new(14, -21.5, Struck: true),
        ["kalimba"] = new(108, -28, Struck: true),
        ["steel_drum"] = new(114, -24.5, Struck: true),
        ["timpani"] = new(47, -27, Struck: true),
        ["woodblock"] = new(115, -33.5, Struck: true),
        ["pizzicato"] = new(45, -22.5, Struck: true),
        ["harp"] = new(46, -26, Struck: true),
        ["nylon_guitar"] = new(24, -25),
        ["ukulele"] = new(24, -25, Bank: 8),
        ["steel_guitar"] = new(25, -23),
        ["banjo"] = new(105, -26),
        ["accordion"] = new(21, -25),
        ["acoustic_bass"] = new(32, -22),
        ["strings"] = new(48, -22.5, Late: 0.03),
        ["slow_strings"] = new(49, -20, Late: 0.12),
        ["violin"] = new(40, -21, Late: 0.04),
        ["cello"] = new(42, -24, Late: 0.14),
        ["tremolo_strings"] = new(44, -22, Late: 0.05),
        ["trumpet"] = new(56, -24),
        ["muted_trumpet"] = new(59, -22.5),
        ["trombone"] = new(57, -23.5, Late: 0.04),
        ["horns"] = new(60, -21.5),
        ["tuba"] = new(58, -20, Late: 0.04),
        ["oboe"] = new(68, -20.5),
        ["bassoon"] = new(70, -22.5),
        ["clarinet"] = new(71, -17.5),
        ["piccolo"] = new(72, -20),
        ["flute"] = new(73, -20.5),
        ["recorder"] = new(74, -22),
        ["ocarina"] = new(79, -20.5),
        ["choir"] = new(52, -22.5, Late: 0.03),
        ["voice"] = new(53, -22.5),
        ["kick"] = new(BrushKit, -26, Drums, Key: 36),
        ["low_drum"] = new(OrchestraKit, -25, Drums, Key: 36),
        ["brush_tap"] = new(BrushKit, -34, Drums, Key: 38),
        ["side_stick"] = new(0, -30, Drums, Key: 37),
        ["snare"] = new(OrchestraKit, -28.5, Drums, Key: 38),
        ["cymbal"] = new(0, -25, Drums, Key: 49),
        ["high_bongo"] = new(0, -30, Drums, Key: 60),
        ["low_bongo"] = new(0, -29, Drums, Key: 61),
        ["conga"] = new(0, -27.5, Drums, Key: 63),
        ["cabasa"] = new(0, -26, Drums, Key: 69),
        ["castanets"] = new(0, Faintest, Drums, Key: 85),
        ["sleigh_bells"] = new(0, -23, Drums, Key: 83),
        ["clap"] = new(0, -25.5, Drums, Key: 39),
        ["tambourine"] = new(0, -24.5, Drums, Key: 54),
        ["shaker"] = new(0, -28, Drums, Key: 82),
        ["triangle"] = new(0, -25.5, Drums, Key: 81),
        ["wind_chimes"] = new(0, -21, Drums, Key: 84),
    };

    /// <summary>The factor that makes it as loud as the faintest instrument, so that equal volumes sound equal.</summary>
    public double Balance => Math.Pow(10, (Faintest - Loudness) / 20);

    /// <summary>The instrument that recipes and scores call by this name.</summary>
    public static Instrument Named(string name) =>
        All.TryGetValue(name, out var found) ? found : throw new FormatException($"no instrument is called '{name}'");

    /// <summary>How long a note is held: what is struck rings on for a while after a short written time.</summary>
    public double Hold(double written, double ring) => Struck ? Math.Max(written, ring) : written;
}
