/*
 * Plays several days for several players side by side, prints a table of them and fails if
 * anything went wrong. Each seed has an EveningPlayer, which runs the real game and yields a day
 * at a time; days and faults are gathered in bags that the parallel loops share. When all players
 * are done, Month sums up the days and adds its complaints to the faults.
 */
using System.Collections.Concurrent;
using System.IO;
using System.Threading.Tasks;
using Velvet.Tools.Commands;

namespace Velvet.Tools.Evening;

/// <summary>Lets several players live through days with the real game, and tells what these brought them.</summary>
public sealed class EveningCommand : ICommand
{
    private const int AtOnce = 5;

    /// <summary>The table of a shorter run is only printed.</summary>
    private const int WholeMonth = 30;

    public string Name => "evening";

    public string Help =>
        "[--days 7] [--seeds 5] [--from 1]: lets players come back for days; with --from 8 those of the latest run go on; needs a screen, such as that of xvfb-run";

    public int Run(string[] args)
    {
        var options = Arguments.Options(args, "--days", "--seeds", "--from");
        var (days, seeds, first) = (NumberOf("--days", "7"), NumberOf("--seeds", "5"), NumberOf("--from", "1"));
        World.Begin();
        // Month counts the tasks of TaskConfig in static fields, so the configuration has to be
        // loaded before Month is first used.
        GameConfig.Instance!.LoadAtOnce();
        var played = new ConcurrentBag<PlayedDay>();
        var faults = new ConcurrentBag<string>();
        // The end is left out, so 5 seeds are players 1 to 5. Play is lazy: the games of a day run
        // when this loop asks for it.
        Parallel.For(1, seeds + 1, new() { MaxDegreeOfParallelism = AtOnce }, seed =>
        {
            var player = new EveningPlayer(seed);
            foreach (var day in player.Play(first, days))
            {
                played.Add(day);
                Console.WriteLine($"Player {seed}: {PlayedDay.Row([day])}");
                while (player.Faults.TryDequeue(out var fault))
                {
                    faults.Add(fault);
                    Console.WriteLine(fault);
                }
            }
        });
        // The bag has no order, so days are grouped and sorted here; a row covers all who played
        // that day.
        string[] table =
        [
            PlayedDay.Heading,
            .. played.GroupBy(static day => day.Day).OrderBy(static group => group.Key).Select(static group => PlayedDay.Row([.. group])),
            .. Month.Tell(played),
        ];
        // Written only for a faultless run from day 1 over at least 30 days. Complaints of Month
        // come later: they don't hold the file back, but make the command fail.
        if (first == 1 && days >= WholeMonth && faults.IsEmpty) File.WriteAllLines(Path.Combine(Repository.Root, "tools/evening/evenings.txt"), table);
        Console.WriteLine(string.Join('\n', table));
        foreach (var complaint in Month.Complain(played))
        {
            faults.Add(complaint);
            Console.WriteLine(complaint);
        }
        return faults.IsEmpty ? 0 : ICommand.Fail($"{faults.Count} faults, told above");

        int NumberOf(string name, string usual) => Arguments.Whole(options.GetValueOrDefault(name, usual)) is > 0 and var number ? number : throw new Misuse();
    }
}
