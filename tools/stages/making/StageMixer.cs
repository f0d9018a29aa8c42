namespace Velvet.Tools.Stages;

/// <summary>Mixes a layout of the board with what can stand on it.</summary>
public static class StageMixer
{
    private static readonly string[] Colours = ["Red", "Yellow", "Green", "Blue", "Purple"];
    private static readonly Layout[] Layouts = Layout.ReadAll();

    /// <summary>Steps that share no divisor with the lengths of the tables lead through all mixtures.</summary>
    public static Recipe Mix(int number, int attempt)
    {
        var layout = Layouts[(7 * number + attempt) % Layouts.Length];
        var companions = Ingredients.Companions.Where(companion => !(companion.NeedsPlates && layout.HasWind)).ToArray();
        return new(
            layout,
            Ingredients.Obstacles[(3 * number + number / 7) % Ingredients.Obstacles.Length],
            companions[(5 * number + attempt) % companions.Length],
            Ingredients.Blocks[number % Ingredients.Blocks.Length],
            Colours[number % Colours.Length]);
    }
}
