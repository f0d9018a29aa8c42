using System.IO;
using System.Linq;
using Velvet.Tools.Balance;

namespace Velvet.Tools.Stages;

/// <summary>Mixes a layout with what can stand on it, plays the result, and changes it until it is as hard as it should be.</summary>
public sealed class StageMaker(Players players)
{
    private const int Games = 24;
    private const int MostStrength = 8;

    /// <summary>Fewer moves are no evening, more are a long one.</summary>
    private const int LeastMoves = 16;
    private const int MostMoves = 36;
    private const double MostShuffles = 0.4;

    /// <summary>Rings hold cells empty for a while.</summary>
    private const double MostHoles = 5;

    private static readonly string[] Colours = ["Red", "Yellow", "Green", "Blue", "Purple"];

    private readonly Layout[] layouts = Layout.ReadAll();

    /// <summary>The text of a stage that was won with its own moves about as often as <see cref="Difficulty"/> wishes.</summary>
    public string Make(int number)
    {
        var draft = Path.GetTempFileName();
        try
        {
            for (var attempt = 0; ; attempt++)
            {
                if (Fit(RecipeFor(number, attempt), Difficulty.WishedShare(number), draft) is { } stage) return stage;
            }
        }
        finally
        {
            File.Delete(draft);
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
            var tally = players.Play(LevelKind.Stages, draft, Games);
            if (tally.Games.Length == 0 || tally.Holes > MostHoles) return null;
            if (tally.Shuffles > MostShuffles || tally.MovesFor(share) is not { } moves || moves > MostMoves) strong = strength - 1;
            else if (moves < LeastMoves) weak = strength + 1;
            else return BalanceCommand.WithMoves(text, moves);
        }
        return null;
    }

    /// <summary>Steps that share no divisor with the lengths of the tables lead through all mixtures.</summary>
    private Recipe RecipeFor(int number, int attempt)
    {
        var layout = layouts[(7 * number + attempt) % layouts.Length];
        var companions = Ingredients.Companions.Where(companion => !(companion.NeedsPlates && layout.HasWind)).ToArray();
        return new(
            layout,
            Ingredients.Obstacles[(3 * number + number / 7) % Ingredients.Obstacles.Length],
            companions[(5 * number + attempt) % companions.Length],
            Ingredients.Blocks[number % Ingredients.Blocks.Length],
            Colours[number % Colours.Length]);
    }
}
