using System;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Text.RegularExpressions;
using Velvet.Tools.Commands;
using Velvet.Tools.Stages;

namespace Velvet.Tools.Balance;

/// <summary>Plays stages many times and tells how hard they are.</summary>
public sealed partial class BalanceCommand : ICommand
{
    public const string CommandName = "balance";
    private const string Fit = "fit";

    public string Name => CommandName;
    public string Help => "FIRST LAST GAMES [fit]: plays stages again and again and tells how hard they are; \"fit\" gives them the moves that make them as hard as wished";

    public int Run(string[] args)
    {
        if (args is [Players.Argument]) return Players.Wait();
        if (args is not [var first, var last, var games, ..]) return ICommand.Fail(Help);
        using var players = new Players();
        var table = new BalanceTable();
        Console.WriteLine(BalanceTable.Heading);
        var tallies = StageStep.Numbers().Where(number => number >= Whole(first) && number <= Whole(last)).ToArray().AsParallel().AsOrdered()
            .WithDegreeOfParallelism(Players.Count).WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(number => (Number: number, Tally: players.Play(StageStep.FileOf(number), Whole(games))));
        foreach (var (number, tally) in tallies)
        {
            var file = StageStep.FileOf(number);
            if (args[^1] == Fit && tally.MovesFor(Difficulty.WishedShare(number)) is { } fitting) File.WriteAllText(file, WithMoves(File.ReadAllText(file), fitting));
            Console.WriteLine(table.Note(number, StageReader.Read(file, reduction: 0).limit_Move, tally));
        }
        table.Save();
        return 0;
    }

    /// <summary>The text of a stage with another number of moves.</summary>
    public static string WithMoves(string stage, int moves) => MovesLine().Replace(stage, $"moves {moves}");

    private static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"^moves \d+", RegexOptions.Multiline)]
    private static partial Regex MovesLine();
}
