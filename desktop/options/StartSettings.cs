namespace Velvet.Desktop.Options;

/// <summary>What the player or a test asked for on the command line.</summary>
internal sealed class StartSettings
{
    public string? Scene { get; set; }
    public string? Page { get; set; }
    public string? Core { get; set; }
    public int? Level { get; set; }
    public int? Seed { get; set; }
    public DateTime? Clock { get; set; }
    public double ClockSpeed { get; set; } = 1;
    public float Speed { get; set; } = 1;
    public GameLanguage? Language { get; set; }
    public string? Remote { get; set; }
    public string? Data { get; set; }
    public string? Input { get; set; }
    public bool ByItself { get; set; }
    public bool IsClumsy { get; set; }
    public bool IsDeveloper { get; set; }
    public bool WatchTexts { get; set; }
    public string? Record { get; set; }
    public string? Shots { get; set; }
    public string? Film { get; set; }
    public double[] ShotTimes { get; set; } = [];
    public double? QuitAfter { get; set; }
    public (int Width, int Height)? Window { get; set; }
    public bool NoSound { get; set; }
    public bool Bench { get; set; }
    public string BenchedText { get; set; } = "";
    public string? TimeStart { get; set; }
    public bool Help { get; set; }

    /// <summary>A player sits before the window; otherwise a tool waits for the result of the run.</summary>
    public bool IsForPlayer => this is { Input: null, ByItself: false, Shots: null, QuitAfter: null, TimeStart: null };

    /// <summary>
    /// Somebody goes on with his own game. A single scene, a measure and a game that plays by itself would only harm it,
    /// and so would a recording, which has a clock of its own.
    /// </summary>
    public bool IsOwnGame => this is
    {
        Scene: null, Page: null, Core: null, Level: null, Input: null, Record: null, ByItself: false, Bench: false, TimeStart: null,
    };

    /// <summary>Settles what would differ from run to run, so that the same input ends the same.</summary>
    public void BeAlike()
    {
        Seed ??= 0;
        Clock ??= DateTime.Today.AddHours(12);
    }
}
