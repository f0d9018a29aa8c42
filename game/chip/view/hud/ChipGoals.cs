/*
 * Turns the goals of a level's data into what the screen shows: type, count and picture. Of lists
 * the goals that count, and Preview does the same for a level that is only looked at. PictureOf
 * picks the picture, from a fixed table or, for things that wear down, from the layers found on
 * the boards. It stores that finding in the level, so a later call during play gives the same
 * answer.
 */
namespace Velvet.ChipCore;

/// <summary>The goals of a level as they are shown.</summary>
public static class ChipGoals
{
    public readonly record struct Goal(CollectBlockType Type, int Count, [Names<Sprite>] string Picture);

    /// <summary>
    /// Each type that a level can ask for needs an entry, otherwise PictureOf throws. The types in
    /// Worn need one, too, for levels whose boards show none of their layers at the start.
    /// </summary>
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
        [CollectBlockType.MakeVBomb] = "chip/chip-line-y-green",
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
        [CollectBlockType.NumberChocolate] = "chip/number-closed",
    };

    /// <summary>
    /// The picture for n layers stands at n - 1, so the order is part of the meaning. These arrays
    /// must stay above Worn: static fields are set in the order of the text, and Worn would
    /// otherwise take in null.
    /// </summary>
    [Names<Sprite>] private static readonly string[] Crackers = ["chip/cracker-1", "chip/cracker-2", "chip/cracker-3"];
    [Names<Sprite>] private static readonly string[] RockCandies = ["chip/rock-candy-1", "chip/rock-candy-2"];

    /// <summary>What wears down: a picture for each number of layers, and the numbers on the cells of a board.</summary>
    private static readonly Dictionary<CollectBlockType, (string[] Pictures, Func<MapBoardData, IEnumerable<int>> Layers)> Worn = new()
    {
        [CollectBlockType.Crunky] = (Crackers, static board => board.blocks.Cast<IBlockType>().Select(static block => block - IBlockType.Crunky_HP1 + 1)),
        [CollectBlockType.RockCandy] = (RockCandies, static board => board.rockCandyTile.Cast<int>()),
    };

    /// <summary>
    /// The picture of a goal: what wears down looks as most of it does when the level begins. That is found out once, since the boards change in play.
    /// </summary>
    public static string PictureOf(CollectBlockType type, MapData level)
    {
        if (!Worn.TryGetValue(type, out var worn)) return JewelPack.Dress(Pictures[type]);
        // Looked up in the level first. DressGoals asks again in the middle of play, when the
        // boards have already changed, and counting anew could then change the picture.
        if (!level.usualLayers.TryGetValue(type, out var layers))
        {
            // Numbers outside the pictures are dropped, which also removes all blocks that are not
            // of this kind. The rest are counted and sorted by count, then by layers, so a tie
            // goes to the thicker one: 1, 1, 2, 3, 3 gives 3. When nothing is left, the default
            // entry has key 0.
            layers = level.listBoardData.SelectMany(worn.Layers).Where(number => number > 0 && number <= worn.Pictures.Length)
                .CountBy(static number => number).OrderBy(static look => (look.Value, look.Key)).LastOrDefault().Key;
            // A 0 is stored as well, so a level without such cells is not searched again.
            level.usualLayers[type] = layers;
        }
        // 3 layers of Crunky give "chip/cracker-3"; 0 means that none were found and takes the
        // general picture.
        return layers > 0 ? worn.Pictures[layers - 1] : Pictures[type];
    }

    /// <summary>
    /// Goals with a count of 0 or of type Null are left out, so the view makes no counter for them.
    /// </summary>
    public static List<Goal> Of(MapData level) =>
    [
        .. level.collectBlocks.Where(static goal => goal.count > 0 && goal.GetCollectBlockType() != CollectBlockType.Null)
            .Select(goal => new Goal(goal.GetCollectBlockType(), goal.count, PictureOf(goal.GetCollectBlockType(), level))),
    ];

    /// <summary>The goals of a level that does not run.</summary>
    public static IReadOnlyList<LevelGoal> Preview(int level) =>
    [
        .. Of(new MapData(level)).Select(static goal => new LevelGoal(goal.Picture, goal.Count, goal.Count)),
    ];
}
