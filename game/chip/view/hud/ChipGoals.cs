namespace Velvet.ChipCore;

/// <summary>The goals of a level as they are shown.</summary>
public static class ChipGoals
{
    public readonly record struct Goal(CollectBlockType Type, int Count, [Names<Sprite>] string Picture);

    [Names<Sprite>]
    private static readonly Dictionary<CollectBlockType, string> Pictures = new()
    {
        [CollectBlockType.NormalRed] = "chip/chip-red",
        [CollectBlockType.NormalOrange] = "chip/chip-orange",
        [CollectBlockType.NormalYellow] = "chip/chip-yellow",
        [CollectBlockType.NormalGreen] = "chip/chip-green",
        [CollectBlockType.NormalBlue] = "chip/chip-blue",
        [CollectBlockType.NormalPurple] = "chip/chip-purple",
        [CollectBlockType.RescueGingerMan] = "chip/gingerman",
        [CollectBlockType.BringDown] = "chip/bring-hat",
        [CollectBlockType.RockCandy] = "chip/rock-candy-1",
        [CollectBlockType.Crow] = "chip/crow",
        [CollectBlockType.RescueFriend] = "chip/gingerman",
        [CollectBlockType.Crunky] = "chip/cracker-3",
        [CollectBlockType.ChocolateJail] = "chip/jail",
        [CollectBlockType.Jelly] = "chip/jelly-floor",
        [CollectBlockType.Chameleon] = "chip/chip-chameleon-green",
        [CollectBlockType.PastryBag] = "chip/pastry-bag",
        [CollectBlockType.MagicalCrow] = "chip/crow-magic",
        [CollectBlockType.MakeSimpleBomb] = "chip/chip-bomb-orange",
        [CollectBlockType.MakeHBomb] = "chip/chip-line-x-red",
        [CollectBlockType.MakeVBomb] = "chip/chip-line-y-blue",
        [CollectBlockType.MakeCandyChip] = "chip/candy-small",
        [CollectBlockType.MakeRainbowChip] = "chip/chip-rainbow",
        [CollectBlockType.DiggingCandy] = "chip/candy-small",
        [CollectBlockType.LanternwayConnect] = "chip/lantern",
        [CollectBlockType.DiggingTreasure_G3] = "chip/treasure-3",
        [CollectBlockType.DiggingTreasure_G2] = "chip/treasure-2",
        [CollectBlockType.DiggingTreasure_G1] = "chip/treasure-1",
        [CollectBlockType.CreamCracker] = "chip/cream-cracker",
        [CollectBlockType.CarbonatedDrink] = "chip/drink-any",
        [CollectBlockType.PocketCandy] = "chip/pocket",
        [CollectBlockType.NumberChocolate] = "chip/number-closed-1",
    };

    public static string PictureOf(CollectBlockType type) => JewelPack.Dress(Pictures[type]);

    public static List<Goal> Of(MapData level) =>
    [
        .. level.collectBlocks.Where(static goal => goal.count > 0 && goal.GetCollectBlockType() != CollectBlockType.Null)
            .Select(static goal => new Goal(goal.GetCollectBlockType(), goal.count, PictureOf(goal.GetCollectBlockType()))),
    ];

    /// <summary>Of a level that does not run.</summary>
    public static IReadOnlyList<LevelGoal> Preview(int level) =>
    [
        .. Of(new MapData(level)).Select(static goal => new LevelGoal(goal.Picture, goal.Count, goal.Count)),
    ];
}
