/*
 * Fills the static settings of CommonConfig from the rows of a table. Each row's name is looked up
 * in Settings, and the action found there converts the value and writes the field. A setting
 * without a row keeps what it held, so a second Init lays its rows over the first.
 * GetBuildTimeCost reads two of the lists filled this way and gives 0 while they are empty.
 */
namespace Velvet.Players;

/// <summary>What stands in the table of the shared settings.</summary>
public sealed partial class CommonConfig
{
    /// <summary>
    /// The keys are the names in the table, matched by exact case, and need not be those of the
    /// fields: "GooglePlay" fills GameVersion. A cameraWaitTime of 1500 is stored as 1.5.
    /// </summary>
    private static readonly Dictionary<string, Action<JxJSONObject>> Settings = new()
    {
        ["energyMax"] = static value => energyMax = value.i,
        // Lives that came back at once would come back without end.
        ["recoverInterval"] = static value => recoverInterval = Math.Max(value.i, 1),
        ["initCash"] = static value => initCash = value.i,
        ["diamondPriceOfFullEnergy"] = static value => diamondPriceOfFullEnergy = value.i,
        ["facebookConnectBoxDiamondAward"] = static value => facebookConnectBoxDiamondAward = value.i,
        ["facebookConnectBoxAutoInterval"] = static value => facebookConnectBoxAutoInterval = value.i,
        ["facebookConnectBoxAutoLevel"] = static value =>
        {
            facebookConnectBoxAutoLevels = [.. value.Numbers()];
            // Min would throw on an empty set, so -1 stands in for it: 12, 5 and 30 give 5, no
            // levels give -1.
            facebookConnectBoxAutoShowLevelLimit = facebookConnectBoxAutoLevels.DefaultIfEmpty(-1).Min();
        },
        ["mapAutoBoxesOrder"] = static value => mapAutoBoxesOrder = [.. value.Numbers()],
        ["cameraWaitTime"] = static value => cameraWaitTime = value.i / 1000f,
        ["dailyBonuesEnableLevel"] = static value => dailyBonuesEnableLevel = value.i,
        ["dailyBonusTimeFirstDayMinutes"] = static value => dailyBonusTimeFirstDayMinutes = value.i,
        ["dailybonusTimeIntervalMinutes"] = static value => dailybonusTimeIntervalMinutes = value.i,
        ["buildTimeCost"] = static value => buildTimeCost = [.. value.Numbers()],
        ["buildTimeLength"] = static value => buildTimeLength = [.. value.Numbers()],
        ["VisitingGeneratedRandomNameCount"] = static value => VisitingGeneratedRandomNameCount = value.i,
        ["VisitingGeneratedRandomLockSkinMaxCount"] = static value => VisitingGeneratedRandomLockSkinMaxCount = value.i,
        ["levelEndBonusGold"] = static value => levelEndBonusGold = value.i,
        ["GooglePlay"] = static value => GameVersion = value.s,
        ["FirstPromotionComeOutLevel"] = static value => FirstPromotionComeOutLevel = value.i,
        ["FirstPromotionComeOutDay"] = static value => FirstPromotionComeOutDay = value.i,
        ["FirstPromotionComeOutCoins"] = static value => FirstPromotionComeOutCoins = value.i,
        ["OtherPromotionComeOutLevel"] = static value => OtherPromotionComeOutLevel = value.i,
        ["OtherPromotionComeOutDay"] = static value => OtherPromotionComeOutDay = value.i,
        ["OtherPromotionComeOutCoins"] = static value => OtherPromotionComeOutCoins = value.i,
        ["VideoAdsNewPlayerGroups"] = static value => VideoAdsNewPlayerGroups = [.. value.Numbers()],
    };

    public void Init() => Init(ConfigTable.Rows("CommonConf", "CommonConfig::Init: Config"));

    /// <summary>Takes the settings by their names; those that nobody knows count for other stores.</summary>
    public void Init(JxJSONObject? rows) => ConfigTable.Read("CommonConf", rows, static (name, row) =>
    {
        // A row with no value or a null one leaves its setting alone, and an unknown name finds no
        // action to invoke.
        if (row["value"] is { isNull: false } value) Settings.GetValueOrDefault(name)?.Invoke(value);
    });

    /// <summary>The coins that end a build now: the price of the first length that is longer than the seconds left, or the last price.</summary>
    public static int GetBuildTimeCost(int remaining)
    {
        // Only places that both lists have are used, which keeps the search and the index below in
        // range.
        var priced = Math.Min(buildTimeCost.Count, buildTimeLength.Count);
        // Without this check an empty list would lead to index -1 below.
        if (remaining < 1 || priced == 0) return 0;
        // The first match wins, so the lengths must rise. With 60, 300 and 900, 59 seconds left
        // take the first price, 60 the second, and 900 find none and take the last.
        var place = buildTimeLength.FindIndex(0, priced, length => length > remaining);
        return buildTimeCost[place < 0 ? priced - 1 : place];
    }
}
