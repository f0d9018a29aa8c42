using Popup;
using Velvet.Popups;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>A pack that is still to come: what is in it, and what it costs.</summary>
public sealed class UIFreeGemAdReward : Part
{
    public const float Width = 288, Height = 290;

    private const float MoveTime = 0.35f;

    private readonly FreeGemAdsDataPack pack;
    private readonly Caption price;

    public UIFreeGemAdReward(int id) : base($"Pack {id + 1}", At(0, 0, Width, Height))
    {
        (this.id, pack) = (id, FreeGemAdsUtility.rewardsData[id]);
        var (tint, width) = pack.type switch { FreeGemType.Free => (Tint.Green, 190), FreeGemType.Ad => (Tint.Purple, 190), _ => (Tint.Orange, 210) };
        price = new("Words", (TextLook.WhiteNumber with { Size = 36, Lip = 3 }).On(tint), new RectTransform().Fill(14, 4, 14, 4));
        Add(new Panel("Card", "kit/tile-lilac", new RectTransform().Fill()));
        Add(RewardSpriteTable.NewPicture("Picture", pack.rewardType, At(0, 54, 140, 140)));
        Add(RewardSpriteTable.NewCount(pack.rewardType, pack.rewardCount, 54, At(0, -28, 240, 76)));
        var sign = new Panel("Price", tint.Of("kit/small-button"), At(0, -100, width, 66));
        sign.Add(pack.type is FreeGemType.Ad ? new Icon("Film", "kit/advert", At(0, 2, 48, 48)) : price);
        if (pack.type is FreeGemType.Free) price.Key = "wardrobe.free";
        // It cannot be had yet.
        sign.Add(new FadeGroup { Alpha = 0.6f });
        Add(sign);
        Add(new Icon("Lock", "icons/lock", Pinned(Alignment.UpperRight, 14, 26, 80, 80)));
        if (pack.discountPercent > 0) Add(NewDiscount(pack, Pinned(Alignment.UpperLeft, -22, 30, 92, 92)));
    }

    /// <summary>Its place in the programme, from 0.</summary>
    public int id { get; }

    /// <summary>Goes to its place among those that follow, counted from 0; one that comes from the end of the line pops up there.</summary>
    public void SetAsNext(int place, bool isNew)
    {
        Item.Active = true;
        if (pack.type is FreeGemType.IAP) price.Label.Text = pack.Price;
        Tween.KillOf(Rect);
        var target = new Vector2(-304 + 304 * (place % 3), -284 - 316 * (place / 3));
        if (!isNew) Tween.MoveAnchored(Rect, target, MoveTime).Ease(Ease.OutBack);
        else
        {
            Rect.AnchoredPosition = target;
            PopupAnimationUtility.AnimateScale(Rect, Ease.OutBack, 0, 1, MoveTime, 0.05f * place);
        }
    }

    /// <summary>The television above shows the pack now, so its card goes.</summary>
    public void SetAsCurrent() => Item.Active = false;

    public static SceneObject NewDiscount(FreeGemAdsDataPack pack, RectTransform place) => new Panel("Discount", "kit/round-red", place)
    {
        new Caption("Percent", TextLook.WhiteNumber with { Size = 0.3f * place.Height }, new RectTransform().Fill(8, 8, 8, 8), $"-{pack.discountPercent}%"),
    };
}
