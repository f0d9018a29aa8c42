using Velvet.Tools.Stages;

namespace Velvet.Tools.Trays;

/// <summary>Mixes the layouts of the other board with what can stand on this one.</summary>
public static class TrayMixer
{
    private static readonly string[] Colours = ["NormalRed", "NormalOrange", "NormalYellow", "NormalGreen"];

    /// <summary>What stands in the way, for the letter "a".</summary>
    private static readonly Ingredient[] Obstacles =
    [
        new("sugar", "rock 1", "rock 1", "rock 2") { Goals = static _ => ["RockCandy"] },
        new("crackers", "Crunky_HP1", "Crunky_HP2", "Crunky_HP3") { Goals = static _ => ["Crunky"] },
        new("chocolate bars", "ChocolateJail") { Goals = static _ => ["ChocolateJail"] },
        new("red bottles", "SpriteDrink_1_HP1", "SpriteDrink_1_HP2") { Goals = static _ => ["CarbonatedDrink"] },
    ];

    /// <summary>What comes along, for the letter "b".</summary>
    private static readonly Ingredient[] Companions =
    [
        new("chameleons", "ChamelonChip"),
        new("crows", "Crow") { Goals = static _ => ["Crow"] },
        new("jars of purple jam", "CandyFactory_6") { Goals = static strength => [$"NormalPurple {12 + 4 * strength}"] },
        new("green bottles", "SpriteDrink_4_HP1", "SpriteDrink_4_HP2"),
        new("rockets", "HBomb"),
    ];

    /// <summary>Nothing here covers four cells.</summary>
    private static readonly Ingredient Nothing = new("nothing");

    /// <summary>Without those that have belts or a legend: they hold things that only the other board knows.</summary>
    private static readonly Layout[] Layouts =
    [
        .. Layout.ReadAll()
            .Where(static layout => !layout.Text.Contains("belts") && !layout.Text.Contains(" = "))
            .Select(static layout => layout.Without('c').Without('k')),
    ];

    /// <summary>Steps that share no divisor with the lengths of the tables lead through all mixtures.</summary>
    public static Recipe Mix(int number, int attempt) => new(
        Layouts[(7 * number + attempt) % Layouts.Length],
        Obstacles[(3 * number + number / 7) % Obstacles.Length],
        Companions[(2 * number + attempt) % Companions.Length],
        Nothing,
        Colours[number % Colours.Length]);
}
