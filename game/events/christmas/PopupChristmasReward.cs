/*
 * Opens the parcel that a streak has earned and credits it once, either plain or through an
 * advert. Show puts the tree back to the win before the parcel, then Unwrap adds the newest layer,
 * lets the reward fly out and only then allows the buttons. PlayCollectItems and BtnX2Reward both
 * end in a claim, and the flags they share keep the second from paying again what the first has
 * paid.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Adverts;
using Velvet.People;
using Velvet.Popups;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The newest win dresses the tree, and the parcel that it has earned opens.</summary>
public sealed class PopupChristmasReward : CardPopup
{
    private const string AdvertPlace = "winstreak_x2reward";
    private const float FirstLook = 0.3f, FlightTime = 1;

    /// <summary>
    /// Counted from 0; -1 means that none was waiting, and Unwrap then closes the popup.
    /// </summary>
    private int parcel;
    /// <summary>
    /// canCollect opens the way out once the reward lies there, isCollected stops a second press,
    /// and isCredited tells that the advert has already paid.
    /// </summary>
    private bool canCollect, isCollected, isCredited;
    private RewardItemController? reward;

    public required ChristmasPanel christmasPanel { get; init; }
    public required Heroine Heroine { get; init; }
    public required SceneObject Buttons { get; init; }
    public required PushButton btnX2Reward { get; init; }
    public required RectTransform Items { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupChristmasReward, Build);

    /// <summary>
    /// False until Unwrap is through, which holds back both buttons and GoBack, as they ask here
    /// first.
    /// </summary>
    public override bool CanClose() => base.CanClose() && canCollect;

    public override void Show()
    {
        base.Show();
        PopupSystem.Instance?.SetBackBlockerPressedEventOfCurrentPopup(null);
        Buttons.Active = false;
        ChristmasScene.Dress(Heroine);
        parcel = ChristmasPanel.ChristmasEventUtility.WaitingParcel ?? -1;
        // One win short of the parcel: parcel 0 belongs to win 2, so the tree starts at 1; parcel
        // 1 starts at 3.
        christmasPanel.ResetRewardTree(2 * parcel + 1);
        StartRoutine(Unwrap());
    }

    /// <summary>The parcel is the player's before it flies.</summary>
    public void PlayCollectItems()
    {
        if (!CanClose() || isCollected) return;
        isCollected = true;
        // After the advert the claim has been made, so collecting only lets the reward fly and
        // closes the popup.
        if (!isCredited) ChristmasPanel.ChristmasEventUtility.Claim(1);
        if (reward is not null) RewardFlight.Begin([reward]);
        CloseInternal();
    }

    public void BtnX2Reward()
    {
        if (!CanClose() || isCredited) return;
        AdvertisementManager.Instance?.ShowMeasuredAd(AdvertPlace, () =>
        {
            // Asked again, since this runs later than the press. If Claim gives nothing, no flag
            // changes and the plain way stays open.
            if (isCredited || ChristmasPanel.ChristmasEventUtility.Claim(2) is not { } doubled) return;
            isCredited = true;
            btnX2Reward.Item.Active = false;
            reward?.CountTo(doubled.Rewards[0].Count);
            AudioManager.Play_SFX(AudioClipId.DailyBonus);
        });
    }

    public override void GoBack() => PlayCollectItems();

    private static SceneObject Build()
    {
        var collect = new PushButton("Collect", ButtonLook.Large(Tint.Green), At(0, 0, 500, 170)) { Key = "button.collect" };
        var popup = new PopupChristmasReward
        {
            Card = new(),
            christmasPanel = new("Tree", At(0, -20, 940, 1400)),
            Heroine = ChristmasScene.NewHeroine(),
            Buttons = new("Buttons", Pinned(Alignment.LowerCenter, 0, -50, 900, 170).ByMiddle()) { new Row { Spacing = 20 } },
            btnX2Reward = new("Double", ButtonLook.Advert, At(0, 0, 340, 160)) { Text = "x2", Icon = "kit/advert" },
            Items = At(0, 240, 0, 0),
        };
        collect.Clicked.Add(popup.PlayCollectItems);
        popup.btnX2Reward.Clicked.Add(popup.BtnX2Reward);
        popup.Buttons.Add(collect);
        popup.Buttons.Add(popup.btnX2Reward);
        var window = ChristmasScene.Build("PopupChristmasReward", popup.christmasPanel, popup.Heroine, popup, popup.Card);
        // This object becomes the owner of Items, to which Unwrap adds the reward.
        window.Add(new SceneObject("Items", popup.Items));
        window.Add(popup.Buttons);
        return window;
    }

    private IEnumerator Unwrap()
    {
        // Waits for the field and not for CanClose(), which also needs canCollect. Only this
        // routine sets that, so it would wait for itself for ever.
        yield return Wait.Until(() => canClose);
        yield return Wait.Seconds(FirstLook);
        if (parcel < 0)
        {
            canCollect = true;
            CloseInternal();
            yield break;
        }
        var isDressed = false;
        christmasPanel.DoAnimation(2 * (parcel + 1), () => isDressed = true);
        // Must follow DoAnimation, which hides the parcel of the win it shows: for parcel 0 it is
        // given 2 wins.
        christmasPanel.ShowParcel(parcel);
        yield return Wait.Until(() => isDressed);
        var (type, count) = ChristmasPanel.ChristmasEventUtility.Parcels[parcel].Rewards[0];
        reward = new(type, count);
        Items.Owner.Add(reward.Item);
        var place = (RectTransform)reward.Transform;
        // The reward takes the parcel's place as the parcel vanishes; from there it moves to the
        // zero point of Items.
        place.Position = christmasPanel.PlaceOf(parcel);
        christmasPanel.TakeParcel(parcel);
        Heroine.Play("happy");
        AudioManager.Play_SFX(AudioClipId.DailyBonus);
        // Not waited for: it runs beside the move below, for the same FlightTime.
        PopupAnimationUtility.AnimateScale(place, Ease.OutBack, 0.3f, 1.3f, FlightTime);
        yield return Tween.MoveAnchored(place, Vector2.Zero, FlightTime).Ease(Ease.OutCubic);
        canCollect = true;
        Buttons.Active = true;
        PopupAnimationUtility.AnimateScale(Buttons.Transform, Ease.OutBack, 0, 1, 0.3f);
    }
}
