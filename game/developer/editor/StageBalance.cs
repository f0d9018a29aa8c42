namespace Velvet.Developer;

/// <summary>What came of many games of the edited stage.</summary>
public sealed class StageBalance
{
    /// <summary>Games of a hundred that a normal stage lets players win.</summary>
    public const int LeastWon = 55, MostWon = 70;

    private readonly List<int?> games = [];

    public int Played => games.Count;

    /// <summary>How often it was won before the latest changes; none when nobody had played it.</summary>
    public int? Earlier { get; private set; }

    /// <summary>Begins anew, and remembers what came of the stage before.</summary>
    public void Clear(int moves)
    {
        Earlier = Played > 0 ? WonShare(moves) : null;
        games.Clear();
    }

    public void Note(int? moves) => games.Add(moves);

    /// <summary>Of a hundred games, with so many moves.</summary>
    public int WonShare(int moves) => games.Count == 0 ? 0 : (int)Math.Round(100.0 * games.Count(game => game <= moves) / games.Count);

    /// <summary>Moves that were left in won games, on average.</summary>
    public double AverageLeft(int moves) => games.Where(game => game <= moves).Select(game => moves - game!.Value).DefaultIfEmpty().Average();

    /// <summary>How many won games had so many moves left, from none on; the last number is for all that had more.</summary>
    public int[] MovesLeft(int moves, int most)
    {
        var counts = new int[most + 1];
        foreach (var game in games) if (game <= moves) counts[Math.Min(most, moves - game.Value)]++;
        return counts;
    }
}
