using System.Globalization;

namespace Velvet.Tools.Balance;

/// <summary>What came of many games of a level.</summary>
public sealed record Tally(GameResult[] Games)
{
    private const string Lost = "-";
    private const char Rest = ';';

    public double Shuffles => Games.Select(static game => game.Shuffles).DefaultIfEmpty().Average();

    /// <summary>Cells that are empty at the end, on average: pieces never reach them, or a ring still bars the way.</summary>
    public double Holes => Games.Select(static game => game.Holes).DefaultIfEmpty().Average();

    /// <summary>The percentage of games that so many moves would have won.</summary>
    public double WonShare(int moves) => 100.0 * Games.Count(game => game.Moves <= moves) / int.Max(1, Games.Length);

    /// <summary>Moves that are left on average when it is won.</summary>
    public double MovesLeft(int moves) => Games.Where(game => game.Moves <= moves).Select(game => moves - game.Moves!.Value).DefaultIfEmpty().Average();

    /// <summary>How long players wait for the board after a move: the seconds within which a share of all moves rests, in games of so many moves.</summary>
    public double? SecondsFor(double share, int moves)
    {
        float[] seconds = [.. Games.Select(game => game.Rests.Take(moves + 1)).SelectMany(static rests => rests.Zip(rests.Skip(1), static (from, to) => to - from)).Order()];
        return seconds.Length == 0 ? null : seconds[(int)Math.Ceiling(share / 100 * seconds.Length) - 1];
    }

    /// <summary>The moves that win a wished percentage of games; none when no number does.</summary>
    public int? MovesFor(double share) =>
        Games.Select(static game => game.Moves).Where(static moves => moves is not null).Order().FirstOrDefault(moves => WonShare(moves!.Value) >= share);

    public static Tally Read(string text) =>
        new([.. text.Split(' ', System.StringSplitOptions.RemoveEmptyEntries).Select(static game => game.Split('/')).Select(static game => new GameResult(
            game[0] == Lost ? null : int.Parse(game[0], CultureInfo.InvariantCulture),
            int.Parse(game[1], CultureInfo.InvariantCulture),
            int.Parse(game[2], CultureInfo.InvariantCulture),
            [.. game[3].Split(Rest, System.StringSplitOptions.RemoveEmptyEntries).Select(static moment => float.Parse(moment, CultureInfo.InvariantCulture))]))]);

    public override string ToString() => string.Join(' ', Games.Select(static game =>
    {
        var moves = game.Moves?.ToString(CultureInfo.InvariantCulture) ?? Lost;
        var rests = game.Rests.Select(static moment => moment.ToString("0.00", CultureInfo.InvariantCulture));
        return string.Create(CultureInfo.InvariantCulture, $"{moves}/{game.Shuffles}/{game.Holes}/{string.Join(Rest, rests)}");
    }));
}
