namespace Velvet.Players;

/// <summary>At which main levels there is a room to fix.</summary>
public sealed class MiniGameDataTable : DataAsset
{
    private static MiniGameDataTable? instance;

    public MiniGameData[] data = [];

    static MiniGameDataTable() => World.OnReset(static () => instance = null);

    public static MiniGameDataTable? Instance => instance ??= Resources.Load<MiniGameDataTable>("MiniGameDataTable");

    public MiniGameData? GetData(int mainLevel) => Array.Find(data, game => game.level == mainLevel);

    /// <summary>The main level at which somebody plays a level, with all rooms before it fixed.</summary>
    public int GetMainLevel(int level) => data.Select(static game => game.level).Order().Aggregate(level, static (at, room) => room <= at ? at + 1 : at);
}
