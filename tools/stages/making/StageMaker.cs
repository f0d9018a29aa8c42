using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Velvet.Tools.Balance;

namespace Velvet.Tools.Stages;

/// <summary>Mixes a layout with what can stand on it, plays the result, and changes it until it is as hard as it should be.</summary>
public sealed class StageMaker(Players players)
{
    private const int Games = 24;
    private const int MostStrength = 8;
    private const int MostGoals = 4;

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
            for (var recipe = 0; ; recipe++)
            {
                if (Fit(number, recipe, draft) is { } stage) return stage;
            }
        }
        finally
        {
            File.Delete(draft);
        }
    }

    /// <summary>Looks for the strength at which a recipe takes neither too few nor too many moves; none when there is none.</summary>
    private string? Fit(int number, int recipe, string draft)
    {
        var (weak, strong) = (0, MostStrength - 1);
        while (weak <= strong)
        {
            var strength = (weak + strong) / 2;
            var text = Write(number, recipe, strength);
            File.WriteAllText(draft, text);
            var tally = players.Play(draft, Games);
            if (tally.Games.Length == 0 || tally.Holes > MostHoles) return null;
            if (tally.Shuffles > MostShuffles || tally.MovesFor(Difficulty.WishedShare(number)) is not { } moves || moves > MostMoves) strong = strength - 1;
            else if (moves < LeastMoves) weak = strength + 1;
            else return BalanceCommand.WithMoves(text, moves);
        }
        return null;
    }

    /// <summary>Steps that share no divisor with the lengths of the tables lead through all mixtures.</summary>
    private string Write(int number, int recipe, int strength)
    {
        var layout = layouts[(7 * number + recipe) % layouts.Length];
        var obstacle = Ingredients.Obstacles[(3 * number + number / 7) % Ingredients.Obstacles.Length];
        var companions = Ingredients.Companions.Where(companion => !(companion.NeedsPlates && layout.HasWind)).ToArray();
        var companion = companions[(5 * number + recipe) % companions.Length];
        var block = Ingredients.Blocks[number % Ingredients.Blocks.Length];

        List<(char Letter, Ingredient What)> parts = [('a', obstacle), ('b', companion), ('c', block)];
        parts.RemoveAll(part => !layout.Has(part.Letter));
        var goals = parts.Select(part => part.What.Goals?.Invoke(strength)).OfType<string>().ToList();
        if (string.Join(',', goals).Count(static letter => letter == ',') + 1 < MostGoals) goals.Add($"{Colours[number % Colours.Length]} {15 + 8 * strength}");

        List<string> legend = [.. parts.Where(static part => part.What.Things.Length > 0).Select(part => $"{part.Letter} = {part.What.ThingAt(strength)}")];
        if (companion.Things.Length == 0) layout = layout.Without('b');
        if (companion.Creator is null) layout = layout.Without('k');
        else legend.Add($"k = {companion.Creator}");
        if (companion.NeedsPlates)
        {
            layout = layout.WithPlates('p');
            legend.Add("p = FoodArrive");
        }
        return string.Join('\n', [
            $"# {layout.Name}, with {string.Join(", ", parts.Select(static part => part.What.Name))}.",
            "moves 60",
            $"goals {string.Join(", ", goals)}",
            .. companion.Lines,
            "",
            layout.Text + (layout.Text.Contains('=') ? "" : "\n") + string.Join('\n', legend),
            "",
        ]);
    }
}
