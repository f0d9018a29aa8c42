/*
 * Builds three tables of first episodes once, when the type is initialized. In the two closed ones
 * an entry of 0 allows a kind from episode 0, and a kind left out is refused.
 */
namespace Velvet.ChipCore;

/// <summary>What may appear in which episode. No level asks.</summary>
public sealed partial class MapData
{
    private const int TreasureEpisode = 45001;

    /// <summary>No level is drawn with them.</summary>
    private static readonly IBlockType[] MadeInPlay = [IBlockType.DiggingBlock, IBlockType.GreenSlimeChild, IBlockType.DiggingBlank];

    /// <summary>
    /// Static fields are set in the order of the text: MadeInPlay must stay above this, or Except
    /// would get null and throw.
    /// </summary>
    public static EpisodeTable<IBlockType> EnableEpisodeBlockType { get; } = NewBlockTable();
    public static EpisodeTable<ChipType> EnableEpisodeChip { get; } = new(Enum.GetValues<ChipType>().Where(static kind => kind < ChipType.Empty));
    public static EpisodeTable<CollectBlockType> EnableEpisodeCollect { get; } = new(Enum.GetValues<CollectBlockType>().Where(static kind => kind < CollectBlockType.Max));

    private static EpisodeTable<IBlockType> NewBlockTable()
    {
        var table = new EpisodeTable<IBlockType>(Enum.GetValues<IBlockType>().Except(MadeInPlay), isOpen: true);
        // Takes in each value between the two ends, so the order of the enum matters here.
        for (var kind = IBlockType.Digging_HP1_Treasure_G1; kind <= IBlockType.Digging_HP3_Treasure_G3; kind++) table[kind] = TreasureEpisode;
        return table;
    }
}
