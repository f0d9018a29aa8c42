using System.Collections;
using Popup;
using Velvet.Adverts;
using Velvet.Home;
using Velvet.People;
using Velvet.Popups;

namespace Velvet.Activities;

/// <summary>
/// A wheel of eight prizes. What it gives is drawn and credited when it starts to turn: it only shows where it was going to stop.
/// Nothing else can be done until the prize has been seen.
/// </summary>
public sealed partial class PopupSpin : PopupBase
{
    private const string AdvertPlace = "more_spin";
    private const int Turns = 12;
    private const float TotalTime = 9, SpeedUpTime = 0.2f, FadeTime = 0.25f, WinTime = 0.9f;
    private const float SegmentAngle = 45;

    /// <summary>How far from the lines between two prizes the wheel stops.</summary>
    private const int LineWidth = 4;

    public int spinGemCost { get; init; } = 50;

    /// <summary>How sharply it takes off and how long it runs out.</summary>
    public float _Friction { get; init; } = 3;

    /// <summary>Seen while a turn is free.</summary>
    public required SceneObject availablePopup { get; init; }

    /// <summary>Seen while another turn costs something, or has to wait for tomorrow.</summary>
    public required SceneObject cooldownPopup { get; init; }
    public required RectTransform spinCircle { get; init; }
    public required MidnightClock cooldownTimeText { get; init; }
    public required PushButton spinAdsButton { get; init; }
    public required FadeGroup Group { get; init; }
    public required Heroine Heroine { get; init; }
    public required WheelLights Lights { get; init; }
    public required RectTransform Pointer { get; init; }
    public required SceneObject WinningRays { get; init; }

    /// <summary>A free turn belongs to the day on which it was offered.</summary>
    private DateTime shown;

    public bool spinAvailable { get; private set; }

    /// <summary>From the first push until the prize is seen.</summary>
    public bool spinning { get; private set; }
    public AudioSource? LoopAudioSource { get; private set; }

    public override bool CanClose() => base.CanClose() && !spinning;

    public override void Show()
    {
        (canClose, spinning, shown) = (false, false, PlayerDay.Now(PlayerData.current!));
        cooldownTimeText.NewDay = CloseForNewDay;
        UpdateSpinAvailable(forceSpin: false);
        spinAdsButton.Item.Active = SpinUtility.GetRemainingFreeSpinAdsDuration() <= 0;
        WinningRays.Active = false;
        Heroine.Play("wave");
        PopupAnimationUtility.AnimateAlpha(Group, Ease.Linear, 0.25f, 1, FadeTime).Then(() => canClose = true);
    }

    /// <param name="forceSpin">The turn has been paid for.</param>
    public void UpdateSpinAvailable(bool forceSpin)
    {
        spinAvailable = forceSpin || SpinUtility.Available();
        if (!spinning) (availablePopup.Active, cooldownPopup.Active) = (spinAvailable, !spinAvailable);
        else foreach (var choice in new[] { availablePopup, cooldownPopup }) choice.FadeOut();
    }

    public void StartSpin()
    {
        if (!spinning) Spin(SpinUtility.TurnFree(shown));
    }

    public void ButtonSpinGem()
    {
        if (spinning || PlayerData.current is not { } player) return;
        if (player.gemCount < spinGemCost) Shop.Refill.Gems(spinGemCost);
        else if (SpinUtility.TurnFor(spinGemCost) is { } prize) Spin(prize);
    }

    public void ButtonSpinAds()
    {
        if (!spinning) AdvertisementManager.Instance?.ShowAdFor(SpinUtility.NewClaim(), Spin, AdvertPlace);
    }

    /// <summary>Turns the wheel to where it is by now; true at the end.</summary>
    public bool UpdateRotation(float initialAngle, float totalRotation, float initialTime, float totalTime, float speedUpTime)
    {
        var way = WayAt(Numbers.Clamp01((Clock.Now - initialTime) / totalTime), speedUpTime / totalTime, _Friction);
        var isThere = (1 - way) * totalRotation < 0.5f;
        spinCircle.LocalAngles = new(0, 0, (initialAngle + (isThere ? 1 : way) * totalRotation) % 360);
        return isThere;
    }

    public override void Close(bool forceDestroying) => FadeAway(forceDestroying);

    protected override void OnDisabled() => StopSound();

    /// <summary>It takes off in the first moments and then slows down all the way.</summary>
    private static float WayAt(float time, float speedUp, float friction) => time < speedUp
        ? speedUp * MathF.Pow(time / speedUp, friction)
        : speedUp + (1 - speedUp) * (1 - MathF.Pow(1 - (time - speedUp) / (1 - speedUp), friction));

    private void Spin(Pack? prize)
    {
        if (prize is null) return;
        spinning = true;
        UpdateSpinAvailable(forceSpin: true);
        StartRoutine(TurnTo(prize));
    }

    private IEnumerator TurnTo(Pack prize)
    {
        var segment = SpinUtility.Segments.TakeWhile(other => other != prize).Count();
        LoopAudioSource = AudioManager.Instance?.Play("AudioClip/wheel_rotate");
        Lights.IsFast = true;
        var from = (spinCircle.LocalAngles.Z % 360 + 360) % 360;
        var target = segment * SegmentAngle + LineWidth + JxRandom.Next((int)SegmentAngle - 2 * LineWidth + 1);
        var (way, start) = ((target - from + 360) % 360 + Turns * 360, Clock.Now);
        var line = 0;
        while (!UpdateRotation(from, way, start, TotalTime, SpeedUpTime))
        {
            var passed = (int)(spinCircle.LocalAngles.Z / SegmentAngle);
            if (passed != line) Flick();
            line = passed;
            yield return null;
        }
        StopSound();
        AudioManager.Instance?.Play("AudioClip/wheel_win");
        Lights.IsFast = false;
        WinningRays.Active = true;
        Heroine.Play("happy");
        yield return Wait.Seconds(WinTime);
        spinning = false;
        PopupReward.OpenFor(this, prize)?.SetTitle(Texts.Of("reward.won"));
    }

    /// <summary>Each line between two prizes pushes the pointer aside.</summary>
    private void Flick()
    {
        Tween.KillOf(Pointer);
        Pointer.LocalAngles = new(0, 0, -14);
        Tween.RotateLocal(Pointer, 0, 0.12f);
    }

    private void StopSound()
    {
        LoopAudioSource?.Stop();
        LoopAudioSource = null;
    }

    private bool CloseForNewDay()
    {
        if (!MidnightClock.CanClose(this)) return false;
        CloseInternal();
        return true;
    }
}
