using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;

namespace Velvet.Tools.Balance;

/// <summary>What was last found out about each stage, as a text that people read.</summary>
public sealed class BalanceTable
{
    public const string Heading = "stage  wished %  won %  moves  left  reshuffles  holes  games";

    private readonly SortedDictionary<int, string> rows = [];

    public BalanceTable()
    {
        if (!File.Exists(Place)) return;
        foreach (var row in File.ReadLines(Place).Skip(1)) rows[int.Parse(row.TrimStart().Split(' ')[0], CultureInfo.InvariantCulture)] = row;
    }

    private static string Place => Path.Combine(Repository.Root, "tools/balance/table.txt");

    /// <summary>Puts a stage's row in the place of its last one and answers it.</summary>
    public string Note(int stage, int moves, Tally tally) => rows[stage] = string.Create(CultureInfo.InvariantCulture,
        $"{stage,5}  {Difficulty.WishedShare(stage),8}  {tally.WonShare(moves),5:0}  {moves,5}  {tally.MovesLeft(moves),4:0.0}  {tally.Shuffles,10:0.00}  {tally.Holes,5:0.0}  {tally.Games.Length,5}");

    public void Save() => File.WriteAllLines(Place, [Heading, .. rows.Values]);
}
