using System.Globalization;
using System.IO;
using System.Text.RegularExpressions;
using Velvet.Tools.Commands;

namespace Velvet.Tools.Balance;

/// <summary>Plays levels many times and tells how hard they are.</summary>
public sealed partial class BalanceCommand : ICommand
{
    public const string CommandName = "balance";
    private const string Fit = "fit";

    public string Name => CommandName;
    public string Help =>
        "stages|trays|grids|bonus|beach FIRST LAST GAMES [fit]: "
        + "plays levels again and again and tells how hard they are and how long a move takes to rest; "
        + "\"fit\" gives them the moves that make them as hard as wished";

    public int Run(string[] args)
    {
        if (args is [Players.Argument]) return Players.Wait();
        if (args is not [var name, var first, var last, var games, ..] || LevelKind.Named(name) is not { } kind) return ICommand.Fail(Help);
        using var players = new Players();
        var table = new BalanceTable(kind);
        Console.WriteLine(BalanceTable.Heading);
        var tallies = kind.Written.Numbers().Where(number => number >= Whole(first) && number <= Whole(last)).ToArray().AsParallel().AsOrdered()
            .WithDegreeOfParallelism(Players.Count).WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(number =>
                (Number: number, Tally: players.Play(kind, kind.Written.FileOf(number), Whole(games))));
        foreach (var (number, tally) in tallies)
        {
            var file = kind.Written.FileOf(number);
            if (args[^1] == Fit && tally.MovesFor(Difficulty.WishedShare(kind, number)) is { } fitting)
                File.WriteAllText(file, WithMoves(File.ReadAllText(file), fitting));
            Console.WriteLine(table.Note(number, Whole(MovesLine().Match(File.ReadAllText(file)).Groups[1].Value), tally));
        }
        table.Save();
        return 0;
    }

    /// <summary>The text of a level with another number of moves.</summary>
    public static string WithMoves(string level, int moves) => MovesLine().Replace(level, $"moves {moves}");

    private static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"^moves (\d+)", RegexOptions.Multiline)]
    private static partial Regex MovesLine();
}
