using System.Collections;
using Popup;
using Velvet.Home;
using Velvet.People;

namespace Velvet.Shop;

/// <summary>A pack for some days: the heroine jumps out of a gift, and everything in it comes after her.</summary>
public sealed partial class PopupTimedPack : SellingPopup
{
    /// <summary>When the gift has landed, is open, and lets its light and everything else out.</summary>
    private const float Landing = 0.2f, Opening = 0.45f, Shining = 0.75f, Giving = 1;
    private const float RewardInterval = 0.04f, RewardTime = 0.5f, MostSize = 1.4f, SettleTime = 0.2f;
    private const float TurnTime = 12, TrembleTime = 5, JoyTime = 4.5f;

    private RestingPlaces? places;

    /// <summary>The pack was on offer when the popup opened. The gallery opens it at other times too, and then it does not close by itself.</summary>
    private bool wasOffered;

    public required Caption timeText { get; init; }
    public required Caption fakePriceText { get; init; }
    public required PushButton buyButton { get; init; }
    public required RectTransform RWStartPoint { get; init; }
    public required List<RectTransform> rewards { get; init; }
    public required Heroine Surprise { get; init; }

    /// <summary>The light behind her, the gift with her in it, and its lid.</summary>
    public required RectTransform lightTransform { get; init; }
    public required RectTransform Gift { get; init; }
    public required RectTransform Lid { get; init; }

    /// <summary>Promises an end of adverts to those who still see them.</summary>
    public required Icon Tag { get; init; }

    protected override string Position => Offer.Position;

    private TimedOffer Offer => Array.Find(TimedOffer.Packs, offer => offer.Popup == type)!;

    private bool IsOffered => PlayerData.current is { } player && Offer.IsRunning(player);
    private bool IsOver => wasOffered && !IsOffered;

    public override void Show()
    {
        base.Show();
        wasOffered = IsOffered;
        Tag.Item.Active = Offer.EndsAdverts && PlayerData.current is not { alreadyNoAds: true };
        if (IAPManager.Instance?.GetProduct(Offer.ProductId) is { } product)
        {
            buyButton.Text = product.LocalizedPrice;
            fakePriceText.Label.Text = TimedOffer.FullPrice(product.LocalizedPrice);
        }
        places ??= new([Gift, Lid, Surprise.Rect, lightTransform, .. rewards]);
        places.Restore();
        OpenGift();
        foreach (var (i, reward) in rewards.Index()) LetOut(reward, i);
        StartRoutine(CountDown());
    }

    public void BuyButtonPress()
    {
        if (!IsOver) Buy(Offer.ProductId);
    }

    /// <summary>It falls down and gives way, its lid flies off, and she is in the light.</summary>
    private void OpenGift()
    {
        Sounds.Play(Offer.Decor.Sound, delay: Opening);
        var ground = Gift.AnchoredPosition.Y;
        Gift.AnchoredPosition += new Vector2(0, 500);
        Tween.MoveAnchoredY(Gift, ground, Landing).Ease(Ease.InQuad)
            .Then(() =>
                Tween.Sequence()
                    .Append(Tween.Scale(Gift, new Vector3(1.1f, 0.88f, 1), 0.08f)).Append(Tween.Scale(Gift, 1, 0.3f).Ease(Ease.OutBack)).On(Gift));

        Tween.MoveAnchored(Lid, Lid.AnchoredPosition + new Vector2(330, 620), 0.6f).Ease(Ease.OutQuad).Delay(Opening);
        Tween.RotateLocal(Lid, -150, 0.6f).Delay(Opening);
        var lid = Lid.Owner.Get<FadeGroup>()!;
        Tween.KillOf(lid);
        lid.Alpha = 1;
        Tween.Fade(lid, 0, 0.2f).Delay(Opening + 0.4f);

        var height = Surprise.Rect.AnchoredPosition.Y;
        Surprise.Rect.AnchoredPosition -= new Vector2(0, 700);
        Tween.MoveAnchoredY(Surprise.Rect, height, 0.45f).Ease(Ease.OutBack).Delay(Opening);
        StartRoutine(Rejoice());

        PopupAnimationUtility.AnimateScale(lightTransform, Ease.OutQuad, 0, 1, 0.25f, Shining);
        Tween.RotateLocal(lightTransform, -360, TurnTime).FullTurn().Ease(Ease.Linear).Loop();
    }

    private IEnumerator Rejoice()
    {
        yield return Wait.Seconds(Opening);
        while (true)
        {
            Surprise.Play("happy");
            yield return Wait.Seconds(JoyTime);
        }
    }

    /// <summary>It shoots out of the gift, larger than it is, settles in its place and trembles there.</summary>
    private void LetOut(RectTransform reward, int number)
    {
        var (place, delay) = (reward.AnchoredPosition, Giving + number * RewardInterval);
        reward.AnchoredPosition = RWStartPoint.AnchoredPosition;
        reward.LocalScale = default;
        Sounds.Play("match_1", volume: 0.6f, pitch: 1 + number * 0.12f, delay: delay);
        Tween.MoveAnchored(reward, place, RewardTime).Ease(Ease.OutBack).Delay(delay);
        Tween.Sequence()
            .Append(Tween.Scale(reward, MostSize, RewardTime).Ease(Ease.OutQuad))
            .Append(Tween.Scale(reward, 1, SettleTime).Ease(Ease.InOutSine))
            .Delay(delay).On(reward)
            .Then(() => Tween.Shake(reward, TrembleTime, strength: 3, vibrations: 5).Loop(-1));
    }

    private IEnumerator CountDown()
    {
        while (!IsOver)
        {
            timeText.Label.Text = TimeLeft.Of(Offer.Remaining!());
            yield return Wait.Seconds(1);
        }
        timeText.Label.Text = TimeLeft.Of(0);
        yield return Wait.Until(() => MidnightClock.CanClose(this));
        CloseInternal();
    }
}
