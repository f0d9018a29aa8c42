using System.Diagnostics;
using System.Globalization;
using System.IO;

namespace Velvet.Tools.Evening;

/// <summary>One player, with a chance of her own, who comes back every day. Each visit is the real game in its window, which plays itself.</summary>
internal sealed class EveningPlayer(int seed)
{
    private const double Speed = 60;

    /// <summary>When she plays, and for how many minutes, unless her lives end before.</summary>
    private static readonly (TimeOnly At, int Minutes)[] Visits = [(new(12, 30), 10), (new(20, 0), 60)];

    private static readonly DateTime FirstDay = new(2027, 3, 1);

    private readonly string folder = Directory.CreateDirectory(Path.Combine(Repository.Root, ".build/evenings", $"{seed}")).FullName;

    private string Record => Path.Combine(folder, "dataplayerdata.txt");

    /// <summary>What went wrong, with what plays it again.</summary>
    public List<string> Faults { get; } = [];

    public IEnumerable<PlayedDay> Play(int days)
    {
        Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        for (var day = 1; day <= days && Faults.Count == 0; day++)
        {
            var before = Read();
            var (megabytes, minutes) = (0L, 0.0);
            var events = new List<string>();
            foreach (var (at, planned) in Visits)
            {
                var (clock, coins) = (FirstDay.AddDays(day - 1) + at.ToTimeSpan(), Read().cointCount);
                megabytes = Visit(clock, planned + (seed * 7 + day * 3) % 10);
                var told = Events().ToArray();
                var (earned, spent) = (Coins(told, "_in"), Coins(told, "_out"));
                if (Read().cointCount is var left && left != coins + earned - spent)
                    Faults.Add($"Chance {seed}, day {day}: {coins} coins, {earned} earned and {spent} spent make {left}");
                minutes += (DateTimeUtility.Get(Read().localLastActiveTime) - clock).TotalMinutes;
                events.AddRange(told);
            }
            yield return new(seed, day, before, Read(), minutes, Tries(events), Coins(events, "_in"), Coins(events, "_out"), megabytes);
        }
    }

    /// <summary>Plays until she leaves; answers the most memory that the game took.</summary>
    private long Visit(DateTime clock, int minutes)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "events*", SearchOption.AllDirectories)) File.Delete(file);
        if (File.Exists(Record)) File.Copy(Record, Path.Combine(folder, "before.txt"), overwrite: true);
        string[] options =
        [
            "--by-itself", "--no-sound", "--window", "360x640", "--speed", Text(Speed), "--seed", Text(seed * 1000 + clock.DayOfYear * 24 + clock.Hour),
            "--clock", clock.ToString("s", CultureInfo.InvariantCulture), "--quit-after", Text(minutes * 60), "--data", folder,
        ];
        using var game = Process.Start(new ProcessStartInfo(Program, options) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        var (output, errors) = (game.StandardOutput.ReadToEndAsync(), game.StandardError.ReadToEndAsync());
        var memory = 0L;
        while (!game.WaitForExit(500))
        {
            game.Refresh();
            try
            {
                memory = long.Max(memory, game.WorkingSet64);
            }
            catch (InvalidOperationException) when (game.HasExited)
            {
                break;
            }
        }
        if (game.ExitCode != 0 || errors.Result.Length > 0)
            Faults.Add($"{errors.Result.Trim()}\n  {Path.GetFileName(Program)} {string.Join(' ', options)}\n  from {folder}/before.txt");
        return memory / (1024 * 1024);
    }

    private static string Program =>
        Path.GetFullPath(Path.Combine(
            AppContext.BaseDirectory, "../../desktop", Path.GetFileName(Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory)), "VelvetParade"));

    private static string Text(double number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>A new player's record stands in for the one before the first visit.</summary>
    private PlayerData Read() => File.Exists(Record) ? PlainJson.Read<PlayerData>(File.ReadAllText(Record))! : new() { cointCount = PlayerData.FirstCoins };

    /// <summary>What the game's measuring was told in the latest visit.</summary>
    private IEnumerable<string> Events() => Directory.EnumerateFiles(folder, "events*", SearchOption.AllDirectories).SelectMany(File.ReadLines);

    private static int Coins(IEnumerable<string> events, string way) =>
        events.Where(line => line.Contains($" coin_tracking tracking_type={way} ")).Sum(static line => Value(line, "tracking_value"));

    /// <summary>How often the level was begun that took the most tries.</summary>
    private static int Tries(IEnumerable<string> events) =>
        events.Where(static line => line.EndsWith(" tracking_button=_play", StringComparison.Ordinal))
            .CountBy(static line => Value(line, "tracking_lv_current")).Max(static level => (int?)level.Value) ?? 0;

    private static int Value(string line, string name) => int.Parse(line.Split($" {name}=")[1].Split(' ')[0], CultureInfo.InvariantCulture);
}
