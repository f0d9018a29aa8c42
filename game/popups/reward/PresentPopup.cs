using System.Collections;
using Popup;
using Velvet.Adverts;

namespace Velvet.Popups;

/// <summary>A popup with presents, one of which may be due. It can be taken as it is or, after an advert, twice; what it gives is seen next.</summary>
public abstract class PresentPopup : CardPopup
{
    private const string AdvertPlace = "daily_bonus";

    /// <summary>How long it is seen that the present is taken, before the gift comes.</summary>
    private const float StampTime = 0.45f;

    public required PushButton claimButton { get; init; }
    public required PushButton x2RewardButton { get; init; }

    /// <summary>The popup shows a present that can be taken.</summary>
    public abstract bool available { get; }

    protected bool IsClaiming { get; private set; }

    /// <summary>A present can be taken at this moment.</summary>
    protected abstract bool IsDue { get; }

    /// <summary>What it gives is seen first.</summary>
    public override bool CanClose() => base.CanClose() && !IsClaiming;

    public override void Show()
    {
        base.Show();
        IsClaiming = false;
    }

    public void ClaimButtonPressed()
    {
        if (IsDue) Claim(1);
    }

    public void X2BonusPressed()
    {
        if (IsClaiming || !IsDue) return;
        AdvertisementManager.Instance?.ShowMeasuredAd(AdvertPlace, () => Claim(2));
    }

    /// <summary>Gives the present so many times and shows that it is taken. None when it is not due any more.</summary>
    protected abstract Pack? Take(int multiplier);

    /// <summary>Who closes it takes what is there.</summary>
    protected override void CloseInternal()
    {
        if (available && !IsClaiming && IsDue) ClaimButtonPressed();
        else base.CloseInternal();
    }

    private void Claim(int multiplier)
    {
        if (IsClaiming || Take(multiplier) is not { } pack) return;
        AudioManager.Play_SFX(AudioClipId.DailyBonus);
        IsClaiming = true;
        StartRoutine(ShowGift(pack));
    }

    private IEnumerator ShowGift(Pack pack)
    {
        yield return Wait.Seconds(StampTime);
        IsClaiming = claimButton.Item.Active = x2RewardButton.Item.Active = false;
        PopupReward.OpenFor(this, pack);
    }
}
