/*
 * Sells one row of the price table for stars. The module initializer ties the popup type to
 * BuildSelling as the assembly loads, so that Open can have the box built by its type. Open looks
 * up the row, and Offer keeps it in propPayItem and fills the card from it. A touch on the buy
 * button reads the same row in OnBuyItem, which pays, hands over, saves and closes.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>Sells a prop for stars. What it was opened from comes back afterwards.</summary>
public class PropBuyBox : PropBox
{
    /// <summary>
    /// Null until Offer has run, and OnBuyItem sells nothing while it is.
    /// </summary>
    private PropItem? propPayItem;

    public required Caption buttonText { get; init; }

    /// <summary>What the player has to spend.</summary>
    public required CurrencyPill Stars { get; init; }

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupPropBuy,
        static () => BuildSelling("PropBuyBox", static (parts, price, stars) => new PropBuyBox { Card = new(), Parts = parts, buttonText = price, Stars = stars }));

    /// <summary>Offers a prop as its table prices it.</summary>
    public static PropBuyBox? Open(int id, SysteItemType type, PopupType box = PopupType.PopupPropBuy)
    {
        // Looked up before anything opens, so a missing price hides no other popup and the caller
        // gets null.
        if (PropConfig.Current.GetPropPayItem(id, (int)type) is not { } row)
        {
            JxDebug.LogError($"[PropBuyBox] there is no price for {type} {id}");
            return null;
        }
        var popup = PopupSystem.GetOpenBuilder().SetType(box).SetCurrentPopupBehaviour(CurrentPopupBehaviour.HideTemporary).Open<PropBuyBox>();
        popup?.Offer(row);
        return popup;
    }

    /// <summary>Sells once: the box closes as soon as the prop is paid for.</summary>
    public void OnBuyItem()
    {
        if (!canClose || propPayItem is not { } row || GameManager_N.Instance is not { User: { } player } game) return;
        // Exactly the price is enough: 10 stars pay for a price of 10 and leave 0, while 9 bring
        // the message and the box stays open.
        if (player.StarInfo.Star < row.price)
        {
            PopupUtility.OpenPopupLiteMessage(Texts.Of("map.needStars"));
            return;
        }
        player.StarInfo.ReduceStar(row.price, UseStarSourceType.PropBuy);
        if (row.type == (int)SysteItemType.StartProp) player.AddStartProp((StartPropType)row.id, row.num, TrackGotSource.PropBuyBox);
        else player.AddProp((PropsType)row.id, row.num, TrackGotSource.PropBuyBox);
        // Saved after both the payment and the prop, so that the two are stored together.
        game.SaveData();
        Stars.Value = player.StarInfo.Star;
        Sounds.Play("purchase");
        CloseInternal();
    }

    protected static SceneObject BuildSelling(string name, Func<PropBoxParts, Caption, CurrencyPill, PropBuyBox> make)
    {
        var price = new Caption("Number", TextLook.WhiteNumber with { Size = 82 }, new RectTransform().Fill(left: 110, right: 20, bottom: 6));
        var stars = new CurrencyPill("Stars", "icons/star", Pinned(Alignment.UpperRight, 30, 286, 320, 92), 128);
        var buy = new PushButton("Buy", ButtonLook.Large(Tint.Orange), Pinned(Alignment.LowerCenter, 0, 26, 740, 186))
        {
            LiesPaleFirst = true,
            Inside =
            {
                new Caption("Text", ButtonLook.Large(Tint.Orange).Text, new RectTransform().Fill(left: 40, right: 300)) { Key = "button.buy" },
                new Panel("Price", "kit/price-orange", Pinned(Alignment.MiddleRight, -50, 6, 236, 112))
                {
                    new Icon("Star", "icons/star", Pinned(Alignment.MiddleLeft, 18, 2, 92, 92)),
                    price,
                },
            },
        };
        // Build calls this once the parts exist, so the button can only be wired to the box in
        // here. The price and the stars are made before it, because the button and the window hold
        // them as well as the box.
        return Build(name, parts =>
        {
            var box = make(parts, price, stars);
            buy.Clicked.Add(box.OnBuyItem);
            return box;
        }, buy, stars);
    }

    private void Offer(PropItem row)
    {
        propPayItem = row;
        Fill(row.id, row.type, row.num);
        buttonText.Label.Text = StringUtil.FormatNum(row.price, 6);
        Stars.Number.ShowAtOnce(Player?.StarInfo.Star ?? 0);
    }
}
