/*
 * Holds the tables from which a recipe takes one obstacle, one companion and one block for the
 * letters a, b and c. The number of the stage picks the entries by steps of 3 and 5 modulo the
 * length of a table, so adding, removing or moving an entry changes what a number is mixed of, and
 * a length that shares a divisor with its step narrows the choice. Things run from easy to hard
 * and move on every second strength: bread is "Bread_Block 1" at strengths 0 and 1, and
 * "Bread_Block 4" at 6 and 7.
 */
namespace Velvet.Tools.Stages;

/// <summary>All that made stages are mixed of.</summary>
public static class Ingredients
{
    /// <summary>
    /// Copied unchanged into the head of the stage by Recipe.Write, like the other lines here. It
    /// accompanies the bottles, whose creators all bring keys.
    /// </summary>
    private const string Keys = "spawn Key 1-2, 1 every 1";
    /// <summary>
    /// A companion that lists this has to list LongFuse too, as each one here does.
    /// </summary>
    private const string Clocks = "spawn TimeBomb 0-2, 1 every 4";
    /// <summary>
    /// Kept apart from Clocks because every entry of Lines becomes one line of the stage.
    /// </summary>
    private const string LongFuse = "TimeBomb_FirstCount 18";
    /// <summary>
    /// Goals for spirals grow with the strength: at 3 the plain spirals ask for 8 + 5 * 3 = 23,
    /// those with mint cakes for 6 + 4 * 3 = 18.
    /// </summary>
    private const string Spirals = "spawn Spiral 2-5, 1 every 1";
    /// <summary>
    /// Goes together with NeedsPlates, which lays a plate on the lowest cell of each column and
    /// keeps the companion off layouts with wind, where pieces do not fall down. Without that flag
    /// the stage would get neither the plates nor their line in the legend.
    /// </summary>
    private const string Food = "spawn food 0-2, 1 every 2";

    /// <summary>What stands in the way, for the letter "a".</summary>
    public static readonly Ingredient[] Obstacles =
    [
        new("bread", "Bread_Block 1", "Bread_Block 2", "Bread_Block 3", "Bread_Block 4") { Goals = static _ => ["Bread"] },
        new("ice", "Ice_Cage 1", "Ice_Cage 2", "Ice_Cage 3") { Goals = static _ => ["IceCage"] },
        new("wafers", "Wafer_floor 1", "Wafer_floor 2", "Wafer_floor 3") { Goals = static _ => ["Wafer"] },
        new("candy canes", "Lolly_Cage 1", "Lolly_Cage 2", "Lolly_Cage 3") { Goals = static _ => ["LollyCage"] },
        new("ice cream", "IceCream_Block 1", "IceCream_Block 2", "IceCream_Block 3") { Goals = static _ => ["IceCream"] },
        new("gift trees", "S_Tree 1", "S_Tree 2", "S_Tree 3") { Goals = static _ => ["S_Tree"] },
        new("crackers", "Cracker") { Goals = static _ => ["Cracker"] },
    ];

    /// <summary>What comes along, for the letter "b".</summary>
    public static readonly Ingredient[] Companions =
    [
        new("doughnuts", "Donut") { Goals = static strength => [$"Donut {8 + 5 * strength}"], Lines = ["spawn Donut 2-5, 1 every 1"] },
        new("mystery boxes", "Mystery") { Lines = ["spawn Mystery 1-4, 1 every 2"] },
        new("jelly bears", "JellyBearStart") { Goals = static strength => [$"Bear {4 + strength}"], Lines = ["Bear_MaxExist 3", "Bear_Interval 1"] },
        new("spirals", "Spiral") { Goals = static strength => [$"Spiral {8 + 5 * strength}"], Lines = [Spirals], Creator = "Creator_Sprial" },
        new("strawberry and chocolate cakes")
        {
            Goals = static strength => [$"StrawberryCake {1 + strength / 2}", "ChocolatePiece 1"],
            Lines = [Food],
            Creator = "Creator_Food",
            NeedsPlates = true,
        },
        new("dye tubs", "MagicColor"),
        new("bottles", "Bottle_Cage 1", "Bottle_Cage 2", "Bottle_Cage 4", "Bottle_Cage 6") { Goals = static _ => ["Bottle"], Lines = [Keys], Creator = "Creator_Key" },
        new("chameleons", "Chameleon") { Lines = ["spawn Chameleon 1-4, 1 every 2"] },
        new("clocks", "TimeBomb") { Goals = static _ => ["TimeBomb"], Lines = [Clocks, LongFuse], Creator = "Creator_TimeBomb" },
        new("jam", "Jam") { Goals = static _ => ["Jam"] },
        new("spirals and mint cakes", "Spiral")
        {
            Goals = static strength => [$"Spiral {6 + 4 * strength}", "MintCake 2"],
            Lines = [Spirals, Food],
            Creator = "Creator_Food_Sprial",
            NeedsPlates = true,
        },
        new("owls", "Ghost"),
        new("bottles and hamburgers", "Bottle_Cage 1", "Bottle_Cage 2", "Bottle_Cage 3")
        {
            Goals = static _ => ["Bottle", "Hamburger 2"],
            Lines = [Keys, Food],
            Creator = "Creator_Key_Food",
            NeedsPlates = true,
        },
        new("spirals and clocks", "Spiral")
        {
            Goals = static strength => [$"Spiral {8 + 5 * strength}"],
            Lines = [Spirals, Clocks, LongFuse],
            Creator = "Creator_Sprial_TimeBomb",
        },
        new("monsters", "JellyMon"),
        new("parfaits and clocks", "TimeBomb")
        {
            Goals = static _ => ["Parfait 2", "WhiteCake 1"],
            Lines = [Food, Clocks, LongFuse],
            Creator = "Creator_Food_TimeBomb",
            NeedsPlates = true,
        },
        new("bottles and clocks", "Bottle_Cage 1", "Bottle_Cage 2", "Bottle_Cage 4")
        {
            Goals = static _ => ["Bottle"],
            Lines = [Keys, Clocks, LongFuse],
            Creator = "Creator_Key_TimeBomb",
        },
    ];

    /// <summary>What covers four cells, for the letter "c".</summary>
    public static readonly Ingredient[] Blocks =
    [
        new("cakes", "Cake_A"),
        new("slates", "Stele_2X2 + Stele_Hide 1", "Stele_2X2 + Stele_Hide 2") { Goals = static _ => ["Stele"] },
        new("jewel trees", "JewelTree_A"),
    ];
}
