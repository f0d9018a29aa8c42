namespace Velvet.Tools.Stages;

/// <summary>What a letter of a layout can stand for: <paramref name="Things"/> from easy to hard.</summary>
public sealed record Ingredient(string Name, params string[] Things)
{
    /// <summary>The goals that it brings, for a strength; none for what only joins in.</summary>
    public Func<int, string[]> Goals { get; init; } = static _ => [];

    /// <summary>What else the stage says about it.</summary>
    public string[] Lines { get; init; } = [];

    /// <summary>Where it comes in, at the top of the board.</summary>
    public string? Creator { get; init; }

    /// <summary>It has to fall onto plates at the bottom.</summary>
    public bool NeedsPlates { get; init; }

    public string ThingAt(int strength) => Things[int.Clamp(strength / 2, 0, Things.Length - 1)];
}
