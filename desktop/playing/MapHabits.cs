using Velvet.Activities;
using Velvet.GridCore;
using Velvet.HomeMap;
using Velvet.Popups;
using Velvet.Sessions;

namespace Velvet.Desktop.Playing;

/// <summary>
/// What the automatic player does with the house on the hill and the island: she looks in once a visit, and whenever stars are enough for a task or coins for a look.
/// She builds, sees what runs there, plays on the beach while she has shovels, and comes back.
/// </summary>
internal static class MapHabits
{
    private static readonly Habit[] Go = Habit.Each("click Home/House");
    private static readonly Habit[] Build = Habit.Each("click Next task/Task");
    private static readonly Habit[] Sail = Habit.Each("click Island", "click House");
    private static readonly Habit[] Leave = Habit.Each("click Dressing room");
    private static readonly Habit[] Play = Habit.Each("click Play");
    private static readonly Habit[] GoToBeach = Habit.Each($"click {ActivityType.Summer_Event_A}/Card");
    private static readonly Habit[] Dig = Habit.Each("click Hud/Play");
    private static readonly Habit[] Wake = Habit.Each("click BeachParty_BuyShovel/Wake", "click Shovel counter/Shovels");
    private static readonly Habit[] LeaveBeach = Habit.Each("click Hud/Home");

    private static readonly Habit[] Name = Habit.Each("text Mila");
    private static readonly Habit[] TakeGift = Habit.Each("click Veil");
    private static readonly Habit[] PickCar = Habit.Each("click ToyCarRacing_Choose/Car 4");
    private static readonly Habit[] Race = Habit.Each("click ToyCarRacing_Choose/Join");

    /// <summary>Events ask whether the player really wants to leave a level: she does when it has no moves left, and stays otherwise.</summary>
    private static readonly Habit[] Stay = Habit.Each("click BeachParty_ShovelReduce/Stay", "click ToyCarRacing_GiveUp/Stay", "click LuckyStreak_QuitComfirm/Keep playing");
    private static readonly Habit[] GiveUp = Habit.Each("click BeachParty_ShovelReduce/Leave", "click ToyCarRacing_GiveUp/Leave", "click LuckyStreak_QuitComfirm/Leave");

    /// <summary>Whatever the map asks for comes first.</summary>
    private static readonly Habit[] Answer =
    [
        .. Stay,
        .. Habit.Each(
            "click Skipping/Skip",
            "click RoomCompeleteBox/OK",
            "click TaskUpdateUI/OK",
            "click NoticeBox/Yes",
            "click SkinCustomizePanel/Place",
            "click InputNameBox/OK",
            "click Closeup",
            "click 3.Looks",
            "click 4.Hold",
            "click Alert/OK",
            "click BeachParty_RuleIntro/OK",
            "click Beachparty_MainPanel/Go",
            "click BeachParty_TreasureBox/Collect",
            "click BeachParty_BuyShovel/Close",
            "click ToyCarRacing_Start/Join",
            "click ToyCarRacing_Joined/Start",
            "click ToyCarRacing_Main/Continue",
            "click MapUILuckyStreak/OK",
            "click GameBonusBox/Go"),
    ];

    /// <summary>Steps for which she looks around before she leaves: events come to her only there.</summary>
    private const int LookAround = 240;

    /// <summary>She pays for shovels only when she has this many times their price.</summary>
    private const int PlentyOfShovels = 6;

    private static bool hasLookedIn;
    private static int coinsAtLeaving;
    private static long busyAt;

    /// <summary>A level of the beach is on offer, and she has no shovel to begin it with.</summary>
    public static bool LacksShovels => BeachActivityController.Current is { Progress.energyLeft: 0 }
        && World.First<LevelStart>() is not null && GameManager_N.Instance?.GetLevelStatus(LevelStart.LevelId)?.IsBeachActivityLevel() is true;

    public static bool CanBuildSomething => PlayerData.GetLevel() >= HomeScene.FirstLevelOfMap && CanBuild();

    public static IEnumerable<Habit> Eager
    {
        get
        {
            if (World.First<AddFiveStep>() is not null) return GiveUp;
            if (World.First<OpenGiftView>() is not null) return TakeGift;
            if (LookHabits.Choosing is { } choice) return choice;
            if (BeachScreen.Current is not null)
                return HasSavedUp ? [.. Answer, .. LeaveBeach] : [.. CanWake ? Wake : [], .. Answer, .. CanDig ? Dig : LeaveBeach];
            if (MapScreen.Current is not { } map) return WantsToGo ? [.. Answer, .. Go] : Answer;
            if (!map.IsAtRest) busyAt = Clock.Step;
            return [.. WantsName ? Name : [], .. Cars, .. Answer, .. map.IsAtRest ? Choose(map) : []];
        }
    }

    private static Habit[] Cars => World.First<ToyCarRacingActivitySelectTeamUI>() is { } choice ? choice.joinBtn.CanBeUsed ? Race : PickCar : [];

    private static bool WantsName => World.First<InputNameBox>() is { input: { IsFocused: true, Text: "" } };

    /// <summary>She is to look at the map now: whatever else could be played has to wait.</summary>
    public static bool WantsToGo => MapScreen.Current is null && BeachScreen.Current is null
        && (HasSavedUp || (!hasLookedIn && PlayerData.GetLevel() >= HomeScene.FirstLevelOfMap));

    /// <summary>Stars are enough for a task, or coins for a look.</summary>
    private static bool HasSavedUp => CanBuildSomething || WantsLook;

    /// <summary>
    /// Her coins are enough for a look that was too dear when she left the map. Looks that she could have had then don't count: somebody may sit on that thing.
    /// </summary>
    private static bool WantsLook => hasLookedIn && !PlayerHabits.HasClothesToBuy && LookHabits.GreatestCost > coinsAtLeaving;

    /// <summary>None when there is no party, or nothing left to do there.</summary>
    private static int? Shovels =>
        BeachActivityController.Current is { Progress.isCompleted: false } party && party.GetActivityStatus() == ActivityStatus.Started
            ? party.Progress.energyLeft
            : null;

    private static bool CanDig => Shovels > 0;

    /// <summary>She pays for new shovels when she has many coins and needs none of them for clothes.</summary>
    private static bool CanWake => !PlayerHabits.HasClothesToBuy && Shovels == 0
        && PlayerData.current?.cointCount >= PlentyOfShovels * BeachActivityConfig.Current.energyPrice;

    private static UserModel? User => UserModel.Current;

    private static Habit[] Choose(MapScreen map)
    {
        hasLookedIn = true;
        coinsAtLeaving = PlayerData.current?.cointCount ?? 0;
        // A lesson lets nothing through but what it points at.
        if (World.First<Tutorial_N>() is not null) return [.. Build, .. Play];
        if (HasEnds(map) || CanBuild(map.IsHere)) return Build;
        if (CanBuild()) return Sail;
        if (Clock.Step < busyAt + LookAround) return [];
        return [.. LookHabits.Next(map, Sail), .. CanDig ? GoToBeach : Leave];
    }

    private static bool HasEnds(MapScreen map) => User is { } user && user.EndedBuilds.Exists(map.CanShowEnd);

    /// <summary>The bubble of each map points at a task that can be begun.</summary>
    private static bool CanBuild(Predicate<string>? isHere = null) => User is { } user
        && user.GetTasks(TaskStatus.Active).Exists(id => isHere?.Invoke(id) is not false && Builders.CanBegin(user, id));
}
