using System.IO;
using Velvet.Tools.Stages;

namespace Velvet.Tools.Balance;

/// <summary>Mixes levels of a kind, plays them, and changes them until they are as hard as they should be.</summary>
public sealed class LevelMaker(Players players, LevelKind kind)
{
    private const int Games = 24;
    private const int MostStrength = 8;

    /// <summary>A level with fewer moves is over too soon, one with more takes too long.</summary>
    private const int LeastMoves = 16;
    private const int MostMoves = 36;
    private const double MostShuffles = 0.4;

    /// <summary>Some cells may be empty at the end: a ring bars the way to those below it until a piece of its colour has come.</summary>
    private const double MostHoles = 5;

    /// <summary>The text of a level that was won with its own moves about as often as <see cref="Difficulty"/> wishes.</summary>
    public string Make(int number)
    {
        var share = Difficulty.WishedShare(kind, number);
        var folder = Directory.CreateTempSubdirectory("velvet-level-");
        try
        {
            for (var attempt = 0; ; attempt++)
            {
                if (Fit(kind.Mix(number, attempt), share, Path.Combine(folder.FullName, $"{number}.txt")) is { } level) return level;
            }
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>Looks for the strength at which a recipe takes neither too few nor too many moves; none when there is none.</summary>
    private string? Fit(Recipe recipe, int share, string draft)
    {
        var (weak, strong) = (0, MostStrength - 1);
        while (weak <= strong)
        {
            var strength = (weak + strong) / 2;
            var text = recipe.Write(strength);
            File.WriteAllText(draft, text);
            var tally = players.Play(kind, draft, Games);
            if (tally.Games.Length == 0 || tally.Holes > MostHoles) return null;
            if (tally.Shuffles > MostShuffles || tally.MovesFor(share) is not { } moves || moves > MostMoves) strong = strength - 1;
            else if (moves < LeastMoves) weak = strength + 1;
            else return BalanceCommand.WithMoves(text, moves);
        }
        return null;
    }
}
