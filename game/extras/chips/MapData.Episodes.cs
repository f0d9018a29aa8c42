namespace Velvet.ChipCore;

/// <summary>What may appear in which episode. No level asks.</summary>
public sealed partial class MapData
{
    private const int TreasureEpisode = 45001;

    public static EpisodeTable<IBlockType> EnableEpisodeBlockType { get; } = NewBlockTable();
    public static EpisodeTable<Powerup> EnableEpisodeChip { get; } = new(Enum.GetValues<Powerup>());
    public static EpisodeTable<CollectBlockType> EnableEpisodeCollect { get; } = new(Enum.GetValues<CollectBlockType>().Where(static kind => kind < CollectBlockType.Max));

    private static EpisodeTable<IBlockType> NewBlockTable()
    {
        var table = new EpisodeTable<IBlockType>(Enum.GetValues<IBlockType>());
        for (var kind = IBlockType.Digging_HP1_Treasure_G1; kind <= IBlockType.Digging_HP3_Treasure_G3; kind++) table[kind] = TreasureEpisode;
        return table;
    }
}
