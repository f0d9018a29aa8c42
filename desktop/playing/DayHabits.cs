using Dressup;
using Popup;
using Velvet.Activities;
using Velvet.Home;
using Velvet.Shop;

namespace Velvet.Desktop.Playing;

/// <summary>What the automatic player does with all that is there every day: she takes what costs no money, and plays for gems that she can spare.</summary>
internal static class DayHabits
{
    /// <summary>Gems that stay for lives and more moves.</summary>
    private const int Savings = 2 * PopupStaminaStore.Price;

    /// <summary>Pulls at the slot machine for each level that she reached, however many gems she has.</summary>
    private const int MostPulls = 10;

    private const int QuestsInSight = 5;

    /// <summary>A present shows its button, too, when it lies this near to the middle of the collector's list.</summary>
    private const float InSight = 0.7f;

    /// <summary>What waits behind these costs money.</summary>
    private static readonly PopupType[] Sold = [PopupType.PopupPiggyBank];

    /// <summary>The latest level at which she sat down at the slot machine, and her pulls until then.</summary>
    private static (int Level, int Pulls) seat;

    /// <summary>What is done in the popups of a day, and when: a popup is closed once nothing is left in it.</summary>
    private static readonly (Habit Habit, Func<bool> IsWanted)[] Steps =
    [
        Step("click PopupDailyBonus/Claim"),
        Step("click PopupWelcomeBack/Collect"),
        Step("click PopupChristmasReward/Collect"),
        Step("click PopupDecorCompletedReward/Stage"),
        Step("click PopupRewardOline/Claim"),
        Step("click PopupFreeGemAds/Free"),
        Step("click PopupFreeGemAds/Watch"),
        Step("click PopupDailyQuest/Claim"),
        Step("click PopupDailyQuest/Chest 3", static () => QuestUtility.CanOpen(0)),
        Step("click PopupDailyQuest/Chest 7", static () => QuestUtility.CanOpen(1)),
        Step("click PopupDailyQuest/Chest 10", static () => QuestUtility.CanOpen(2)),
        Step("click PopupSpin/Spin"),
        Step("click PopupSlotMachine/Spin", static () => WantsToPull),
        Step("click PopupCollector/Claim"),
        Step("click PopupDailyBonus/Close"),
        Step("click PopupChristmasEvent/Close"),
        Step("click PopupRewardOline/Close"),
        Step("click PopupFreeGemAds/Close"),
        Step("click PopupDailyQuest/Close", static () => !QuestUtility.HasReward),
        Step("click PopupSpin/Close"),
        Step("click PopupSlotMachine/Close"),
        Step("click PopupCollector/Close", static () => !CollectorUtility.IsClaimable()),
        Step("click PopupPiggyBank/Close"),
        Step("click PopupRating/Close"),
    ];

    /// <summary>What can be taken may lie outside the visible part of a list, so the list is pulled.</summary>
    private static readonly (Habit Habit, Func<bool> IsWanted)[] Searches =
    [
        Step("drag PopupDailyQuest/List by 0 500", static () => FirstDoneQuest >= QuestsInSight),
        Step("drag PopupDailyQuest/List by 0 -500", static () => FirstDoneQuest is >= 0 and < QuestsInSight),
        Step("drag PopupCollector/List by 0 300", static () => WayToPresent < -InSight),
        Step("drag PopupCollector/List by 0 -300", static () => WayToPresent > InSight),
    ];

    public static IEnumerable<Habit> Bored => Wanted(Searches);

    public static IEnumerable<Habit> Eager
    {
        get
        {
            if (PopupSystem.Instance?.IsShowingPopup() is true) return Wanted(Steps);
            if (LetterHabits.AtBox is { } answers) return answers;
            if (DressupController.Instance is not { IsTouchEnabled: true } || PlayerData.current is not { } player) return [];
            if (Next(player) is { } button) return [Habit.Of($"click Home/{button.Name}")];
            return LetterHabits.Eager;
        }
    }

    private static bool WantsToPull
    {
        get
        {
            if (PlayerData.current is not { gemCount: > Savings } player) return false;
            if (seat.Level != player.mainLevel) seat = (player.mainLevel, player.PlaySlotsNumber);
            return player.PlaySlotsNumber < seat.Pulls + MostPulls;
        }
    }

    /// <summary>The first quest whose gems wait; -1 for none.</summary>
    private static int FirstDoneQuest => PlayerData.current?.questData.allQuest.FindIndex(static quest => quest.IsCompleted() && !quest.Claimed()) ?? -1;

    /// <summary>How far above the middle of the collector's list the first present lies that can be taken, in halves of the list.</summary>
    private static float WayToPresent
    {
        get
        {
            if (World.First<PopupCollector>() is not { } popup) return 0;
            var present = popup.collectorPacks.Index().FirstOrDefault(static pack => CollectorUtility.CanClaim(pack.Index)).Item;
            return present is null ? 0 : popup.View.Rect.PointToLocal(present.Rect.Position).Y / (popup.View.Rect.Height / 2);
        }
    }

    private static IEnumerable<Habit> Wanted((Habit Habit, Func<bool> IsWanted)[] steps) => steps.Where(static step => step.IsWanted()).Select(static step => step.Habit);

    private static HomeButton? Next(PlayerData player) =>
        HomeEvent.All.Where(static row => row.Button is not null && !Sold.Contains(row.Popup)).OrderBy(static row => row.Button!.Rank)
            .FirstOrDefault(row => row.IsRunning(player) && IsWorthALook(row, player))?.Button;

    private static bool IsWorthALook(HomeEvent row, PlayerData player) => row.Popup switch
    {
        PopupType.PopupFreeGemAds => row.IsWaiting!(player) && FreeGemAdsUtility.GetCurrentRewardCount().type is not FreeGemType.IAP,
        PopupType.PopupSlotMachine => WantsToPull,
        PopupType.PopupCollector => CollectorUtility.Available() && CollectorUtility.IsClaimable(),
        _ => row.IsWaiting?.Invoke(player) is true,
    };

    private static (Habit Habit, Func<bool> IsWanted) Step(string act, Func<bool>? isWanted = null) => (new(act), isWanted ?? (static () => true));
}
