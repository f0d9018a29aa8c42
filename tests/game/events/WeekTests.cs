/*
 * Plays seven days in a row in one run and checks that three accounts of coins and gems agree: the
 * player's record, the counters on screen, and the sum of all change events. Each day moves the
 * clock, fires enough game events to finish the quests, switches the language, loads the home
 * scene and uses the daily popups one after another through Use. At the end the game restarts, and
 * the loaded record must match the last one.
 */
using Match3;
using Popup;
using Velvet.Activities;
using Velvet.App;
using Velvet.Popups;
using Velvet.Sessions;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

/// <summary>Seven evenings in one run, with everything that there is every day.</summary>
public sealed class WeekTests : SaveTest
{
    /// <summary>
    /// One entry a day, so the length also sets the number of days. The 7 plays expected of the
    /// slot machine depend on it.
    /// </summary>
    private static readonly string[] Languages = ["en", "ja", "ar", "de", "fr", "ru", "en"];

    private int earnedCoins, earnedGems;

    public WeekTests()
    {
        Texts.Load();
        QuestPool.Instance.BuildDictionary();
        Model.Instance.Load();
        GameScenes.Register();
        (Player.match3Data.level, Player.mainLevel, Player.match3Data.turnPlay) = (12, 12, 1);
        Player.dressupData.SetupNextStory();
        Player.gemCount = 1000;
        // Subscribed last, so the gems set above stay out of the sums. The test takes its starting
        // amounts later, after this.
        GlobalEventObserver.ChangeCoinEvent += CountCoins;
        GlobalEventObserver.ChangeGemEvent += CountGems;
    }

    private static PlayerData Player => PlayerData.current!;

    public override void Dispose()
    {
        // The events are static: without this they would go on calling a finished test.
        GlobalEventObserver.ChangeCoinEvent -= CountCoins;
        GlobalEventObserver.ChangeGemEvent -= CountGems;
        base.Dispose();
    }

    [Fact]
    public void CountersAndRecordAgreeAfterSevenDays()
    {
        var (coins, gems) = (Player.cointCount, Player.gemCount);
        for (var day = 0; day < Languages.Length; day++)
        {
            WallClock.Set(Noon.AddDays(day));
            QuestUtility.Start();
            Assert.Equal(0, QuestUtility.CompletedCount);
            PlayLevels();
            Texts.Choose(GameLanguage.All.First(language => language.Code == Languages[day]));
            Scenes.Load(LoadSceneUtility.DressupScene);
            Steps(150);
            // Closes whatever has opened by itself after the scene was loaded, so that Use starts
            // with no other popup.
            PopupSystem.Instance!.CloseAllPopupsImmediately();

            // Before the claim the bonus day equals the loop's day, 0 to 6. The seventh claim
            // turns it back to 0, as checked after the loop.
            Assert.Equal(day, Player.currentDailyBonusDay);
            Use<PopupDailyBonus>(PopupType.PopupDailyBonus, static popup => popup.ClaimButtonPressed());
            Use<PopupSpin>(PopupType.PopupSpin, static popup => popup.StartSpin());
            Use<PopupSlotsMachine>(PopupType.PopupSlotMachine, static popup => popup.ButtonSpinGem());
            TakeQuests();
        }
        var bar = World.First<CurrencyUIView>()!;
        Assert.Equal((Player.cointCount, Player.gemCount), (bar.coinButton.Number.Value, bar.gemButton.Number.Value));
        // Fails if any coin or gem changes without its event, or with another amount than the
        // event tells.
        Assert.Equal((coins + earnedCoins, gems + earnedGems), (Player.cointCount, Player.gemCount));
        Assert.Equal((0, 7), (Player.currentDailyBonusDay, Player.PlaySlotsNumber));
        // Read before the restart, since Player gives the newly loaded record afterwards. Boosters
        // builds a new array, so the values kept here do not change with the record.
        var (last, boosters) = ((Player.cointCount, Player.gemCount), Boosters());
        Restart();
        Model.Instance.Load();
        Assert.Equal(last, (Player.cointCount, Player.gemCount));
        Assert.Equal(boosters, Boosters());
        Assert.Empty(Errors);
    }

    /// <summary>A long evening on the boards, in which every quest is done.</summary>
    private static void PlayLevels()
    {
        // Gives first and takes the same amount afterwards, so the purse covers it and ends where
        // it was. Quests for earning and for spending both see the amounts, and the signed sums of
        // the events come to zero.
        foreach (var sign in new[] { 1, -1 })
        {
            Player.Receive(RewardType.CurrencyCoin, sign * 20_000, "test");
            Player.Receive(RewardType.CurrencyGem, sign * 500, "test");
        }
        // Fifty losses and then fifty wins, so that the wins come in an unbroken row.
        foreach (var isWon in new[] { false, true })
        {
            for (var i = 0; i < 50; i++)
            {
                GlobalEventObserver.InvokeFinishLevelEvent(isWon, 9);
                GlobalEventObserver.InvokeDressupUnlockEvent();
                GlobalEventObserver.InvokeRocketEvent(isWon);
                foreach (var ability in Enum.GetValues<ItemType>()) GlobalEventObserver.InvokeTriggerSpecialAbilityEvent(ability);
                foreach (var booster in Enum.GetValues<HeadStartBoosterType>()) GlobalEventObserver.InvokeUseHeadStartBoosterEvent(booster);
                foreach (var booster in Enum.GetValues<CashItem>()) GlobalEventObserver.InvokeUseIngameBoosterEvent(booster);
            }
        }
    }

    private static void TakeQuests()
    {
        // Quests are claimed before the chests, whose progress they make. Each chest gets a popup
        // of its own, because Use closes all popups at its end.
        Use<PopupQuest>(PopupType.PopupDailyQuest, static popup =>
        {
            for (var i = 0; i < QuestUtility.QuestsOfDay; i++) popup.OnClaim(i);
        });
        Use<PopupQuest>(PopupType.PopupDailyQuest, static popup => popup.UnboxProgress_3Quests());
        Use<PopupQuest>(PopupType.PopupDailyQuest, static popup => popup.UnboxProgress_7Quests());
        Use<PopupQuest>(PopupType.PopupDailyQuest, static popup => popup.UnboxProgress_10Quests());
        Assert.Equal((QuestUtility.QuestsOfDay, false), (QuestUtility.CompletedCount, QuestUtility.HasReward));
    }

    /// <summary>Opens a popup, does something in it, and takes what comes of that.</summary>
    private static void Use<T>(PopupType type, Action<T> act) where T : PopupBase
    {
        var popup = PopupSystem.GetOpenBuilder().SetType(type).Open<T>()!;
        Steps(60);
        act(popup);
        // The && binds before the ||: at least 60 steps are always made, and up to 600 while there
        // is neither a reward popup nor a popup that can be closed. Running out of steps is no
        // failure here; it shows in the checks that follow.
        for (var i = 0; i < 600 && World.First<PopupReward>() is null && !popup.CanClose() || i < 60; i++) Steps(1);
        Steps(60);
        // Not every act ends in a reward popup, so none is no error.
        World.First<PopupReward>()?.PlayCollectItems();
        Steps(100);
        PopupSystem.Instance!.CloseAllPopupsImmediately();
    }

    private static int[] Boosters() => [.. Player.match3Data.ingameBooster, .. Player.match3Data.headStartBoosterCounts];

    /// <summary>
    /// Spending arrives as a negative change, so the sum is the net change since the constructor.
    /// </summary>
    private void CountCoins(int change) => earnedCoins += change;
    private void CountGems(int change) => earnedGems += change;
}
