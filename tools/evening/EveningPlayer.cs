using System.Diagnostics;
using System.Globalization;
using System.IO;

namespace Velvet.Tools.Evening;

/// <summary>One player, with a chance of her own, who comes back every day. Each visit is the real game in its window, which plays itself.</summary>
internal sealed class EveningPlayer(int seed)
{
    private const double Speed = 1000;

    /// <summary>When she plays, and for how many minutes, unless her lives end before.</summary>
    private static readonly (TimeOnly At, int Minutes)[] Visits = [(new(12, 30), 5), (new(20, 0), 42)];

    /// <summary>A Monday; the month ends with a beach party, and with the first days of the tree.</summary>
    private static readonly DateTime FirstDay = new(2026, 9, 7);

    /// <summary>The game has broken off; errors alone don't keep her from playing on.</summary>
    private bool hasEnded;

    private readonly string folder = Directory.CreateDirectory(Path.Combine(Repository.Root, ".build/evenings", $"{seed}")).FullName;

    /// <summary>What went wrong, with what plays it again.</summary>
    public Queue<string> Faults { get; } = [];

    /// <summary>On the first day she is new; on any other she goes on with what she has.</summary>
    /// <param name="days">How many, those on which she is away too.</param>
    public IEnumerable<PlayedDay> Play(int first, int days)
    {
        if (first == 1) Directory.Delete(folder, recursive: true);
        Directory.CreateDirectory(folder);
        for (var day = first; day < first + days && !hasEnded; day++)
        {
            if (IsAway(day)) continue;
            var before = new Snapshot(folder);
            var (last, megabytes, minutes) = (before, 0L, 0.0);
            var told = new List<string>();
            foreach (var (at, planned) in Visits)
            {
                var clock = FirstDay.AddDays(day - 1) + at.ToTimeSpan();
                megabytes = long.Max(megabytes, Visit(clock, planned + (seed * 7 + day * 3) % 10));
                var (now, events) = (new Snapshot(folder), Events().ToArray());
                Audit(day, last, now, new(events));
                minutes += (DateTimeUtility.Get(now.Player.localLastActiveTime) - clock).TotalMinutes;
                told.AddRange(events);
                last = now;
            }
            yield return new(seed, day, before, last, minutes, new(told), megabytes);
        }
    }

    /// <summary>Every third player has better things to do for some days, and is welcomed back.</summary>
    private bool IsAway(int day) => seed % 3 == 0 && day is > 9 and < 14;

    /// <summary>What was earned and spent has to make what is left.</summary>
    private void Audit(int day, Snapshot before, Snapshot after, Purse purse)
    {
        var (coins, gems) = (before.Player.cointCount + purse.Coins(), before.Player.gemCount + purse.Gems());
        if (after.Player.cointCount != coins) Faults.Enqueue($"Chance {seed}, day {day}: {after.Player.cointCount} coins in place of {coins}");
        if (after.Player.gemCount != gems) Faults.Enqueue($"Chance {seed}, day {day}: {after.Player.gemCount} gems in place of {gems}");
    }

    /// <summary>Plays until she leaves; answers the most memory that the game took.</summary>
    private long Visit(DateTime clock, int minutes)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "events*", SearchOption.AllDirectories)) File.Delete(file);
        if (File.Exists(Snapshot.RecordOf(folder))) File.Copy(Snapshot.RecordOf(folder), Path.Combine(folder, "before.txt"), overwrite: true);
        string[] options =
        [
            "--by-itself", "--blind", "--no-sound", "--window", "180x320", "--speed", Text(Speed), "--seed", Text(seed * 1000 + clock.DayOfYear * 24 + clock.Hour),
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
        hasEnded = game.ExitCode != 0;
        if (hasEnded || errors.Result.Length > 0)
            Faults.Enqueue($"{errors.Result.Trim()}\n  {Path.GetFileName(Program)} {string.Join(' ', options)}\n  from {folder}/before.txt");
        return memory / (1024 * 1024);
    }

    private static string Program =>
        Path.GetFullPath(Path.Combine(
            AppContext.BaseDirectory, "../../desktop", Path.GetFileName(Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory)), "VelvetParade"));

    private static string Text(double number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>What the game's measuring was told in the latest visit.</summary>
    private IEnumerable<string> Events() => Directory.EnumerateFiles(folder, "events*", SearchOption.AllDirectories).SelectMany(File.ReadLines);
}
