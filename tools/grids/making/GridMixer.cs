using Velvet.Tools.Stages;

namespace Velvet.Tools.Grids;

/// <summary>Mixes the layouts of the first board with what players of the third have met by its last written level.</summary>
public static class GridMixer
{
    private static readonly string[] Colours = ["red", "blue", "green", "yellow", "purple"];

    /// <summary>What stands in the way, for the letter "a".</summary>
    private static readonly Ingredient[] Obstacles =
    [
        new("waffles", "Waffle 1", "Waffle 2", "Waffle 3", "Waffle 4") { Goals = static _ => ["Waffle"] },
        new("pretzels", "Pretzel 1", "Pretzel 2") { Goals = static _ => ["Pretzel"] },
        new("hat boxes", "Container 1", "Container 2", "Container 3") { Goals = static _ => ["Container"] },
        new("tiles", "Tiles 1", "Tiles 2", "Tiles 3") { Goals = static _ => ["Tiles"] },
        new("blocks of ice", "IceBlock 1", "IceBlock 2") { Goals = static _ => ["IceBlock"] },
        new("buttons", "Button 1", "Button 2", "Button 3", "Button 4") { Goals = static _ => ["Button"] },
        new("cupcakes in hat boxes", "Container 1 + CupCake", "Container 2 + CupCake") { Goals = static _ => ["Container"] },
    ];

    /// <summary>What comes along, for the letter "b".</summary>
    private static readonly Ingredient[] Companions =
    [
        new("cupcakes", "CupCake") { Goals = static strength => [$"CupCake {10 + 4 * strength}"], Lines = ["spawn CupCake always most 6"] },
        new("clovers", "Fish") { Lines = ["spawn Fish 5% most 2"] },
        new("honey jars", "HoneyJar Horizontal") { Goals = static strength => [$"HoneyJar {6 + 2 * strength}"], Lines = ["spawn HoneyJar 7% most 5"] },
        new("fireworks", "FireWork 1", "FireWork 2", "FireWork 3") { Goals = static _ => ["FireWork"] },
        new("balloons", "Climber") { Goals = static strength => [$"Climber {5 + 2 * strength}"] },
        new("cuckoo clocks", "CuckooClock") { Goals = static _ => ["CuckooClock"] },
        new("telephones", "Telephone") { Goals = static _ => ["Telephone"] },
        new("rockets", "Bomb Horizontal"),
        new("lamps", "Lamp") { Goals = static _ => ["Lamp"] },
        new("candy floss", "CottonCandy") { Goals = static _ => ["CottonCandy"] },
        new("stones", "Stone 1", "Stone 2") { Goals = static _ => ["Stone"] },
        new("safes", "Alternater open") { Goals = static _ => ["Alternater"] },
        new("vases in crates", "AntiqueBox 1 + Antique", "AntiqueBox 2 + Antique", "AntiqueBox 3 + Antique") { Goals = static _ => ["Antique"] },
    ];

    /// <summary>What covers four cells, for the letter "c".</summary>
    private static readonly Ingredient[] Blocks =
    [
        new("laid tables", "Table 4", "Table 6", "Table 8") { Goals = static _ => ["Table"] },
        new("doors", "Door 1", "Door 2", "Door 3") { Goals = static _ => ["Door"], Lines = ["spawn Key 6% most 3"] },
    ];

    /// <summary>Without those that have a legend, since it names things of the first board, and those on which pieces do not fall down.</summary>
    private static readonly Layout[] Layouts =
    [
        .. Layout.ReadAll().Where(static layout => !layout.Text.Contains(" = ") && !layout.HasWind).Select(static layout => layout.Without('k')),
    ];

    /// <summary>Steps that share no divisor with the lengths of the tables lead through all mixtures.</summary>
    public static Recipe Mix(int number, int attempt) => new(
        Layouts[(7 * number + attempt) % Layouts.Length],
        Obstacles[(3 * number + number / 7) % Obstacles.Length],
        Companions[(5 * number + attempt) % Companions.Length],
        Blocks[number % Blocks.Length],
        Colours[number % Colours.Length])
    { MostGoals = GridRules.MostGoals, Lines = [$"colours {string.Join(' ', Colours)}"] };
}
