using Velvet.BoardCore;

namespace Velvet.Tools.Stages;

/// <summary>A layout, what is to stand on it, and a colour that is wanted too when there are few goals.</summary>
public sealed record Recipe(Layout Layout, Ingredient Obstacle, Ingredient Companion, Ingredient Block, string Colour)
{
    public int MostGoals { get; init; } = MissionManager.MostGoals;

    /// <summary>What the level says whatever is on it.</summary>
    public string[] Lines { get; init; } = [];

    private (char Letter, Ingredient What)[] Parts => [.. new[] { ('a', Obstacle), ('b', Companion), ('c', Block) }.Where(part => Layout.Has(part.Item1))];

    /// <summary>The file of the stage, with moves that are still to be found.</summary>
    public string Write(int strength) => string.Join('\n', [
        $"# {Layout.Name}, with {string.Join(", ", Parts.Select(static part => part.What.Name))}.",
        "moves 60",
        $"goals {string.Join(", ", GoalsAt(strength))}",
        .. Lines,
        .. Companion.Lines,
        .. Parts.Where(part => part.What != Companion).SelectMany(static part => part.What.Lines),
        "",
        Filled().Text,
        .. LegendAt(strength),
        "",
    ]);

    private IEnumerable<string> GoalsAt(int strength)
    {
        var goals = Parts.SelectMany(part => part.What.Goals(strength)).ToArray();
        return goals.Length < MostGoals ? goals.Append($"{Colour} {15 + 8 * strength}") : goals;
    }

    private IEnumerable<string> LegendAt(int strength)
    {
        foreach (var (letter, what) in Parts.Where(static part => part.What.Things.Length > 0)) yield return $"{letter} = {what.ThingAt(strength)}";
        if (Companion.Creator is { } creator) yield return $"k = {creator}";
        if (Companion.NeedsPlates) yield return "p = FoodArrive";
    }

    /// <summary>The layout without letters that have no meaning here.</summary>
    private Layout Filled()
    {
        var layout = Companion.Things.Length == 0 ? Layout.Without('b') : Layout;
        if (Companion.Creator is null) layout = layout.Without('k');
        return Companion.NeedsPlates ? layout.WithPlates('p') : layout;
    }
}
