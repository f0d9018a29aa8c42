namespace Velvet.ChipCore;

/// <summary>The tables of the Chip core: levels and boards, options, coins and items.</summary>
public sealed partial class ServerDataTable : StagehandSingleton<ServerDataTable>
{
    private const int DefaultLevels = 40;

    /// <summary>How many levels there are.</summary>
    public static int MAX_LEVEL = DefaultLevels;

    public Dictionary<int, PacketDataSpecCoin> m_dicTableCoin = [];
    public Dictionary<int, PacketDataSpecItemData> m_dicTableItemShop = [];
    public Dictionary<string, string> m_dicTableOption = [];
    public int SessionTimeMinute = 10;
    public int InterstitalGameClearCount = 5;

    /// <summary>The levels that a tutorial opens in.</summary>
    public int[] TutorialOpenLevel = new int[8];

    /// <summary>The files whose tables were given in this run, which then need not be read.</summary>
    public List<string> listLoadedTable = [];

    /// <summary>All tables as they were given last.</summary>
    public ResPacketLoadGameTable? serverTable;

    static ServerDataTable() => World.OnReset(static () => MAX_LEVEL = DefaultLevels);

    /// <summary>Reads every table that was not given in this run. In place of a damaged saved one the packaged one counts.</summary>
    public void LoadTableFromLocalFile()
    {
        if (!WasGiven(LocalDataManager.FILE_NAME_TABLE_SPEC_COIN))
            LoadTableSpecCoin(TableFile.Read<PacketDataSpecCoin>(LocalDataManager.FILE_NAME_TABLE_SPEC_COIN));
        else if (serverTable is not null) TableFile.Save(LocalDataManager.FILE_NAME_TABLE_SPEC_COIN, serverTable.m_SPEC_COIN);
        if (!WasGiven(LocalDataManager.FILE_NAME_TABLE_OPTION)) LoadTableSpecOption();
        else if (serverTable is not null) TableFile.Save(LocalDataManager.FILE_NAME_TABLE_OPTION, serverTable.m_SPEC_OPTION);
        if (!WasGiven(LocalDataManager.FILE_NAME_TABLE_SPEC_ITEM))
            LoadTableSpecItem(TableFile.Read<PacketDataSpecItemData>(LocalDataManager.FILE_NAME_TABLE_SPEC_ITEM, "shop_ingame"));
        else if (serverTable is not null) TableFile.Save(LocalDataManager.FILE_NAME_TABLE_SPEC_ITEM, serverTable.m_SPEC_ITEM);
        if (!WasGiven(LocalDataManager.FILE_NAME_TABLE_LEVEL_DATA)) LoadGameLevelDataFromLocalFile();
        if (!WasGiven(LocalDataManager.FILE_NAME_TABLE_MAP_DATA)) LoadGameMapDataFromLocalFile();
        serverTable = null;
    }

    /// <summary>Takes all tables at once, from elsewhere.</summary>
    public void SetTable(ResPacketLoadGameTable? table)
    {
        if (table is null) return;
        serverTable = table;
        LoadTableSpecCoin(table.m_SPEC_COIN);
        LoadTableSpecItem(table.m_SPEC_ITEM);
        LoadTableSpecOption(table.m_SPEC_OPTION);
        LoadTableSpecGameLevelData(table.m_SPEC_GAME);
        LoadTableSpecGameMapData(table.m_SPEC_MAP);
    }

    public void InitTable() => listLoadedTable.Clear();

    public void LoadTableSpecCoin(IReadOnlyList<PacketDataSpecCoin>? coins)
    {
        if (coins is null) return;
        m_dicTableCoin = ByKey(coins, static coin => coin.lid);
        listLoadedTable.Add(LocalDataManager.FILE_NAME_TABLE_SPEC_COIN);
    }

    public void LoadTableSpecItem(PacketDataSpecItem? items) => LoadTableSpecItem(items?.shop_ingame);

    public void LoadTableSpecOption() => LoadTableSpecOption(TableFile.Read<PacketDataOption>(LocalDataManager.FILE_NAME_TABLE_OPTION));

    public void LoadTableSpecOption(IReadOnlyList<PacketDataOption>? options)
    {
        if (options is null) return;
        m_dicTableOption =
            ByKey(options, static option => option.option_id).ToDictionary(static option => option.Key, static option => option.Value.option_value);
        listLoadedTable.Add(LocalDataManager.FILE_NAME_TABLE_OPTION);
        SetOptionValue("MAX_LEVEL", ref MAX_LEVEL);
        SetOptionValue("SESSION_TIME_MINUTE", ref SessionTimeMinute);
        for (var i = 0; i < TutorialOpenLevel.Length; i++) SetOptionValue($"TUTORIAL_LV_{i + 1}", ref TutorialOpenLevel[i]);
        SetOptionValue("Interstitial_GameClear_Count", ref InterstitalGameClearCount);
    }

    /// <summary>Takes a level table and keeps it for later runs.</summary>
    public void LoadTableSpecGameLevelData(IReadOnlyList<PacketGameLevelData>? levels)
    {
        if (levels is null) return;
        MapData.ReceiveServerGameData(levels);
        TableFile.Save(LocalDataManager.FILE_NAME_TABLE_LEVEL_DATA, levels);
        listLoadedTable.Add(LocalDataManager.FILE_NAME_TABLE_LEVEL_DATA);
    }

    /// <summary>The same for boards.</summary>
    public void LoadTableSpecGameMapData(IReadOnlyList<PacketGameMapData>? boards)
    {
        if (boards is null) return;
        MapData.ReceiveServerMapData(boards);
        TableFile.Save(LocalDataManager.FILE_NAME_TABLE_MAP_DATA, boards);
        listLoadedTable.Add(LocalDataManager.FILE_NAME_TABLE_MAP_DATA);
    }

    /// <summary>False without a table.</summary>
    public bool LoadGameLevelDataFromLocalFile()
    {
        if (TableFile.Read<PacketGameLevelData>(LocalDataManager.FILE_NAME_TABLE_LEVEL_DATA, "game") is not { } levels) return false;
        MapData.ReceiveServerGameData(levels);
        return true;
    }

    /// <summary>False without a table.</summary>
    public bool LoadGameMapDataFromLocalFile()
    {
        if (TableFile.Read<PacketGameMapData>(LocalDataManager.FILE_NAME_TABLE_MAP_DATA, "map") is not { } boards) return false;
        MapData.ReceiveServerMapData(boards);
        return true;
    }

    /// <summary>Reads an option as a whole number, 0 for another text; an option that is missing changes nothing.</summary>
    public void SetOptionValue(string key, ref int value)
    {
        if (m_dicTableOption.TryGetValue(key, out var text)) value = CompactText.Number(text);
    }

    /// <summary>Which tutorial opens in a level; -1 for none.</summary>
    public int GetTutorialIndex(int level) => System.Array.IndexOf(TutorialOpenLevel, level);

    private void LoadTableSpecItem(IReadOnlyList<PacketDataSpecItemData>? items)
    {
        if (items is null) return;
        m_dicTableItemShop = ByKey(items, static item => item.iid);
        listLoadedTable.Add(LocalDataManager.FILE_NAME_TABLE_SPEC_ITEM);
    }

    private bool WasGiven(string fileName) => listLoadedTable.Contains(fileName);

    /// <summary>Of rows with the same key the first counts.</summary>
    private static Dictionary<TKey, T> ByKey<T, TKey>(IReadOnlyList<T> rows, System.Func<T, TKey> key) where TKey : notnull
    {
        var table = new Dictionary<TKey, T>();
        foreach (var row in rows)
            if (!table.TryAdd(key(row), row)) JxDebug.LogError($"{typeof(T).Name} {key(row)} is there twice; the first one counts.");
        return table;
    }
}
