using Dressup;
using Popup;
using Velvet.GridCore;
using Velvet.Services;
using Velvet.Sessions;
using Velvet.Shop;
using Velvet.Tutorials;

namespace Velvet.Desktop.Playing;

/// <summary>What the automatic player does when it can, the most pressing things first.</summary>
internal static class PlayerHabits
{
    /// <summary>What a level may still ask for when more moves are worth their price.</summary>
    private const int LittleLeft = 4;

    /// <summary>What the next thing on the list cost when the player was at home.</summary>
    private static int price = int.MaxValue;

    private static readonly Habit[] Before = Habit.Each(
        "click Advert/Close", "click Question/Yes", "click First sight/Around",
        "click Guide/Trigger", "click Lesson/Trigger",
        "click PopupReward/Collect", "click PopupGameWin/Continue", "click PopupGameLose/Replay", "click PopupGameReplay/Stay", "click PopupGiveup/Stay",
        "click ObstaclesIntroducePanel/Continue",
        "click PopupMiniGameResult/Result", "click PopupQuitGame/Resume", "click PopupMessage/OK", "click PopupNotSaved/Play on", "click Notice/OK",
        "click PopupTaskDressup/Finish", "click Variants/Apply", "click Comments/Skip", "click Option 1", "click Story");

    private static readonly Habit[] GoOn = Habit.Each("click PopupGameOutOfMoves/Watch", "click PopupGameOutOfMoves/Buy", "click Add5/For free", "click Add5/Play on");
    private static readonly Habit[] Refill = Habit.Each("click PopupStaminaStore/Refill");
    private static readonly Habit[] Boosters = Habit.Each("click PopupGameStart/Booster 1", "click PopupGameStart/Booster 2", "click PopupGameStart/Booster 3");
    private static readonly Habit[] Play =
        Habit.Each("click PopupGameStart/Play", "click PopupLevelStart/Play", "click PopupLevelStart/Play on", "click Home/Fix", "click Home/Play");
    private static readonly Habit[] GoHome = Habit.Each("click PopupGameStart/Close", "click PopupLevelStart/Close");

    private static readonly Habit[] Dress = Habit.Each("click Home/Dress up");

    private static readonly Habit[] After = Habit.Each(
        "click Selection/Right/Card", "click Fix 1", "click Fix 2", "click Fix 3", "click Fix 4", "click Fix 5",
        "click Add5/Close", "click PopupPropOffer/Close", "swap sensibly");

    private static readonly Habit[] InTheWay = Habit.Each("click Close", "click Skip", "click Continue", "click Collect");

    /// <summary>What is done when nothing else helps.</summary>
    public static IEnumerable<Habit> Bored => [.. DayHabits.Bored, .. InTheWay];

    public static IEnumerable<Habit> Eager =>
    [
        .. Before,
        .. MapHabits.Eager,
        .. DayHabits.Eager,
        .. IsAlmostThere ? GoOn : [],
        .. CanRefill ? Refill : [],
        .. Boosters.Where(static (_, i) => World.First<PopupGameStart>()?.headStartBoosterViews[i].IsHinted is true),
        .. ChooseClothes() is { } wanted ? [Buying(wanted), .. Dress] : HasSavedUp || HasNoLives || MapHabits.LacksShovels || MapHabits.WantsToGo ? GoHome : Play,
        .. After,
    ];

    /// <summary>
    /// Nothing is touched while an advert runs, a new piece is explained, the collector counts what has come, or the curtain is in sight: behind it,
    /// "Play" works earlier than the buttons at the edges.
    /// </summary>
    public static bool IsWatching =>
        LoadingScreenController.IsInSight
        || World.First<AdvertScreen>() is { SecondsLeft: > 0 } || World.First<FirstSight>() is { IsBeingRead: true } || World.First<PopupCollector>() is { canClick: false };

    public static bool HasClothesToBuy => price < int.MaxValue;

    /// <summary>At home without lives, and without the coins for anything.</summary>
    public static bool HasNothingToDo =>
        PlayerData.current is { } player && !player.stamina.Available() && !CanRefill && !PlayerData.MiniGame() && ChooseClothes() is null
        && DressupController.Instance is { IsTouchEnabled: true } && PopupSystem.Instance?.IsShowingPopup() is false;

    /// <summary>Without lives in a level, where nothing else can be done then.</summary>
    private static bool HasNoLives => DressupController.Instance is null && PlayerData.current is { } player && !player.stamina.Available() && !CanRefill;

    private static bool CanRefill => PlayerData.current is { gemCount: >= PopupStaminaStore.Price };

    private static bool IsAlmostThere =>
        LevelEngines.Current?.Goals.Sum(static goal => goal.Left) <= LittleLeft
        && (World.First<PopupGameOutOfMoves>() is { buttonContinueAds.Item.Active: true }
            || PlayerData.current is { gemCount: >= PopupGameOutOfMoves.FullPrice } || World.First<AddFiveStep>() is not null);

    private static bool HasSavedUp => LoadSceneUtility.CurrentSceneName == LoadSceneUtility.Match3SceneName
        && (PlayerData.current is { } player && player.cointCount >= price || MapHabits.CanBuildSomething);

    /// <summary>Something on the list that can be paid for, or the end of the chapter. What is too dear is remembered.</summary>
    private static string? ChooseClothes()
    {
        if (DressupController.Instance is not { } home || PlayerData.current is not { } player) return null;
        home.UpdateVisibleTask();
        var cheapest = home.ActiveTasks.MinBy(static task => task.primary.costToUnlock.value)?.primary;
        price = cheapest?.costToUnlock.value ?? int.MaxValue;
        if (cheapest is null) return player.dressupData.AwaitsShow ? "Finish" : null;
        return price <= player.cointCount ? cheapest.id : null;
    }

    private static Habit Buying(string id) => Habit.Of($"click PopupTaskDressup/{id}/Buy");
}
