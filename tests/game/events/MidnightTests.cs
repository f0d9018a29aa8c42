using Popup;
using Velvet.Activities;
using Velvet.Adverts;
using Velvet.Popups;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

/// <summary>What begins on one day and ends on the next pays what it was when it began, once, and takes nothing from the new day.</summary>
public sealed class MidnightTests : SaveTest
{
    private static readonly DateTime Before = Noon.Date.AddDays(1).AddSeconds(-10), After = Before.AddSeconds(30);

    private static readonly Dictionary<string, Case> Cases = new()
    {
        ["a bonus"] = new(PopupType.PopupDailyBonus, static popup => ((PresentPopup)popup).ClaimButtonPressed(), 300, DailyBonusUtility.Available),
        ["a doubled bonus"] = new(PopupType.PopupDailyBonus, static popup => ((PresentPopup)popup).X2BonusPressed(), 600, DailyBonusUtility.Available) { IsAdvert = true },
        ["a present for time played"] = new(PopupType.PopupRewardOline, static popup => ((PresentPopup)popup).ClaimButtonPressed(), 200, IsNewDayOfTime),
        ["a doubled one"] = new(PopupType.PopupRewardOline, static popup => ((PresentPopup)popup).X2BonusPressed(), 400, IsNewDayOfTime) { IsAdvert = true },
        ["a free turn of the wheel"] = new(PopupType.PopupSpin, static popup => ((PopupSpin)popup).StartSpin(), null, SpinUtility.Available) { Turns = 0 },
        ["one for an advert"] = new(PopupType.PopupSpin, static popup => ((PopupSpin)popup).ButtonSpinAds(), null, SpinUtility.Available) { IsAdvert = true },
    };

    private readonly AdvertsStandIn adverts = new();

    public MidnightTests()
    {
        WallClock.Set(Before);
        Start();
        Player.match3Data.level = 12;
        _ = RewardOnlineBonusUtility.Online;
        Player.start = 1300;
    }

    public static TheoryData<string> Names => new(Cases.Keys);

    private static PlayerData Player => PlayerData.current!;
    private static int Belongings => Player.cointCount + Player.gemCount + Player.match3Data.ingameBooster.Sum() + Player.match3Data.headStartBoosterCounts.Sum();

    [Theory]
    [MemberData(nameof(Names))]
    public void ItPaysWhatItWasAndLeavesTheNewDayAlone(string name)
    {
        var given = Cases[name];
        (Player.freeSpinCount, Player.lastSpinTime) = (1, given.Turns == 0 ? "" : DateTimeUtility.ToText(Before));
        var popup = Open(given.Popup);
        var before = Belongings;
        adverts.Delay = 1;
        if (given.IsAdvert) given.Press(popup);
        WallClock.Set(After);
        Steps(5);
        if (!given.IsAdvert) given.Press(popup);
        for (var i = 0; i < 2; i++) given.Press(popup);
        Steps(300);
        if (given.Coins is { } coins) Assert.Equal(before + coins, Belongings);
        else Assert.NotEqual(before, Belongings);
        Assert.True(given.IsNewDayWhole());
        Assert.Empty(Player.deals);
    }

    /// <summary>Nobody has watched the advert, but the present was there.</summary>
    [Theory]
    [InlineData(PopupType.PopupDailyBonus, 300)]
    [InlineData(PopupType.PopupRewardOline, 200)]
    public void WhatAnAdvertWouldHaveDoubledIsStillThereWhenTheGameEndsInIt(PopupType type, int coins)
    {
        var popup = (PresentPopup)Open(type);
        popup.X2BonusPressed();
        Restart();
        WallClock.Set(After);
        Start();
        var before = Player.cointCount;
        popup = (PresentPopup)PopupSystem.GetOpenBuilder().SetType(type).Open()!;
        Steps(90);
        popup.ClaimButtonPressed();
        Assert.Equal(before + coins, Player.cointCount);
    }

    [Fact]
    public void APresentOfYesterdayStandsBesideTheTimeThatHasBroughtIt()
    {
        var popup = (PopupRewardOnline)Open(PopupType.PopupRewardOline);
        Assert.Equal("00:21:41", popup.timeText.Label.Text);
        WallClock.Set(After);
        Steps(90);
        Assert.Equal("00:20:00", popup.timeText.Label.Text);
    }

    /// <summary>The second present for time played only waits where its window is opened. Elsewhere it would be paid with the new day, too.</summary>
    private static PopupBase Open(PopupType type)
    {
        Player.currentReward_Pack = type is PopupType.PopupRewardOline ? 1 : 2;
        var popup = PopupSystem.GetOpenBuilder().SetType(type).Open()!;
        Steps(90);
        return popup;
    }

    private static bool IsNewDayOfTime() => RewardOnlineBonusUtility.GetCurrentPack() == 0 && RewardOnlineBonusUtility.Online is > 0 and < 30;

    private void Start()
    {
        Model.Instance.Load();
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        (Platform.Adverts, Platform.Mediation) = (adverts, new MediationStandIn { Mood = StandInMood.NoFill });
        _ = AdvertisementManager.Instance;
        Steps(10);
    }

    /// <param name="Popup">Where it is taken.</param>
    /// <param name="Press">Takes it.</param>
    /// <param name="Coins">What it gives; none for a prize that is drawn.</param>
    /// <param name="IsNewDayWhole">The new day has lost nothing.</param>
    private sealed record Case(PopupType Popup, Action<PopupBase> Press, int? Coins, Func<bool> IsNewDayWhole)
    {
        /// <summary>Midnight comes while it runs; otherwise before the press.</summary>
        public bool IsAdvert { get; init; }

        /// <summary>How many turns of the wheel were taken on the old day.</summary>
        public int Turns { get; init; } = 1;
    }
}
