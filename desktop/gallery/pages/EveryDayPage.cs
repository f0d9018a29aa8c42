using Popup;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>What there is every day, in each of its states.</summary>
[GalleryPage(PageGroup.Popups, "Every day", "icons/calendar")]
internal static class EveryDayPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        if (Shop.IAPManager.Instance is null || Adverts.AdvertisementManager.Instance is null) stage.Say("There is no store");
        return new Openers("Every day",
        [
            .. new[] { 0, 4, 5, 6 }.Select(static day => ($"Day {day + 1}", (Action)(() => OpenDay(day)))),
            ("Taken", () => Open(PopupType.PopupDailyBonus, static player =>
            {
                player.currentDailyBonusDay = 3;
                player.lastReceiveDailyBonusTime = Now;
            })),
            ("Pig", () => Open(PopupType.PopupPiggyBank, static player => player.piggyBankData.gemCount = 34)),
            ("Full pig", () => Open(PopupType.PopupPiggyBank, static player =>
            {
                player.piggyBankData.level = 2;
                Activities.PiggyBankUtility.OnStash(214);
            })),
            ("Fed pig", () => Open(PopupType.PopupPiggyBankCollect, static player => player.piggyBankData.gemCount = 34)),
            ("Fed full pig", () => Open(PopupType.PopupPiggyBankCollect, static player => player.piggyBankData.gemCount = 75)),
            ("Quests", () => Open(PopupType.PopupDailyQuest, static _ =>
            {
                Activities.QuestUtility.Start();
                App.GlobalEventObserver.InvokeChangeCoinEvent(900);
                for (var i = 0; i < 4; i++) App.GlobalEventObserver.InvokeFinishLevelEvent(true, 6);
            })),
            ("Back again", () =>
            {
                var player = TrialPlayer.Begin();
                player.next3DaysGiftTime = Now;
                Activities.Greeting.ShowNext(player, isOffer: false);
            }),
            ("Collector", () => OpenCollector(gathered: 620, shown: 120)),
            ("Collector ends", () => OpenCollector(gathered: 11000, shown: 11000)),
            ("Tree", () => Open(PopupType.PopupChristmasEvent, static player => player.WinStreakCount = 3)),
            ("Second win", () => Open(PopupType.PopupChristmasReward, static player => (player.WinStreakCount, player.WinStreakAnim) = (2, true))),
            ("Sixth win", () => Open(PopupType.PopupChristmasReward, static player => (player.WinStreakCount, player.WinStreakAnim) = (6, true))),
            ("Time played", () => OpenClock(minutes: 24)),
            ("All presents", () => Open(PopupType.PopupRewardOline, static player =>
            {
                player.start = 3700;
                player.ReceiveRewardOnline = Now;
            })),
            .. new[] { 0, 4, 5 }.Select(static pack => ($"Free gems {pack + 1}", (Action)(() => Open(PopupType.PopupFreeGemAds, player =>
            {
                player.freeGemAdCounter = pack;
                player.nextFreeGemAdTime = Foundation.DateTimeUtility.ToText(Foundation.DateTimeUtility.GetNow().AddHours(21));
            })))),
            ("Chapter", () => Open(PopupType.PopupDecorCompletedReward, static player =>
            {
                player.dressupData.Initialize();
                player.dressupData.owedChapterId = "first-glow";
                player.dressupData.GetChapterData()!.items = [.. Dressup.ChapterView.LoadCurrent()!.taskView.Select(static task => new Dressup.UnlockedItemData { id = task.primary.id })];
            })),
            ("Slots", () => Open(PopupType.PopupSlotMachine, static player => player.gemCount = 100)),
            ("Wheel", () => Open(PopupType.PopupSpin, static player => player.gemCount = 50)),
            ("Wheel again", () => Open(PopupType.PopupSpin, static player => (player.freeSpinCount, player.lastSpinTime, player.gemCount) = (1, Now, 50))),
        ]);
    }

    private static string Now => Foundation.DateTimeUtility.ToText(Foundation.DateTimeUtility.GetNow());

    private static void OpenCollector(int gathered, int shown) => Open(PopupType.PopupCollector, player =>
    {
        var data = player.collectorData;
        data.itemCount = shown;
        data.SliderCanMove = false;
        data.claimedPacks = [.. Enumerable.Range(0, Math.Min(2, data.claimedPackIndex + 1))];
        if (shown == gathered) data.claimedPacks = [.. Enumerable.Range(0, data.claimedPackIndex)];
        (data.itemCount, data.SliderCanMove) = (gathered, gathered > shown);
    });

    private static void OpenClock(int minutes) => Open(PopupType.PopupRewardOline, player =>
        (player.start, player.currentReward_Pack, player.pack, player.onlineDay) = (60 * minutes, 1, true, Now));

    private static void OpenDay(int day) => Open(PopupType.PopupDailyBonus, player => player.currentDailyBonusDay = day);

    private static void Open(PopupType type, Action<PlayerData> prepare)
    {
        var player = TrialPlayer.Begin();
        player.match3Data.level = 20;
        prepare(player);
        PopupSystem.GetOpenBuilder().SetType(type).Open();
    }
}
