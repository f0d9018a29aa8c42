/*
 * Sells the membership in a popup whose lower end shows either a buy button or, for members, a tag
 * with the time left. Register hands Build to PopupSystem, and Build puts the popup into its
 * window and wires the button to BuyButtonPress. Show starts Follow, which asks
 * SeniorMemberManager for the state each second, so a purchase needs no redraw of its own. Buy,
 * from SellingPopup, leads to OnBought once the store has answered.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Popups;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

/// <summary>Sells the weekly membership.</summary>
public sealed class PopupSubscription : SellingPopup
{
    /// <summary>
    /// Build makes one row of each pair, in this order; Text is a text key, not the wording itself.
    /// </summary>
    [Names<Sprite>]
    private static readonly (string Icon, string Text)[] Rights =
    [
        ("icons/television", "premium.noAds"),
        ("icons/heart", "premium.lives"),
        ("icons/gem", "premium.gems"),
        ("icons/wheel", "premium.spins"),
        ("icons/lightning", "premium.moves"),
        ("icons/film", "premium.bonus"),
    ];

    private const float RightHeight = 112;

    public required PushButton buyButton { get; init; }

    /// <summary>Members see it where others see the price.</summary>
    public required SceneObject boughtTag { get; init; }

    /// <summary>How long the membership still lasts.</summary>
    public required Caption TimeLeft { get; init; }

    public override void Show()
    {
        base.Show();
        StartRoutine(Follow());
        // Without a product from the store, the button keeps the price that Build gave it.
        if (IAPManager.Instance?.GetProduct(SeniorMemberManager.ProductId) is { } product) buyButton.Key = ("premium.price", product.LocalizedPrice);
    }

    public void BuyButtonPress()
    {
        // Follow looks only once a second, so the button can still be there just after a
        // membership has begun; this keeps a member from paying again.
        if (SeniorMemberManager.Instance!.isSeniorMember()) PopupUtility.OpenPopupLiteMessage(Texts.Of("premium.already"));
        else Buy(SeniorMemberManager.ProductId);
    }

    private IEnumerator Follow()
    {
        while (SeniorMemberManager.Instance is { } membership)
        {
            // Comes before the question below, because it can end or resume the membership and so
            // change the answer.
            membership.EndWhenOver();
            boughtTag.Active = membership.isSeniorMember();
            buyButton.Item.Active = !boughtTag.Active;
            TimeLeft.Label.Text = Foundation.TimeLeft.Of(SeniorMemberManager.SecondsLeft);
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Who comes back is greeted without a second welcome gift.</summary>
    protected override void OnBought(IAPManager.ProductDefinition product)
    {
        // The pack is the receipt that Buy put in. It is empty for a returning member, who gets a
        // message instead of a reward popup. The base method is not called, as it would open a
        // reward for the empty pack too, so AcceptEvent has to be invoked here.
        if (product.pack.Rewards.Count > 0) Give(product.pack)?.SetTitle(Texts.Of("shop.premium"));
        else Greet();
        AcceptEvent?.Invoke(null);
    }

    private static void Greet()
    {
        if (PopupSystem.GetOpenBuilder().SetType(PopupType.PopupMessage).Open<PopupMessage>() is not { } message) return;
        message.SetText(Texts.Of("sub_resub_noti"));
        message.SetCharacterAnim(PopupMessage.CharAnim.WIN);
    }

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupSubscription, Build);

    private static SceneObject Build()
    {
        // Made ahead because it is needed twice: Follow writes to it through TimeLeft, and the
        // clock panel below shows it.
        var time = new Caption("Time", TextLook.WhiteNumber with { Size = 42 }, new RectTransform().Fill(left: 60, right: 16));
        var popup = new PopupSubscription
        {
            Card = new(),
            TimeLeft = time,
            buyButton = new("Buy", ButtonLook.Large(Tint.Orange), At(0, 0, 800, 184)) { Key = ("premium.price", "$4.99"), ComesLast = true },
            boughtTag = new Panel("Bought", "kit/row", At(0, 0, 800, 184))
            {
                new CheckMark("Tick", Pinned(Alignment.MiddleLeft, 40, 0, 96, 96)),
                new Caption("Text", TextLook.Heading, new RectTransform().Fill(left: 150, right: 40, bottom: 84)) { Key = "premium.bought" },
                new Panel("Clock", "kit/pill", Pinned(Alignment.LowerCenter, 55, 20, 336, 68))
                {
                    new Icon("Alarm", "icons/alarm-clock", Pinned(Alignment.MiddleLeft, -18, 4, 84, 84)),
                    time,
                },
            },
        };
        popup.buyButton.Clicked.Add(popup.BuyButtonPress);
        var window = new PopupWindow("PopupSubscription", width: 940)
        {
            TitleKey = "shop.premium",
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside = { popup, popup.Card, new Icon("Crown", "icons/crown", At(0, 0, 800, 220)) },
        };
        foreach (var (icon, text) in Rights)
        {
            window.Add(new Panel("Right", "kit/choice", At(0, 0, 800, RightHeight))
            {
                new Icon("Icon", icon, Pinned(Alignment.MiddleLeft, 34, 0, 84, 84)),
                new Caption("Text", TextLook.Heading, new RectTransform().Fill(left: 150, right: 30)) { Key = text },
            });
        }
        // Button and tag have the same size, and Follow keeps just one of them active, so the
        // terms below stay put.
        window.AddLast(popup.buyButton, popup.boughtTag, new("Last line", At(0, 0, 800, 84))
        {
            new PushButton("Terms", ButtonLook.Small(Tint.Purple), At(0, 0, 330, 84)) { Key = "settings.terms", Clicked = { PageLink.TermsOfUse } },
        });
        return window;
    }
}
