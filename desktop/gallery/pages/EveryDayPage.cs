/*
 * Offers a button for each state of the daily popups. Most go through Open, which begins a trial
 * player, lets the caller prepare it and then opens the popup, so that the popup finds its state
 * ready. The two fed pigs open their popup directly, with numbers of their own.
 */
using Popup;
using Velvet.Desktop.Staging;

namespace Velvet.Desktop.Gallery;

/// <summary>What there is every day, in each of its states.</summary>
[GalleryPage(PageGroup.Popups, "Every day", "icons/calendar")]
internal static class EveryDayPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        TrialPlayer.OpenServices();
        // Days count from 0, so 0, 4, 5 and 6 read "Day 1", "Day 5", "Day 6" and "Day 7". The fed
        // pigs state their result themselves: 34 and 9 give 43, but the full one stops at 80, not
        // 84.
        return new Openers("Every day",
        [
            .. new[] { 0, 4, 5, 6 }.Select(static day => ($"Day {day + 1}", (Action)(() => OpenDay(day)))),
            ("Taken", () => Open(PopupType.PopupDailyBonus, static player =>
            {
                // Both are needed for a bonus already taken: the day, and a time of receipt that
                // is now.
                player.currentDailyBonusDay = 3;
                player.lastReceiveDailyBonusTime = Now;
            })),
            ("Pig", () => Open(PopupType.PopupPiggyBank, static player => player.piggyBankData.gemCount = 34)),
            ("Full pig", () => Open(PopupType.PopupPiggyBank, static player =>
            {
                // The level is set before gems are stashed, so that OnStash works with it.
                player.piggyBankData.level = 2;
                Shop.PiggyBankUtility.OnStash(214);
            })),
            ("Fed pig", static () => Shop.PopupPiggyBankCollect.Open(new(Before: 34, Gems: 9, After: 43), static () => { })),
            ("Fed full pig", static () => Shop.PopupPiggyBankCollect.Open(new(Before: 75, Gems: 9, After: 80), static () => { })),
            ("Quests", () => Open(PopupType.PopupDailyQuest, static _ =>
            {
                // Quests are started first, so that the coins and the four won levels after it
                // count towards them; then the first is claimed.
                QuestUtility.Start();
                GlobalEventObserver.InvokeChangeCoinEvent(900);
                for (var i = 0; i < 4; i++) GlobalEventObserver.InvokeFinishLevelEvent(true, 6);
                QuestUtility.Claim(0);
            })),
            ("Slots", () => Open(PopupType.PopupSlotMachine, static player => player.gemCount = 100)),
            ("Jackpot", () =>
            {
                Open(PopupType.PopupSlotMachine, static player => player.gemCount = 100);
                // The popup has to be open by now, as it is looked up in the world.
                World.First<Activities.PopupSlotsMachine>()!.JackpotUI.UpdateJackpot();
            }),
            ("Wheel", () => Open(PopupType.PopupSpin, static player => player.gemCount = 50)),
            ("Wheel again", () => Open(PopupType.PopupSpin, static player => (player.freeSpinCount, player.lastSpinTime, player.gemCount) = (1, Now, 50))),
        ]);
    }

    internal static string Now => Foundation.DateTimeUtility.ToText(Foundation.DateTimeUtility.GetNow());

    private static void OpenDay(int day) => Open(PopupType.PopupDailyBonus, player => player.currentDailyBonusDay = day);

    internal static void Open(PopupType type, Action<PlayerData> prepare)
    {
        var player = TrialPlayer.Begin();
        player.match3Data.level = 20;
        // Runs after the level is set, so a caller could still choose another one, and before the
        // popup is built.
        prepare(player);
        PopupSystem.GetOpenBuilder().SetType(type).Open();
    }
}
