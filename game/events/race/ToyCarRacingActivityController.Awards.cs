using System.Runtime.CompilerServices;
using Velvet.Assets;
using Velvet.HomeMap;
using Velvet.Popups;

namespace Velvet.Activities;

/// <summary>What the race gives: marked, credited and saved, and only then shown.</summary>
public sealed partial class ToyCarRacingActivityController
{
    /// <summary>Takes all presents at the roadside at once.</summary>
    public const int AllPersonalAwards = -1;

    [ModuleInitializer]
    internal static void RegisterDues() => MapDues.Add("race", SettleAwards);

    /// <summary>
    /// An older game has saved coins, and ended before the marks of their presents were saved: these are set now, and the pieces that lay beside the coins are given.
    /// </summary>
    /// <param name="user">Whose presents they are.</param>
    /// <param name="note">The run and its awards, as "1020261225=0,1".</param>
    public static void SettleAwards(UserModel user, string note)
    {
        if (note.Split('=') is not [var run, var awards] || $"{Current?.GetConfig().Id}" == run) return;
        if (user.GetDataModel<ActivityUserDataModel>()?.GetActivityData(run) is not { } record) return;
        foreach (var index in awards.Split(',').Select(int.Parse))
        {
            var key = $"awards{index + 1}GotLog";
            if (record.GetInt(key) == ToyCarRacingActivityUserModel.Claimed) continue;
            record[key] = ToyCarRacingActivityUserModel.Claimed;
            var tables = ToyCarActivityConfig.Current;
            var given = index == ToyCarRacingActivityUserModel.TeamAward ? tables.GetTeamAwards() : tables.GetPersonalAwards(index + 1)?.awards;
            foreach (var award in given ?? [])
                if (award.type is SysteItemType.StartProp or SysteItemType.Prop) user.GetAward(award, TrackGotSource.ToyCarActivity);
        }
    }

    /// <summary>Gives what was reached: a present at the roadside (0 to 2), the award for the race (3), or all presents together without a box.</summary>
    /// <param name="index">Which one.</param>
    /// <param name="giftBoxStartContainer">Its box rises from here.</param>
    public bool CheckSendAwards(int index, RectTransform? giftBoxStartContainer = null)
    {
        var awards = index == AllPersonalAwards ? TakePersonalAwards() : Take(index);
        if (awards is not { Count: > 0 }) return false;
        Credit(awards);
        if (index != AllPersonalAwards) ShowOpenGiftView(index + 1, awards, giftBoxStartContainer);
        return true;
    }

    /// <summary>All that is still to be had when the race is over, in the save that ends it.</summary>
    private void PayPrizes()
    {
        var prizes = Merge([.. TakePersonalAwards(), .. Take(ToyCarRacingActivityUserModel.TeamAward) ?? []]);
        if (prizes.Count == 0 || PlayerData.current is not { } player) return;
        Endings.Pay(player, "race.title", TrackGotSource.ToyCarActivity, prizes);
        PlayerFiles.Save();
    }

    private List<SystemAwardItem> TakePersonalAwards() =>
        Merge(Enumerable.Range(0, ToyCarRacingActivityUserModel.PersonalAwards).SelectMany(i => Take(i) ?? []));

    /// <summary>Marks an award that was reached as given; none when it was not.</summary>
    private IReadOnlyList<SystemAwardItem>? Take(int index)
    {
        if (progress.awardsGotLog[index] != ToyCarRacingActivityUserModel.Reached) return null;
        progress.awardsGotLog[index] = ToyCarRacingActivityUserModel.Claimed;
        return index == ToyCarRacingActivityUserModel.TeamAward ? ToyCarActivityConfig.Current.GetTeamAwards() : progress.personalAwardConfs[index]?.awards;
    }

    private void Credit(IReadOnlyList<SystemAwardItem> awards)
    {
        if (UserModel.Current is not { } user) return;
        foreach (var award in awards) user.GetAward(award, TrackGotSource.ToyCarActivity);
        PlayerFiles.Save();
    }

    private static List<SystemAwardItem> Merge(IEnumerable<SystemAwardItem> awards) =>
    [
        .. awards.GroupBy(static award => (award.type, award.subType)).Select(static same => new SystemAwardItem(same.First())
        {
            num = same.Sum(static award => award.num),
        }),
    ];

    /// <summary>The counters hold back what is still in the box.</summary>
    private static void ShowOpenGiftView(int id, IReadOnlyList<SystemAwardItem> awards, RectTransform? container)
    {
        if (AssetUtility.InstantiatePrefab(ToyCarGiftBoxes.Path + id) is not { } box) return;
        if ((container ?? UIManager_N.Instance?.GetHolderByType(UIHolderType.Effect)) is { } start) start.Owner.Add(box);
        box.Transform.LocalPosition = Vector3.Zero;
        var (bar, coins) = (UserInfo.Current, SystemAwardItem.GetAwardNum(awards, SysteItemType.Diamond));
        var lives = new EnergyStruct(
            SystemAwardItem.GetAwardNum(awards, SysteItemType.Energy), SystemAwardItem.GetAwardNum(awards, SysteItemType.UnlimitEnergy));
        PopupPanelManager.Show<OpenGiftView>(new OpenGiftView.Data(awards, box)
        {
            introduceKey = id <= ToyCarRacingActivityUserModel.PersonalAwards ? "race.box" : "race.won",
            delayInfoGold = coins > 0 ? bar?.goldPropertyView.AddDelayInfo(float.MaxValue, coins, delayTimeNotSure: true) : null,
            delayInfoEnergy = lives != default ? bar?.energyPropertyView.AddDelayInfo(float.MaxValue, lives, delayTimeNotSure: true) : null,
        });
    }
}
