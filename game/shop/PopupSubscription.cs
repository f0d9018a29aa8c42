using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

/// <summary>Sells the weekly membership.</summary>
public sealed class PopupSubscription : SellingPopup
{
    [Names<Sprite>]
    private static readonly (string Icon, string Text)[] Rights =
    [
        ("icons/television", "premium.noAds"),
        ("icons/heart", "premium.lives"),
        ("icons/gem", "premium.gems"),
    ];

    public required PushButton buyButton { get; init; }

    public override void Show()
    {
        base.Show();
        if (IAPManager.Instance?.GetProduct(SeniorMemberManager.ProductId) is { } product) buyButton.Key = ("premium.price", product.LocalizedPrice);
    }

    public void BuyButtonPress()
    {
        if (SeniorMemberManager.Instance!.isSeniorMember()) PopupUtility.OpenPopupLiteMessage(Texts.Of("premium.already"));
        else Buy(SeniorMemberManager.ProductId);
    }

    /// <summary>Who comes back is greeted without a second welcome gift.</summary>
    protected override void OnBought(IAPManager.ProductDefinition product)
    {
        if (SeniorMemberManager.IsFirstTime) Give(SeniorMemberManager.Welcome);
        else CloseInternal();
        AcceptEvent?.Invoke(null);
    }

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupSubscription, Build);

    private static SceneObject Build()
    {
        var popup = new PopupSubscription
        {
            Card = new(),
            buyButton = new("Buy", ButtonLook.Large(Tint.Orange), At(0, 0, 800, 184)) { Key = ("premium.price", "$4.99") },
        };
        popup.buyButton.Clicked.Add(popup.BuyButtonPress);
        var window = new PopupWindow("PopupSubscription", width: 940)
        {
            TitleKey = "shop.premium",
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside = { popup, popup.Card, new Icon("Crown", "icons/crown", At(0, 0, 800, 260)) },
        };
        foreach (var (icon, text) in Rights)
        {
            window.Add(new Panel("Right", "kit/row", At(0, 0, 800, 150))
            {
                new Icon("Icon", icon, Pinned(Alignment.MiddleLeft, 30, 0, 110, 110)),
                new Caption("Text", TextLook.Heading, new RectTransform().Fill(left: 170, right: 30)) { Key = text },
            });
        }
        window.Add(popup.buyButton);
        return window;
    }
}
