using System.Collections;
using System.Runtime.CompilerServices;
using Velvet.Home;
using Velvet.HomeMap;
using Velvet.Popups;
using Velvet.Sessions;

namespace Velvet.Activities;

/// <summary>Where the race shows itself: on the maps, on Play, before a level is given up, and with a scene at its beginning and its end.</summary>
public sealed partial class ToyCarRacingActivityController
{
    /// <summary>Hearts that the player has, and that are still to fly to the card of the race.</summary>
    private int heartsToFly;

    [ModuleInitializer]
    internal static void TellStakes() =>
        LevelStakes.Add(static () => ToyCarRacingActivityLvBtnDeco.Picture, static () => Current?.GetIsShowAwardsInLevel() is true ? HeartsOfLevel : 0);

    [ModuleInitializer]
    internal static void Register() => ActivityFace.Add(new(ActivityType.ToyCarEvent, "events/icon-race", IsLeft: true, Place: 1)
    {
        Open = ShowUI,
        HasNews = static () => Current is { IsOn: true, Progress: { HasJoined: false } or { HasPendingAwards: true } },
        OnPlay = static () => new ToyCarRacingActivityLvBtnDeco(),
        InStartBox = static level => Current?.Decorate(level),
        AsksToStay = static request =>
        {
            if (Current?.GetIsShowAwardsInLevel() != true || HeartsOfLevel == 0) return false;
            PopupPanelManager.Show<ToyCarRacingLevelQuitConfirm>(request);
            return true;
        },
    });

    public override bool CheckMapSceneAutoShow(MapType mapType)
    {
        if (base.CheckMapSceneAutoShow(mapType)) return true;
        if (!IsOn || mapType is not (MapType.House or MapType.Island)) return false;
        if (heartsToFly > 0) HeartFlight.Start(heartsToFly, OnFlyPillowComplete);
        if (heartsToFly > 0 || !progress.HasPendingAwards) return false;
        PopupPanelManager.Show<ToyCarRacingActivityMainUI>();
        return true;
    }

    public void OnFlyPillowComplete() => heartsToFly = 0;

    /// <summary>The cars drive past, and what it is all about is told.</summary>
    protected override IEnumerator Opening(SceneObject stage) => RaceShow.Begin(stage);

    /// <summary>Whoever did not join has no race to see the end of.</summary>
    protected override IEnumerator? Closing(SceneObject stage) => progress.HasJoined ? RaceShow.End(stage, progress.carId, progress.Place) : null;

    /// <summary>The scene would have told the place.</summary>
    protected override void OnEndMissed()
    {
        if (progress.HasJoined && PlayerData.current is { } player) Endings.TellPlace(player, "race.title", progress.Place, RaceShow.Cars);
    }

    protected override void OnOpened(bool hadScene)
    {
        GameManager_N.Instance?.SaveData();
        if (hadScene && IsOnMap) ShowUI();
    }

    private StartDecoration? Decorate(LevelStatus level) =>
        IsOn && progress.HasJoined && level.IsMainOrBonusLevel() ? new() { Strip = new RaceStrip("Race", progress).Item } : null;

    private static bool IsOnMap => MapScreen.Current is { IsFree: true };

    /// <summary>An invitation at first, then the race.</summary>
    private static void ShowUI()
    {
        if (Current is { Progress.HasJoined: true }) PopupPanelManager.Show<ToyCarRacingActivityMainUI>();
        else PopupPanelManager.Show<ToyCarRacingActivityIntroUI>();
    }
}
