/*
 * Holds one goal of a level as its written type and a count, and translates between written types
 * and CollectBlockType. MapData keeps a fixed row of these and fills them from the level table,
 * storing the type as it was written. The translation happens only when GetCollectBlockType is
 * called, so a type that the table does not know raises no error while a level is read.
 */
namespace Velvet.ChipCore;

/// <summary>A goal of a level: what to collect, and how many.</summary>
public sealed class MapDataCollectBlock
{
    /// <summary>
    /// Several spellings can share one type: "B", "B1" and "B2" all give RockCandy. The way back
    /// through NameOf is therefore not exact, as it returns a single spelling found by searching
    /// the values. Keys are matched whole and by case, so each numbered variant needs its own
    /// entry.
    /// </summary>
    private static readonly Dictionary<string, CollectBlockType> Types = new()
    {
        ["N1"] = CollectBlockType.NormalRed,
        ["N2"] = CollectBlockType.NormalOrange,
        ["N3"] = CollectBlockType.NormalYellow,
        ["N4"] = CollectBlockType.NormalGreen,
        ["N5"] = CollectBlockType.NormalBlue,
        ["N6"] = CollectBlockType.NormalPurple,
        ["RB"] = CollectBlockType.RescueGingerMan,
        ["N0D"] = CollectBlockType.BringDown,
        ["B"] = CollectBlockType.RockCandy,
        ["B1"] = CollectBlockType.RockCandy,
        ["B2"] = CollectBlockType.RockCandy,
        ["O4"] = CollectBlockType.Crow,
        ["O5"] = CollectBlockType.RescueFriend,
        ["O2"] = CollectBlockType.Crunky,
        ["O2.1"] = CollectBlockType.Crunky,
        ["O2.2"] = CollectBlockType.Crunky,
        ["O2.3"] = CollectBlockType.Crunky,
        ["O1"] = CollectBlockType.ChocolateJail,
        ["J"] = CollectBlockType.Jelly,
        ["N0R"] = CollectBlockType.Chameleon,
        ["O6"] = CollectBlockType.PastryBag,
        ["O7"] = CollectBlockType.MagicalCrow,
        ["N0B"] = CollectBlockType.MakeSimpleBomb,
        ["N0H"] = CollectBlockType.MakeHBomb,
        ["N0V"] = CollectBlockType.MakeVBomb,
        ["N0L"] = CollectBlockType.MakeCandyChip,
        ["N0W"] = CollectBlockType.MakeRainbowChip,
        ["O8"] = CollectBlockType.DiggingCandy,
        ["O8.3"] = CollectBlockType.DiggingTreasure_G3,
        ["O8.2"] = CollectBlockType.DiggingTreasure_G2,
        ["O8.1"] = CollectBlockType.DiggingTreasure_G1,
        ["N0O"] = CollectBlockType.CreamCracker,
        ["O11"] = CollectBlockType.CarbonatedDrink,
        ["O11.1"] = CollectBlockType.CarbonatedDrink,
        ["O11.2"] = CollectBlockType.CarbonatedDrink,
        ["O11.3"] = CollectBlockType.CarbonatedDrink,
        ["O11.4"] = CollectBlockType.CarbonatedDrink,
        ["O11.5"] = CollectBlockType.CarbonatedDrink,
        ["O11.6"] = CollectBlockType.CarbonatedDrink,
        ["N0P"] = CollectBlockType.PocketCandy,
        ["O13"] = CollectBlockType.NumberChocolate,
        ["O13.0"] = CollectBlockType.NumberChocolate,
        ["O13.1"] = CollectBlockType.NumberChocolate,
        ["O13.2"] = CollectBlockType.NumberChocolate,
        ["O13.3"] = CollectBlockType.NumberChocolate,
        ["O13.4"] = CollectBlockType.NumberChocolate,
        ["O13.5"] = CollectBlockType.NumberChocolate,
        ["O13.6"] = CollectBlockType.NumberChocolate,
    };

    /// <summary>
    /// Empty marks an unused slot; GetCollectJsonFormat leaves out such a slot, and also one whose
    /// count is not above zero.
    /// </summary>
    public string blockType = "";
    public int count;

    /// <summary>
    /// Looked up afresh on each call, so a changed blockType takes effect at once; an unused slot
    /// or an unknown spelling gives Null.
    /// </summary>
    public CollectBlockType GetCollectBlockType() => Types.GetValueOrDefault(blockType, CollectBlockType.Null);

    /// <summary>How levels write a type; none for one that they cannot ask for.</summary>
    public static string? NameOf(CollectBlockType type) => Types.FirstOrDefault(name => name.Value == type).Key;
}
