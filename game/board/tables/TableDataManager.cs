/*
 * Holds the board's tables as lists of records, each filled by its own Load method and empty until
 * that is called. A Load method gives Read a resource path, the list to fill and a function that
 * turns one TableRow into a record by taking its columns from left to right. GetADPresent and
 * GetLocalizeText then search the loaded lists, so their tables have to be loaded first.
 */
namespace Velvet.BoardCore;

/// <summary>
/// The tables of the board. They are texts with a row a line, up to the first empty one. Reading one replaces what was there. A damaged row is logged and ends
/// its table; the rows before it count.
/// </summary>
public sealed class TableDataManager : Singleton<TableDataManager>
{
    public List<LocalizingT> m_LocalizingData { get; } = [];
    public List<GateWay> m_GateWay { get; } = [];
    public List<GoldBoxStage> m_GoldBoxStage { get; } = [];
    public List<DailyReward> m_DailyReward { get; } = [];
    public List<ShopList> m_ShopList { get; } = [];
    public List<FoodTruckinfo> m_Foodtruck { get; } = [];
    public List<MissionGold> m_missiongold { get; } = [];
    public List<BuyPrice> m_buyprice { get; } = [];
    public List<GPGSAchivement> m_achivement { get; } = [];
    public List<CpInfo> m_cp { get; } = [];
    public List<FreeReward> m_FreeRewardlist { get; } = [];
    public List<Packageitem> m_packageitem { get; } = [];
    public List<FreeBox> m_FreeBoxlist { get; } = [];
    public List<ADPresentData> m_ADPresents { get; } = [];

    /// <summary>The sum of all chances: draws of presents are below it.</summary>
    public int total_prob => m_ADPresents is [.., var last] ? last.prob_index : 0;

    /// <summary>
    /// Arguments are evaluated from left to right, so the order of these calls is the order of the
    /// columns. Only the last language, Arabic, may be missing and is then empty; a row that lacks
    /// an earlier column ends the table.
    /// </summary>
    public void Load_LocalizingTable() => Read("Table/Text", m_LocalizingData, static row =>
        new(
            row.Number(),
            row.Text(),
            row.Text(),
            row.Text(),
            row.Text(),
            row.Text(),
            row.Text(),
            row.Text(),
            row.Text(),
            row.Text(),
            row.Text(),
            row.TextIfAny(),
            row.Line));

    public void Load_GateWay() => Read("Table/1_gateway", m_GateWay, static row => new(row.Number(), row.Number(), row.Number(), row.Number()));
    public void Load_GoldBox() => Read("Table/2_goldbox", m_GoldBoxStage, static row => new(row.Number(), row.Number(), row.Number()));
    public void Load_DailyReward() => Read("Table/4_daily_reward", m_DailyReward, static row => new(row.Number(), row.Number(), row.Number(), row.Number()));
    public void Load_Shop() => Read("Table/5_store", m_ShopList, static row => new(row.Number(), row.Number(), row.Text(), row.Number(), row.Number()));

    public void Load_FoodTruck() => Read("Table/6_foodcar", m_Foodtruck, static row =>
        new(row.Number(), row.Number(), row.Number(), row.Number(), row.Number(), row.Number(), row.Number()));

    /// <summary>
    /// The last three of the six columns are gathered into the item array.
    /// </summary>
    public void Load_MissionGold() =>
        Read("Table/7_mission", m_missiongold, static row => new(row.Number(), row.Number(), row.Number(), [row.Number(), row.Number(), row.Number()]));
    public void Load_BuyGold() => Read("Table/8_buyprice", m_buyprice, static row => new(row.Number(), row.Text(), row.Number(), row.Number()));
    /// <summary>
    /// The cast does not check its number: one outside the enum is kept as it is.
    /// </summary>
    public void Load_Achivement() =>
        Read("Table/9_gpgs", m_achivement, static row => new(row.Number(), row.Number(), (AchievementType)row.Number(), row.Number()));
    public void Load_Cp() => Read("Table/10_cp", m_cp, static row => new(row.Text(), row.Number()));
    public void Load_FreeCoinReward() =>
        Read("Table/11_freecoin", m_FreeRewardlist, static row => new(row.Number(), row.Number(), row.Number(), row.Number(), row.Number()));
    public void Load_PackageItem() => Read("Table/12_specialitem", m_packageitem, static row => new(row.Number(), row.Number(), row.Number(), row.Text()));
    public void Load_FreeBoxReward() =>
        Read("Table/13_freeBox", m_FreeBoxlist, static row => new(row.Number(), row.Number(), row.Text(), row.Number(), row.Number(), row.Number()));

    /// <summary>
    /// Turns single chances into running sums: chances of 10, 30 and 60 are stored as 10, 40 and
    /// 100. The sum starts at zero on each load, and if a damaged row ends the table, total_prob
    /// still fits the rows that were kept.
    /// </summary>
    public void Load_ADPresent()
    {
        var sum = 0;
        Read("Table/14_adbonus", m_ADPresents, row =>
        {
            var (index, item, words, chance) = (row.Number(), (ItemType)row.Number(), row.Text(), row.Number());
            // The assignment yields the new sum, so a row's own chance is already in its
            // prob_index.
            return new(index, item, words, chance, sum += chance);
        });
    }

    /// <summary>The present that a number below <see cref="total_prob"/> draws.</summary>
    public ADPresentData? GetADPresent(int drawn)
    {
        // The first sum above the number wins, so the rows must stay in file order. With sums of
        // 10, 40 and 100, a draw of 9 hits the first row, 10 the second and 99 the third; 100 hits
        // none and gives null. A row with a chance of 0 adds nothing to the sum and is not drawn.
        var present = m_ADPresents.Find(row => row.prob_index > drawn);
        if (present is null) JxDebug.LogError("Index Not Hit");
        return present;
    }

    /// <summary>A text in the player's language; English where that lacks it.</summary>
    public string GetLocalizeText(int index)
    {
        // An unknown index gives a visible placeholder and a log entry, so callers get a text and
        // not null.
        if (m_LocalizingData.Find(row => row.index == index) is not { } text)
        {
            JxDebug.LogError($"{index} : Localizing Data NULL: ");
            return "NULL Data";
        }
        // Without player data the switch sees null and falls to English, as it does for a language
        // that has no case here.
        var own = PlayerData.current?.language switch
        {
            LanguageType.KOREAN => text.kor,
            LanguageType.JAPANESE => text.ja,
            LanguageType.CHINESE => text.zh_TW,
            LanguageType.FRENCH => text.fr,
            LanguageType.DUTCH => text.de,
            LanguageType.RUSSIAN => text.ru,
            LanguageType.ARABIC => text.ar,
            _ => text.eng,
        };
        return own.Length > 0 ? own : text.eng;
    }

    /// <summary>Writes all texts beside their English into a sheet for translators, below the folder in which the game was started.</summary>
    public void GenerateDescriptionCSV()
    {
        // Reads the table afresh, so the sheet does not depend on an earlier load; the rows in
        // memory are replaced too.
        Load_LocalizingTable();
        Files.WriteText("m3_data.csv", "id, en, text\r\n" + string.Concat(m_LocalizingData.Select(static row => $"{row.index},{row.eng},{row.text}\r\n")));
    }

    private static void Read<T>([Names<TextAsset>] string path, List<T> rows, Func<TableRow, T> read)
    {
        // Clearing comes before loading, so a missing resource leaves the list empty and not with
        // old rows.
        rows.Clear();
        if (Resources.Load<TextAsset>(path) is not { } file) return;
        try
        {
            foreach (var line in file.Text.Split('\n'))
            {
                // An empty line ends the whole table, so rows below it are not read; a line break
                // at the end of the file stops here without an error.
                if (line.Length == 0) return;
                // A row is added only once all its columns are read, so a damaged one leaves no
                // half-filled record.
                rows.Add(read(new(line)));
            }
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            // Missing columns and unreadable numbers arrive as FormatException, numbers too large
            // for an int as OverflowException; other errors pass on to the caller.
            JxDebug.LogError($"\"{path}\" ends after {rows.Count} rows: {error.Message}");
        }
    }
}
