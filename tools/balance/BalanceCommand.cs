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
    public string Help => "plays stages again and again and tells how hard they are; with \"fit\" it gives them the moves that make them as hard as wished: balance FIRST LAST GAMES [fit]";

    public int Run(string[] args)
    {
        if (args is [Players.Argument]) return Players.Wait();
        if (args is not [var first, var last, var games, ..]) return ICommand.Fail("balance FIRST LAST GAMES [fit]");
        using var players = new Players();
        Console.WriteLine("stage  wished %  won %  moves  left  reshuffles  holes");
        var tallies = StageStep.Numbers().Where(number => number >= Whole(first) && number <= Whole(last)).ToArray().AsParallel().AsOrdered()
            .WithDegreeOfParallelism(Players.Count).WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(number => (Number: number, Tally: players.Play(StageStep.FileOf(number), Whole(games))));
        foreach (var (number, tally) in tallies)
        {
            var wished = Difficulty.WishedShare(number);
            var moves = StageReader.Read(StageStep.FileOf(number), reduction: 0).limit_Move;
            if (args[^1] == Fit && tally.MovesFor(wished) is { } fitting) File.WriteAllText(StageStep.FileOf(number), WithMoves(File.ReadAllText(StageStep.FileOf(number)), moves = fitting));
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{number,5}  {wished,8}  {tally.WonShare(moves),5:0}  {moves,5}  {tally.MovesLeft(moves),4:0.0}  {tally.Shuffles,10:0.00}  {tally.Holes,5:0.0}"));
        }
        return 0;
    }

    /// <summary>The text of a stage with another number of moves.</summary>
    public static string WithMoves(string stage, int moves) => MovesLine().Replace(stage, $"moves {moves}");

    private static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    [GeneratedRegex(@"^moves \d+", RegexOptions.Multiline)]
    private static partial Regex MovesLine();
}
