/*
 * Draws one booster as a button with its signs: stock, "+", price, padlock and rays. The owner
 * sets the properties and listens to Clicked; the card itself decides nothing about buying or
 * using. Count, Price and IsLocked each store their value and then call ShowSign, which works out
 * the visible signs from all three, so they can be set in any order.
 */
using System.Globalization;

namespace Velvet.Levels;

/// <summary>
/// A helper to play with: how many the player has, or a "+" when there are none. A chosen one lifts and glows; a locked one wears a lock, a new one
/// shines.
/// </summary>
public sealed class BoosterCard : Part
{
    private const float Lift = 16;
    private const float LiftTime = 0.2f;

    private readonly PushButton button;
    private readonly RectTransform card = new RectTransform().Fill();
    private readonly Badge stock = NewBadge("Stock", Tint.Green);
    private readonly Badge more = NewBadge("More", Tint.Orange, "+");
    private readonly Panel price = new("Price", "kit/pill", RectTransform.Pinned(Alignment.LowerCenter, 0, -22, 136, 68))
    {
        new Icon("Gem", "icons/gem", RectTransform.At(-34, 2, 62, 62)),
    };
    private readonly Caption cost = new("Cost", CurrencyPill.Look with { Size = 40 }, RectTransform.At(22, 2, 70, 60));
    private readonly Icon padlock = new("Lock", "icons/lock", RectTransform.Pinned(Alignment.UpperRight, 10, 14, 80, 80));
    private readonly Icon icon;
    private readonly Icon rays = new("Rays", "effects/rays", RectTransform.At(0, 2, 230, 230)) { new IconLoading { speed = 30 } };
    private bool isChosen;
    private bool isLocked;
    private bool hasPrice;
    private int count;

    public BoosterCard(string name, [Names<Sprite>] string picture, RectTransform place, int count = 0) : base(name, place)
    {
        // HoldBack goes in first, ahead of the handlers that owners add through Clicked.
        button = new("Button", ButtonLook.BoosterOnDark(isChosen), new RectTransform().Fill())
        {
            Sound = "select",
            Clicked = { HastyTouches.HoldBack },
            Inside = { rays, (icon = new Icon("Icon", picture, RectTransform.At(0, 2, 164, 164))) },
        };
        Add(new SceneObject("Card", card) { button, stock, more, padlock });
        button.Add(price);
        // Joined here because a field initializer can't refer to another instance field.
        price.Add(cost);
        // With the field set beforehand, the setter sees no change: it writes the label and the
        // signs but doesn't hop.
        this.count = count;
        Count = count;
        rays.Image.Color = Color.Hex("FFC93AB4");
        IsNew = false;
    }

    public Button Button => button.Button;
    public Handlers Clicked => button.Clicked;

    public int Count
    {
        get => count;
        set
        {
            var isOther = count != value;
            count = value;
            stock.Label.Text = value.ToString(CultureInfo.InvariantCulture);
            ShowSign();
            // Asked after ShowSign, so the badge is already up to date: from 0 to 2 it has just
            // appeared and hops, from 2 to 0 it is hidden and doesn't.
            if (isOther && stock.Item.ActiveInScene) Hop();
        }
    }

    /// <summary>Gems that each use costs, for what nobody keeps in stock; 0 for all others.</summary>
    public int Price
    {
        set
        {
            hasPrice = value > 0;
            cost.Label.Text = value.ToString(CultureInfo.InvariantCulture);
            ShowSign();
        }
    }

    /// <summary>
    /// Changes only the looks. The button still answers, so whoever handles Clicked has to check
    /// the lock.
    /// </summary>
    public bool IsLocked
    {
        get => isLocked;
        set
        {
            isLocked = value;
            icon.Image.Color = value ? Color.Hex("B9A0B4AA") : Color.White;
            ShowSign();
        }
    }

    /// <summary>Shines until it is tried for the first time.</summary>
    public bool IsNew { set => rays.Item.Active = value; }

    public bool IsChosen
    {
        get => isChosen;
        set
        {
            // Setting the same value again must not start the movement anew.
            if (isChosen == value) return;
            isChosen = value;
            button.Look = ButtonLook.BoosterOnDark(value);
            // Moves the inner card, not the part's own place, so the badges and the padlock rise
            // along with the button.
            Tween.MoveAnchoredY(card, value ? Lift : 0, LiftTime).Ease(Ease.OutBack);
        }
    }

    /// <summary>It can't be taken while pieces move.</summary>
    public void Refuse() => Refusal.Show(icon);

    private void Hop()
    {
        // Finishes a hop that still runs, so that two quick changes don't pull at the same scale.
        // One hop takes 0.3 seconds: up to 1.5, then back to 1.
        Tween.KillOf(stock.Rect, toEnd: true);
        Tween.Sequence().Append(Tween.Scale(stock.Rect, 1.5f, 0.2f)).Append(Tween.Scale(stock.Rect, 1, 0.1f)).On(stock.Rect);
    }

    /// <summary>
    /// A lock hides the other three signs. A price replaces the "+" but not the stock: a count of 3
    /// with a price shows both, a count of 0 only the price.
    /// </summary>
    private void ShowSign()
    {
        (stock.Item.Active, more.Item.Active) = (!isLocked && count > 0, !isLocked && count <= 0 && !hasPrice);
        (padlock.Item.Active, price.Item.Active) = (isLocked, !isLocked && hasPrice);
    }

    private static Badge NewBadge(string name, Tint tint, string text = "") =>
        new(name, tint, RectTransform.Pinned(Alignment.UpperRight, 14, 18, 80, 80), text);
}
