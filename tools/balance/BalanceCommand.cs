/*
 * Plays a range of levels in parallel and prints a line for each as its result comes in, in the
 * order of their numbers. With "fit" it also rewrites the moves in the level's file, before the
 * line is printed. The table is saved after the last level.
 */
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
        // Has to come first, since a single argument would count as misuse below.
        if (args is [Players.Argument]) return Players.Wait();
        if (args is not [var name, var first, var last, var games, .. var options] || options is not ([] or [Fit]) || LevelKind.Named(name) is not { } kind)
            throw new Misuse();
        var (from, to, count) = (Arguments.Whole(first), Arguments.Whole(last), Arguments.Whole(games));
        var numbers = kind.Written.Numbers().Where(number => number >= from && number <= to).ToArray();
        if (count < 1) throw new Misuse();
        if (numbers.Length == 0) return ICommand.Fail("There is no such level.");
        using var players = new Players();
        var table = new BalanceTable(kind);
        Console.WriteLine(BalanceTable.Heading);
        // Nothing is played until the loop asks for results. AsOrdered keeps the numbers in order,
        // and NotBuffered hands a result over without collecting others first.
        var tallies = numbers.AsParallel().AsOrdered()
            .WithDegreeOfParallelism(Players.Count).WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(number =>
                (Number: number, Tally: players.Play(kind, kind.Written.FileOf(number), count)));
        foreach (var (number, tally) in tallies)
        {
            var file = kind.Written.FileOf(number);
            // The file stays as it is when no fitting number of moves is found. By then the games
            // of this level are over, so they are not disturbed.
            if (options is [Fit] && tally.MovesFor(Difficulty.WishedShare(kind, number)) is { } fitting)
                File.WriteAllText(file, WithMoves(File.ReadAllText(file), fitting));
            // Reads the file again, so that the table shows the moves after fitting.
            Console.WriteLine(table.Note(number, Arguments.Whole(MovesLine().Match(File.ReadAllText(file)).Groups[1].Value), tally));
        }
        // An exception in the loop skips this, but files already fitted keep their new moves.
        table.Save();
        return 0;
    }

    /// <summary>The text of a level with another number of moves.</summary>
    public static string WithMoves(string level, int moves) => MovesLine().Replace(level, $"moves {moves}");

    /// <summary>
    /// Matches at the start of any line and only digits: "moves 20" becomes "moves 24", while the
    /// rest of the line stays.
    /// </summary>
    [GeneratedRegex(@"^moves (\d+)", RegexOptions.Multiline)]
    private static partial Regex MovesLine();
}
