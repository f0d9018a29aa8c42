/*
 * Turns the arguments of the program into StartSettings by means of one table of options. Read
 * goes through the options stored in a recording first, if one is named, and then through the
 * given arguments, both with Take. Take finds each name in the table and lets the entry parse its
 * value and store it. The small parsers at the end throw a FormatException without a message, and
 * Take replaces it with one that names the option and what it accepts. The printed help comes from
 * the same table.
 */
using System.Globalization;
using System.IO;
using Velvet.Desktop.Running;

namespace Velvet.Desktop.Options;

/// <summary>All options of the program.</summary>
internal static class CommandLine
{
    /// <summary>
    /// Used by the table and by Read, which looks for this option before all others.
    /// </summary>
    private const string InputOption = "--input";
    private const int ShotsPerSecond = 30;

    /// <summary>Pixels that every graphics driver can draw into.</summary>
    private const int LargestWindow = 8192;

    /// <summary>
    /// Has to stand above Options: static fields are set in the order of the text, and the help of
    /// --core joins these names while the table is built.
    /// </summary>
    private static readonly string[] Boards = [.. PlayableBoard.All.Select(static board => board.Name)];

    /// <summary>
    /// An entry with an empty value name is a switch and is handed an empty text. Entries simply
    /// write to the settings, so an option given twice keeps the later value. Some do more than
    /// their own part: --clumsy also turns on ByItself, --bench-only also turns on Bench, and
    /// --blind sets a static value of Texture instead of a setting. Shot times are sorted, so
    /// "4,0.5" is kept as 0.5 and 4.
    /// </summary>
    public static readonly Option[] Options =
    [
        new("--scene", "NAME", "start at a scene, for example gallery", (s, v) => s.Scene = v),
        new("--page", "NAME", "start at a page of the gallery, for example buttons", (s, v) => s.Page = v.ToLowerInvariant()),
        new("--core", "NAME", $"start at a board: {string.Join(", ", Boards)}", (s, v) => s.Core = OneOf(v, Boards)),
        new(
            "--level",
            "N",
            "the level of that board, or of the level editor, from 1 on",
            (s, v) => s.Level = Whole(v) is > 0 and var level ? level : throw new FormatException()),
        new("--seed", "N", "the seed of all chance, a whole number", (s, v) => s.Seed = Whole(v)),
        new("--clock", "TIME", "local time at the start, such as 2026-12-24T10:00", (s, v) => s.Clock = Time(v)),
        new("--clock-speed", "N", "how fast that clock runs; 1 is usual", (s, v) => s.ClockSpeed = Number(v)),
        new("--speed", "N", "how fast the game runs; 1 is usual", (s, v) => s.Speed = (float)Number(v)),
        new(
            "--language",
            "CODE",
            $"the language of the game: {string.Join(", ", GameLanguage.All.Select(static language => language.Code))}",
            (s, v) => s.Language = GameLanguage.All.FirstOrDefault(l => l.Code == v) ?? throw new FormatException()),
        new("--remote", "NAME", "the maker's values: default, or demo with adverts from the first level on", (s, v) => s.Remote = OneOf(v, "default", "demo")),
        new(
            "--data",
            "DIR",
            "the folder of a saved game; without it, only who plays by hand from the start goes on with his own, and all else begins anew",
            (s, v) => s.Data = File.Exists(v) ? throw new FormatException() : Path.GetFullPath(v)),
        new(InputOption, "FILE", "pointer and keys from a recording, or from all of a folder, instead of the player's", (s, v) => s.Input = v),
        new("--by-itself", "", "let the game play itself until no lives are left", (s, _) => s.ByItself = true),
        new("--clumsy", "", "the same, with touches beside things and in a hurry", (s, _) => s.ByItself = s.IsClumsy = true),
        new("--blind", "", "leave pictures out, which makes it twice as fast for players that play by themselves", (_, _) => Texture.AreBlank = true),
        new("--developer", "", "with the tools of those who make the game: robot, replay, frame rate, cheats", (s, _) => s.IsDeveloper = true),
        new("--watch-texts", "", "name every text that cannot be read in one of the languages", (s, _) => s.WatchTexts = true),
        new("--record", "FILE", "write down pointer and keys", (s, v) => s.Record = v),
        new("--shots", "DIR", "keep pictures of the window", (s, v) => s.Shots = v),
        new("--at", "SECONDS", "when to take them, such as 0.5,2,4; 2..3 takes thirty", (s, v) => s.ShotTimes = [.. v.Split(',').SelectMany(Moments).Order()]),
        new("--film", "DIR", "keep pictures and sound of what a recording films", (s, v) => s.Film = v),
        new("--quit-after", "SECONDS", "close the window by itself", (s, v) => s.QuitAfter = Number(v)),
        new("--window", "WxH", "size of the window in pixels", (s, v) => s.Window = Size(v)),
        new("--no-sound", "", "stay silent", (s, _) => s.NoSound = true),
        new("--bench", "", "measure the program and print a table", (s, _) => s.Bench = true),
        new("--bench-only", "TEXT", "measure only what has this text in its name", (s, v) => (s.Bench, s.BenchedText) = (true, v)),
        new("--time-start", "SCENE", "print the seconds up to the first picture of a scene, then close", (s, v) => s.TimeStart = v),
        new("--help", "", "print this list", (s, _) => s.Help = true),
    ];

    /// <summary>The list of options as it is printed, and the keys that nothing in the game tells of.</summary>
    public static string Help => string.Join(
        '\n', [.. Options.Select(o => $"  {o.Name + " " + o.Value,-24}{o.Help}").Prepend("Options:"), "Keys:", $"  {"F11",-24}cover the screen, and back"]);

    /// <summary>
    /// Reads the arguments; fails with a message for the player.
    /// A recording names the options that it was made with, and those given here come on top.
    /// </summary>
    public static StartSettings Read(string[] arguments)
    {
        var settings = new StartSettings();
        // IndexOf gives -1 for a missing option, so 0 means that there is none, and any other
        // number is the place of its value.
        var input = Array.IndexOf(arguments, InputOption) + 1;
        // If --input is the last argument there is no value to read here, and the Take that
        // follows reports it.
        if (input > 0 && input < arguments.Length) Take(settings, Recorder.OptionsOf(arguments[input]));
        // Comes second so that the given arguments win: with --seed 5 in the recording and --seed
        // 7 given, the seed is 7.
        Take(settings, arguments);
        return settings;
    }

    private static void Take(StartSettings settings, ReadOnlySpan<string> arguments)
    {
        for (var i = 0; i < arguments.Length; i++)
        {
            var name = arguments[i];
            // Names must match exactly, upper and lower case included. A value without an option
            // before it ends up here as well and is refused as unknown.
            var option = Array.Find(Options, o => o.Name == name) ?? throw new FormatException($"There is no option \"{name}\"; --help lists all.");
            // A value is missing if the arguments end, if the next one is empty or if it starts
            // with two dashes. One dash is allowed, so "--seed -5" works.
            if (option.HasValue && (i + 1 == arguments.Length || arguments[i + 1] is "" or ['-', '-', ..]))
                throw new FormatException($"{name} needs a value, {option.Value}: {option.Help}.");
            try
            {
                // Steps over the value, so that the loop goes on with the next option. In the
                // catch below, arguments[i] is therefore the value that failed, while name still
                // holds the option.
                option.Take(settings, option.HasValue ? arguments[++i] : "");
            }
            catch (FormatException)
            {
                throw new FormatException($"{name} does not understand \"{arguments[i]}\"; it takes {option.Value}: {option.Help}.");
            }
        }
    }

    /// <summary>
    /// Takes a sign and spaces around the number, but refuses fractions and whatever does not fit
    /// into an int. The invariant culture makes it read alike on every computer.
    /// </summary>
    private static int Whole(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException();

    /// <summary>A number above 0, neither so small that nothing would ever happen nor so large that no clock could follow.</summary>
    private static double Number(string text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var value) && value is >= 0.001 and <= 1_000_000 ? value : throw new FormatException();

    /// <summary>One moment, or all between two in steps of 1/30 s, in which motion can be followed.</summary>
    private static IEnumerable<double> Moments(string text)
    {
        // Text that does not split into exactly two parts is read as a single number, so "1..2..3"
        // fails there.
        if (text.Split("..") is not [var first, var last]) return [Number(text)];
        // Both ends go through Number, so a span cannot start at 0; 0.001 is the lowest start.
        var (start, end) = (Number(first), Number(last));
        // Equal ends are allowed and give one moment.
        if (end < start) throw new FormatException();
        // The 1 added counts the start itself: "2..3" gives the numbers 0 to 30, so both 2 and 3
        // are among the moments. A part of a step is dropped: "0.5..0.55" holds 1.5 steps and
        // gives 0.5 and about 0.533. Each moment is reckoned from the start, so rounding errors do
        // not add up.
        return Enumerable.Range(0, (int)((end - start) * ShotsPerSecond) + 1).Select(number => start + (double)number / ShotsPerSecond);
    }

    /// <summary>A moment of the years in which the game can reckon with days before and after it, too.</summary>
    private static DateTime Time(string text) =>
        DateTime.Parse(text, CultureInfo.InvariantCulture) is { Year: >= 1970 and < 3000 } time ? time : throw new FormatException();

    /// <summary>
    /// Compares exactly, so "Demo" is refused where "demo" is allowed.
    /// </summary>
    private static string OneOf(string text, params string[] names) => names.Contains(text) ? text : throw new FormatException();

    /// <summary>
    /// Needs exactly two parts around a small x, each from 1 to LargestWindow: "1280x720" gives
    /// (1280, 720), while "1280", "0x720" and "1x2x3" are refused.
    /// </summary>
    private static (int, int) Size(string text) =>
        text.Split('x') is [var width, var height] && Whole(width) is > 0 and <= LargestWindow and var w
            && Whole(height) is > 0 and <= LargestWindow and var h
            ? (w, h)
            : throw new FormatException();
}
