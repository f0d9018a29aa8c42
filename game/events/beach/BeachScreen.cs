using JxCore;
using Popup;
using Velvet.HomeMap;
using Velvet.Sessions;

namespace Velvet.Activities;

/// <summary>The beach of the party, with the crosses of the present stage.</summary>
public sealed partial class BeachScreen : Component
{
    /// <summary>Seconds of rest before something comes by itself, and between two lines of the host.</summary>
    private const float Pause = 0.6f, HostPause = 14;
    private const float MusicFade = 0.5f;

    [NamesText] private static readonly string[] HostLines = ["beach.host-2", "beach.host-3"];

    private PropertyViewDelayInfo<int>? heldBack;
    private float rested, silence;

    /// <summary>None where the beach is not shown.</summary>
    public static BeachScreen? Current => SingleObject.Get<BeachScreen>();

    public required MapCamera Camera { get; init; }
    public required IReadOnlyList<BeachSpot> Trail { get; init; }
    public required BeachCastle Castle { get; init; }
    public required BeachHud Hud { get; init; }
    public required BeachShows Shows { get; init; }

    private static BeachActivityController? Party => BeachActivityController.Current;

    /// <summary>Nothing is shown, open or on its way.</summary>
    private static bool IsAtRest => MapShow.Current is not { IsPlaying: true } && !MapClouds.IsUnderWay && !LoadingScreenController.HidesScene
        && !LoadSceneUtility.IsLoading && !UIBoxOverlay.HasBox() && PopupSystem.Instance?.IsShowingPopup() is not true;

    /// <summary>Back to the map that the player came from.</summary>
    public static void GoHome()
    {
        if (UserModel.Current is not { CurrentMap: MapType.BeachParty } user || MapClouds.IsUnderWay) return;
        EventManager.ExecuteEvent(BeachActivityController.LEAVE_ACTIVITY_MAP);
        user.CurrentMap = user.LastMap;
        UserFile.Write(user);
        MapClouds.Travel();
    }

    /// <summary>
    /// Everything as the player has seen it last: what has changed since is shown as a scene.
    /// A scene ends also when the player leaves the beach in the midst of it: then there is nothing to show.
    /// </summary>
    public void Refresh()
    {
        if (this == null || Party is not { } party) return;
        foreach (var (i, spot) in Trail.Index())
            spot.Show(i < party.WinsToShow ? BeachSpot.Look.Dug : i == party.WinsToShow ? BeachSpot.Look.Next : BeachSpot.Look.Untouched);
        Castle.Show(party.FlagsToShow);
        Hud.Refresh(party);
    }

    /// <summary>The beach as the last level found it.</summary>
    public void ShowBeforeResult()
    {
        Refresh();
        if (Party is not { } party) return;
        HoldBack(party.CoinsInChest);
        // The sand is smooth until the host has explained the crosses.
        foreach (var spot in Trail) spot.Owner.Active = party.Progress.isBeachSceneOpenCutsceneFinished;
    }

    /// <summary>Where something from a chest goes.</summary>
    public Vector3 PlaceFor(bool isGold) => Hud.PlaceFor(isGold);

    /// <summary>Coins that the player has, but that are still to fly to their counter.</summary>
    public void HoldBack(int coins)
    {
        if (heldBack is { } before) Hud.Gold.RemoveDelayInfo(before);
        heldBack = coins > 0 ? Hud.Gold.AddDelayInfo(0, coins, delayTimeNotSure: true) : null;
    }

    protected override void OnFirstFrame()
    {
        AudioManager.Instance?.CrossOut(MusicFade, stop: true, null);
        SoundManager_N.Instance?.PlayMapBGM(MapType.BeachParty);
        UserInfo.Current?.SetBase(new(setAll: true));
        MapClouds.Part();
        ActivityManager.Instance?.OnEnteredMapScene();
        ShowBeforeResult();
        CallRepeatedly(Tick, 1);
    }

    protected override void OnFrame()
    {
        var isShow = MapShow.Current is { IsPlaying: true };
        Camera.IsHeld = isShow;
        Hud.Show(!isShow);
        if (!isShow) Hud.PlayButton.Item.Active = Party is { Progress.isCompleted: false, HasMoreToShow: false };
        rested = IsAtRest ? rested + Clock.Delta : 0;
        silence = IsAtRest ? silence + Clock.Delta : 0;
        if (BackKey.IsPressed && IsAtRest) GoHome();
        if (rested < Pause) return;
        rested = 0;
        if (Party is not { } party) GoHome();
        else if (party.CheckMapSceneAutoShow(MapType.BeachParty)) silence = 0;
        else if (silence > HostPause)
        {
            silence = 0;
            Shows.Say(party.Progress.isCompleted ? "beach.host-6" : HostLines[RandomSource.Range(0, HostLines.Length)]);
        }
    }

    protected override void OnDestroyed() => SoundManager_N.Instance?.StopBGMusic();

    private void Tick()
    {
        if (Party is { } party) Hud.ShowTime(party);
    }

    /// <summary>Offers the next level, or the shovels that are missing for it.</summary>
    public void Play()
    {
        if (!IsAtRest || Party is not { HasMoreToShow: false } party || party.GetActivityStatus() != ActivityStatus.Started) return;
        if (party.Progress.energyLeft < 1) PopupPanelManager.Show<BeachActivityBuyEnergyUI>();
        else NextLevel.OfferBeside(party.GetLevelId(), ("beach.level", BeachActivityController.NameOfLevel(party.GetLevelId())));
    }
}
