/*
 * Puts the trial player into a chosen state and then opens the popup that shows it. Most entries
 * hand EveryDayPage.Open a popup type and a function that prepares the player. The entries about
 * ended events instead gather results through Endings and show them with one call of Tell.
 * OpenServices runs once, before the list of openers is made.
 */
using Popup;
using Velvet.Activities;
using Velvet.Desktop.Staging;
using Velvet.Home;
using Velvet.Popups;

namespace Velvet.Desktop.Gallery;

/// <summary>Presents for what is gathered, for wins, for time played, for a chapter and for coming back, and free gems, in each of their states.</summary>
[GalleryPage(PageGroup.Popups, "Presents", "icons/party")]
internal static class PresentsPage
{
    /// <summary>
    /// The opponents plus one for the player; it serves as the number of places in a race.
    /// </summary>
    private const int Cars = ToyCarRacingActivityController.NPC_COUNT + 1;

    public static SceneObject Build(GalleryStage stage)
    {
        TrialPlayer.OpenServices();
        return new Openers("Presents",
        [
            ("Collector", () => OpenCollector(gathered: 620, shown: 120)),
            ("Collector ends", () => OpenCollector(gathered: 11000, shown: 11000)),
            ("Tree", OpenTree),
            ("Second win", () => EveryDayPage.Open(PopupType.PopupChristmasReward, static player => (player.WinStreakCount, player.WinStreakAnim) = (2, true))),
            ("Sixth win", () => EveryDayPage.Open(PopupType.PopupChristmasReward, static player => (player.WinStreakCount, player.WinStreakAnim) = (6, true))),
            ("Time played", () => OpenClock(minutes: 24)),
            ("All presents", () => EveryDayPage.Open(PopupType.PopupRewardOline, static player =>
            {
                // A count of seconds, as in OpenClock, so a little over an hour.
                player.start = 3700;
                player.ReceiveRewardOnline = EveryDayPage.Now;
            })),
            .. new[] { 0, 4, 5 }.Select(static pack => ($"Free gems {pack + 1}", (Action)(() => EveryDayPage.Open(PopupType.PopupFreeGemAds, player =>
            {
                // The index counts from zero while the button counts from one: pack 4 stands
                // behind "Free gems 5".
                player.freeGemAdCounter = pack;
                player.nextFreeGemAdTime = Foundation.DateTimeUtility.ToText(Foundation.DateTimeUtility.GetUtcNow().AddHours(21));
            })))),
            ("Chapter", () => EveryDayPage.Open(PopupType.PopupDecorCompletedReward, static player =>
            {
                player.dressupData.Initialize();
                player.dressupData.owedChapterId = "first-glow";
                TrialPlayer.BuyChapter(player.dressupData);
            })),
            ("Back again", () =>
            {
                var player = TrialPlayer.Begin();
                player.next3DaysGiftTime = EveryDayPage.Now;
                Greeting.ShowNext(player, isOffer: false);
            }),
            ("One end", () => TellEnds(1)),
            ("Five ends", () => TellEnds(5)),
            ("A place", static () =>
            {
                // The place equals the number of cars, so this tells of the last place, and
                // nothing is paid before it.
                Endings.TellPlace(TrialPlayer.Begin(), "race.title", Cars, Cars);
                Endings.Tell();
            }),
        ]);
    }

    /// <summary>Tells the ends of so many events, each with everything that the player can have earned there without taking it.</summary>
    private static void TellEnds(int count)
    {
        // The player is begun first because the functions below capture it to pay into it.
        var player = TrialPlayer.Begin();
        _ = TrialPlayer.BeginOnHill();
        ToyCarActivityConfig.Current.Init();
        // These are functions and not results, so an end that is not taken pays nothing, and
        // GetTeamAwards is read only after Init has run.
        Action[] ends =
        [
            () =>
            {
                Endings.Pay(player, "race.title", TrackGotSource.ToyCarActivity, ToyCarActivityConfig.Current.GetTeamAwards()!);
                Endings.TellPlace(player, "race.title", 1, Cars);
            },
            () => Endings.Pay(player, "collector.title", new("", [.. CollectorUtility.CollectorCheckpoint.Select(static present => (present.type, present.count))])),
            () => Endings.Pay(player, "quests.title", new(
                "",
                (RewardType.CurrencyGem, 64),
                (RewardType.CurrencyStaminaInf, 900),
                (RewardType.StartBoosterMove, 2),
                (RewardType.IngameBoosterHammer, 1))),
            () => Endings.Pay(player, "online.title", new("", [.. RewardOnlineBonusUtility.Packs.SelectMany(static pack => pack.Rewards)])),
            () => Endings.Pay(player, "christmas.title", ChristmasPanel.ChristmasEventUtility.Parcels[2]),
        ];
        // The order of the array decides what is told: a count of 1 runs only the race, 5 runs
        // them all. Tell comes once, after the last payment, so the ends are told from one
        // gathered set.
        foreach (var end in ends.Take(count)) end();
        Endings.Tell();
    }

    private static void OpenCollector(int gathered, int shown) => EveryDayPage.Open(PopupType.PopupCollector, player =>
    {
        var data = player.collectorData;
        // The shown count is stored first because claimedPackIndex is read below while it stands.
        // The last step then raises the count to what was gathered and lets the slider move only
        // if that is more: 620 over 120 moves, 11000 over 11000 does not.
        data.itemCount = shown;
        data.SliderCanMove = false;
        // Marks at most the first two packs as claimed. An index of -1 gives an empty list, 0
        // gives pack 0, and 1 or more gives packs 0 and 1.
        data.claimedPacks = [.. Enumerable.Range(0, Math.Min(2, data.claimedPackIndex + 1))];
        // Replaces the list above with the packs before claimedPackIndex, which leaves the pack at
        // that index unclaimed. The index must not be negative here, or Range throws.
        if (shown == gathered) data.claimedPacks = [.. Enumerable.Range(0, data.claimedPackIndex)];
        (data.itemCount, data.SliderCanMove) = (gathered, gathered > shown);
    });

    /// <summary>Outside of its season the tree would close at once, so the clock is set to a day before Christmas.</summary>
    private static void OpenTree()
    {
        // The clock is touched only when no time remains; within the season it stays as it is.
        if (ChristmasPanel.ChristmasEventUtility.GetRemainingTimeInSeconds() <= 0) WallClock.Set(new(ChristmasPanel.ChristmasEventUtility.GetYearOfYear(), 12, 24));
        EveryDayPage.Open(PopupType.PopupChristmasEvent, static player => player.WinStreakCount = 3);
    }

    /// <summary>
    /// Turns minutes into the seconds that start holds: 24 becomes 1440.
    /// </summary>
    private static void OpenClock(int minutes) => EveryDayPage.Open(PopupType.PopupRewardOline, player =>
        (player.start, player.currentReward_Pack, player.pack, player.onlineDay) = (60 * minutes, 1, true, EveryDayPage.Now));
}
