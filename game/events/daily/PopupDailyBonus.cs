using System.Collections;
using Popup;
using Velvet.Adverts;
using Velvet.Measuring;
using Velvet.Popups;

namespace Velvet.Activities;

/// <summary>Seven days, and today's bonus to take. While there is none it tells when the next one comes.</summary>
public sealed partial class PopupDailyBonus : CardPopup
{
    private const string AdvertPlace = "daily_bonus";
    private const float FirstPack = 0.1f, PackInterval = 0.02f, PackTime = 0.5f;

    /// <summary>By so many pixels, which leaves the wide last card inside of the window.</summary>
    private const float TodayGrows = 30;

    /// <summary>How long the tick on today's card is seen before the gift comes.</summary>
    private const float StampTime = 0.45f;

    private bool isClaiming;

    public required Hostess Hostess { get; init; }
    public required List<UIDailyBonusPack> dailyBonusUIPack { get; init; }
    public required MidnightClock nextRewardTime { get; init; }
    public required PushButton claimButton { get; init; }
    public required PushButton x2RewardButton { get; init; }

    /// <summary>Today's bonus is there to take.</summary>
    public bool available { get; private set; }

    /// <summary>What it gives is seen first.</summary>
    public override bool CanClose() => base.CanClose() && !isClaiming;

    public override void Show()
    {
        base.Show();
        isClaiming = false;
        Hostess.Greet();
        available = DailyBonusUtility.Available();
        nextRewardTime.NewDay = CloseForNewDay;
        UpdateDailyBonusUIPack();
        foreach (var (i, pack) in dailyBonusUIPack.Index())
        {
            pack.SetDay(i + 1);
            var isToday = available && i == DailyBonusUtility.GetCurrentDay();
            PopupAnimationUtility.AnimateScale(pack.Rect, Ease.OutBack, 0, isToday ? 1 + TodayGrows / pack.Rect.Width : 1, PackTime, FirstPack + i * PackInterval);
            if (isToday) pack.Rect.MoveLast();
        }
    }

    public void ClaimButtonPressed()
    {
        if (DailyBonusUtility.Available()) Claim(1);
    }

    public void X2BonusPressed()
    {
        if (isClaiming || !DailyBonusUtility.Available()) return;
        AdvertisementManager.Instance?.ShowRewardedAd(() =>
        {
            Claim(2);
            AppEventTracker.LogEventRewardAd(AdvertPlace, result: true);
        }, static () => AppEventTracker.LogEventRewardAd(AdvertPlace, result: false));
    }

    public void UpdateDailyBonusUIPack()
    {
        var today = DailyBonusUtility.GetCurrentDay();
        foreach (var (i, pack) in dailyBonusUIPack.Index())
        {
            if (i < today) pack.SetAsClaimed();
            else if (i == today && available) pack.SetAsCurrent();
            else pack.SetAsNext();
        }
        claimButton.Item.Active = x2RewardButton.Item.Active = available;
        nextRewardTime.Item.Active = !available;
    }

    /// <summary>Who closes it takes what is there.</summary>
    protected override void CloseInternal()
    {
        if (available && !isClaiming && DailyBonusUtility.Available()) ClaimButtonPressed();
        else base.CloseInternal();
    }

    private void Claim(int multiplier)
    {
        if (isClaiming) return;
        var today = DailyBonusUtility.GetCurrentDay();
        if (DailyBonusUtility.Claim(multiplier) is not { } bonus) return;
        AudioManager.Play_SFX(AudioClipId.DailyBonus);
        isClaiming = true;
        available = false;
        dailyBonusUIPack[today].Stamp();
        claimButton.Item.Active = x2RewardButton.Item.Active = false;
        StartRoutine(ShowGift(bonus));
    }

    private IEnumerator ShowGift(Shop.Pack bonus)
    {
        yield return Wait.Seconds(StampTime);
        isClaiming = false;
        PopupReward.OpenFor(this, bonus);
    }

    /// <summary>Only when nothing lies over it.</summary>
    private bool CloseForNewDay()
    {
        if (!MidnightClock.CanClose(this)) return false;
        base.CloseInternal();
        return true;
    }
}
