using System.Globalization;
using System.IO;

namespace Velvet.Tools.Balance;

/// <summary>What was last found out about each level of a kind, as a text that people read.</summary>
public sealed class BalanceTable
{
    public const string Heading = "level  wished %  won %  moves  left  reshuffles  holes  games  99% rest in s  longest s";

    private readonly SortedDictionary<int, string> rows = [];

    private readonly LevelKind kind;
    private readonly string place;

    public BalanceTable(LevelKind kind)
    {
        this.kind = kind;
        place = Path.Combine(Repository.Root, $"tools/balance/{kind.Name}.txt");
        if (!File.Exists(place)) return;
        foreach (var row in File.ReadLines(place).Skip(1)) rows[int.Parse(row.TrimStart().Split(' ')[0], CultureInfo.InvariantCulture)] = row;
    }

    /// <summary>Puts a level's row in the place of its last one and answers it.</summary>
    public string Note(int level, int moves, Tally tally) => rows[level] = string.Create(CultureInfo.InvariantCulture,
        $"{level,5}  {Difficulty.WishedShare(kind, level),8}  {tally.WonShare(moves),5:0}  {moves,5}  {tally.MovesLeft(moves),4:0.0}  "
        + $"{tally.Shuffles,10:0.00}  {tally.Holes,5:0.0}  {tally.Games.Length,5}  {tally.SecondsFor(99, moves),13:0.0}  {tally.SecondsFor(100, moves),9:0.0}");

    public void Save() => File.WriteAllLines(place, [Heading, .. rows.Values]);
}
