using System.Collections;
using Popup;
using Velvet.Adverts;

namespace Velvet.Popups;

/// <summary>A popup with presents, one of which may be there to take: as it is or, after an advert, twice. What it gives is seen next.</summary>
public abstract class PresentPopup : CardPopup
{
    private const string AdvertPlace = "daily_bonus";

    /// <summary>How long it is seen that the present is taken, before the gift comes.</summary>
    private const float StampTime = 0.45f;

    public required PushButton claimButton { get; init; }
    public required PushButton x2RewardButton { get; init; }

    /// <summary>The popup shows a present that can be taken.</summary>
    public bool available => Present is not null;

    /// <summary>What it is, noted when it was first shown: it waits for its popup, whatever the clock says meanwhile.</summary>
    protected Deal? Present { get; set; }

    protected bool IsClaiming { get; private set; }

    /// <summary>What it gives is seen first.</summary>
    public override bool CanClose() => base.CanClose() && !IsClaiming;

    public override void Show()
    {
        base.Show();
        IsClaiming = false;
    }

    public void ClaimButtonPressed() => Claim(1);

    public void X2BonusPressed()
    {
        if (available) AdvertisementManager.Instance?.ShowMeasuredAd(AdvertPlace, () => Claim(2));
    }

    /// <summary>The present that was on show is the player's.</summary>
    protected abstract void ShowTaken();

    /// <summary>Who closes it takes what is there.</summary>
    protected override void CloseInternal()
    {
        if (available) ClaimButtonPressed();
        else base.CloseInternal();
    }

    private void Claim(int times)
    {
        var present = Present;
        // Forgotten also when it was paid before, so that the popup can be closed then.
        Present = null;
        if (present is null || Deals.CarryOut(present, times) is not { } receipt) return;
        ShowTaken();
        AudioManager.Play_SFX(AudioClipId.DailyBonus);
        IsClaiming = true;
        StartRoutine(ShowGift(receipt));
    }

    private IEnumerator ShowGift(Pack receipt)
    {
        yield return Wait.Seconds(StampTime);
        IsClaiming = false;
        foreach (var button in new[] { claimButton, x2RewardButton }) button.Item.FadeOut();
        PopupReward.OpenFor(this, receipt);
    }
}
