using System.Collections.Concurrent;
using System.Globalization;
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

    public string Help => "lets players come back for days: --days 7 --seeds 5; --from 8 goes on with those of the latest run; needs a screen, such as that of xvfb-run";

    public int Run(string[] args)
    {
        if (Number(args, "--days", 7) is not { } days || Number(args, "--seeds", 5) is not { } seeds || Number(args, "--from", 1) is not { } first)
            return ICommand.Fail("Usage: tools evening --days N --seeds N --from N");
        World.Begin();
        GameConfig.Instance!.LoadAtOnce();
        var played = new ConcurrentBag<PlayedDay>();
        var faults = new ConcurrentBag<string>();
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
        string[] table =
        [
            PlayedDay.Heading,
            .. played.GroupBy(static day => day.Day).OrderBy(static group => group.Key).Select(static group => PlayedDay.Row([.. group])),
            .. Month.Tell(played),
        ];
        if (first == 1 && days >= WholeMonth && faults.IsEmpty) File.WriteAllLines(Path.Combine(Repository.Root, "tools/evening/evenings.txt"), table);
        Console.WriteLine(string.Join('\n', table));
        foreach (var complaint in Month.Complain(played))
        {
            faults.Add(complaint);
            Console.WriteLine(complaint);
        }
        return faults.IsEmpty ? 0 : ICommand.Fail($"{faults.Count} faults, told above");
    }

    private static int? Number(string[] args, string name, int usual)
    {
        var at = Array.IndexOf(args, name);
        if (at < 0) return usual;
        return at + 1 < args.Length && int.TryParse(args[at + 1], NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number > 0 ? number : null;
    }
}
