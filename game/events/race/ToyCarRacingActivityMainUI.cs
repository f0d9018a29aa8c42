using System.Collections;
using Velvet.Popups;
using Velvet.Skeletons;

namespace Velvet.Activities;

/// <summary>The race as it stands: five cars on their lanes, the presents at the roadside, and the time that is left.</summary>
public sealed partial class ToyCarRacingActivityMainUI : RacePanel
{
    /// <summary>Places on the track: where cars stand together, at the start and later, and how far the first one is in front of the middle.</summary>
    private const float AtStart = 350, Together = 500, Spread = 300;

    /// <summary>Seconds that a driver's line stands.</summary>
    private const float LineTime = 3.5f;
    private const float RoomTime = 0.25f;

    private static readonly string[] Grounds = ["8FE0D2", "FFE6F0", "9FD4FF", "E3D0FF"];

    private ToyCarRacingActivityController? controller;
    private Tooltip? said;

    /// <summary>All but the sky.</summary>
    public required FadeGroup Page { get; init; }
    public required List<RaceHead> headIcons { get; init; }
    public required List<ToyCarRacingActivityCar> cars { get; init; }
    public required List<MySkeletonGraphic> giftBoxes { get; init; }
    public required List<Badge> giftNums { get; init; }
    public required List<Tick> giftChecks { get; init; }
    public required ProgressBar Bar { get; init; }
    public required CountingNumber scoreLabel { get; init; }

    /// <summary>Lines of the drivers stand over everything.</summary>
    public required SceneObject Lines { get; init; }

    /// <summary>Where a car stands on the track: whoever is first in front, the last one behind.</summary>
    public static float PlaceOf(int score, int lowest, int highest)
    {
        if (lowest == highest) return highest == 0 ? AtStart : Together;
        var middle = (lowest + highest) / 2;
        return (float)(score - middle) / (highest - middle) * Spread + AtStart;
    }

    /// <summary>Its driver says how it goes.</summary>
    public void OnCarClicked(ToyCarRacingActivityCar car)
    {
        car.car.AnimationState?.SetAnimation(0, "touch", loop: false);
        car.car.AnimationState?.AddAnimation(0, "go", loop: true, 0);
        Speak(car);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        controller = ToyCarRacingActivityController.Current;
        if (controller is not { Progress: { HasJoined: true } race }) return;
        race.RefreshNPCs();
        ShowHeads(race);
        ShowGifts(race);
        scoreLabel.ShowAtOnce(race.lastMainUIShowScore);
        ShowCars(race);
    }

    protected override void OnShowEffectDone()
    {
        base.OnShowEffectDone();
        if (controller is not { Progress: { HasJoined: true } race }) return;
        if (!race.isMainUIRaceStarted) Sounds.Play("start_whistle");
        foreach (var car in cars) car.StartRace();
        scoreLabel.Value = race.score;
        Bar.Value = ShareOf(race.score, race);
        (race.isMainUIRaceStarted, race.lastMainUIShowScore) = (true, race.score);
        StartRoutine(GiveWhenArrived());
    }

    /// <summary>There is nothing to see without a car.</summary>
    protected override void OnFrame()
    {
        base.OnFrame();
        if (Race is { HasJoined: false }) OnCloseBtnClicked();
    }

    protected override void OnDestroyed()
    {
        EventManager.UnregisterEvent<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, OnGiftClosed);
        base.OnDestroyed();
    }

    private void ShowHeads(ToyCarRacingActivityUserModel race)
    {
        var rival = 0;
        for (var i = 0; i < headIcons.Count; i++)
        {
            if (i == race.carId - 1) headIcons[i].ShowPlayer();
            else headIcons[i].Show(race.npcs[rival].headPicPath, Grounds[rival++]);
        }
    }

    private void ShowGifts(ToyCarRacingActivityUserModel race)
    {
        for (var i = 0; i < giftBoxes.Count; i++)
        {
            giftNums[i].Label.Text = $"{race.personalAwardConfs[i]?.score}";
            giftChecks[i].Item.Active = race.awardsGotLog[i] == ToyCarRacingActivityUserModel.Claimed;
            giftBoxes[i].AnimationState?.SetAnimation(0, race.awardsGotLog[i] == ToyCarRacingActivityUserModel.Reached ? "strike" : "still1", loop: true);
        }
        Bar.Fill.Fill = ShareOf(race.lastMainUIShowScore, race);
    }

    private void ShowCars(ToyCarRacingActivityUserModel race)
    {
        var (lowest, highest) = (race.score, race.score);
        foreach (var one in race.npcs) (lowest, highest) = (Math.Min(lowest, one.score), Math.Max(highest, one.score));
        var rival = 0;
        foreach (var car in cars)
        {
            var score = car.id == race.carId ? race.score : race.npcs[rival++].score;
            car.Show(score, PlaceOf(score, lowest, highest));
        }
    }

    /// <summary>Presents open when the player's car has shown what it has reached.</summary>
    private IEnumerator GiveWhenArrived()
    {
        var mine = cars.Find(static car => car.id == Race?.carId);
        yield return Wait.Until(() => mine is not { HasArrived: false });
        if (!Give() && mine is not null) Speak(mine);
    }

    /// <summary>One box after another, each from its place.</summary>
    private bool Give()
    {
        for (var i = 0; i < giftBoxes.Count; i++)
        {
            if (IsHiding() || controller?.CheckSendAwards(i, (RectTransform)giftBoxes[i].Transform) != true) continue;
            giftChecks[i].Item.Active = true;
            MakeRoom(true);
            giftBoxes[i].AnimationState?.SetAnimation(0, "still1", loop: true);
            EventManager.RegisterEvent<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, OnGiftClosed);
            return true;
        }
        return false;
    }

    private void OnGiftClosed(RewardBoxSourceType source)
    {
        if (source != RewardBoxSourceType.ToyCarActivity) return;
        EventManager.UnregisterEvent<RewardBoxSourceType>(OpenGiftView.OPEN_GIFT_VIEW_CLOSED, OnGiftClosed);
        if (!Give()) MakeRoom(false);
    }

    /// <summary>A present that opens has the sky for itself, and the counters to which its contents fly.</summary>
    private void MakeRoom(bool isForPresent)
    {
        ShowCounters(isForPresent || IsHiding());
        Tween.Fade(Page, isForPresent ? 0 : 1, RoomTime);
    }

    private void Speak(ToyCarRacingActivityCar car)
    {
        if (said is not null) World.Destroy(said.Item);
        var isAhead = cars.TrueForAll(other => car.Score >= other.Score);
        said = new("Line", LinePlace(car), Texts.Of($"race.{car.id}.{(isAhead ? "ahead" : "behind")}"), seconds: LineTime);
        Lines.Add(said);
    }

    /// <summary>How much of the bar is full: the presents stand on it in equal steps, whatever they ask for.</summary>
    private static float ShareOf(int score, ToyCarRacingActivityUserModel race)
    {
        var (from, begin) = (0, 0f);
        for (var i = 0; i < GiftPlaces.Length; i++)
        {
            var (to, end) = (race.personalAwardConfs[i]?.score ?? 0, GiftPlaces[i] / BarWidth);
            if (score < to) return begin + (end - begin) * (score - from) / (to - from);
            (from, begin) = (to, end);
        }
        return 1;
    }
}
