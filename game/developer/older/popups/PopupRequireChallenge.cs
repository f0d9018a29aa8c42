/*
 * Offers a level to play, or coins or gems for watching an advert. Build makes the window and ties
 * each offer to one of the public methods; both adverts go through Watch, which pays, saves and
 * then shows the reward.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Adverts;
using Velvet.Measuring;
using Velvet.Popups;
using static VelvetEngine.RectTransform;

namespace Velvet.Developer;

/// <summary>For who needs more than there is: a level to play, or coins or gems for an advert.</summary>
public sealed class PopupRequireChallenge : CardPopup
{
    /// <summary>
    /// Used both for the number on the offer and for the amount paid, so the two can't drift apart.
    /// </summary>
    private const int Coins = 200, Gems = 2;
    /// <summary>
    /// Names this popup as the source in the measured events, in the payment and in the reward
    /// shown.
    /// </summary>
    private const string Place = "require-challenge";

    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupRequirePlayMatch3, Build);

    public void GetMoreChallenges() => NextLevel.Offer();
    /// <summary>
    /// Only the coin advert is reported to the event tracker; the one for gems pays in the same way
    /// without it.
    /// </summary>
    public void GetAds100Coin() => Watch(RewardType.CurrencyCoin, Coins, AudioClipId.AddCoin, isMeasured: true);
    public void GetAds2Gem() => Watch(RewardType.CurrencyGem, Gems, AudioClipId.AddGem, isMeasured: false);

    private static SceneObject Build()
    {
        var popup = new PopupRequireChallenge { Card = new() };
        return new PopupWindow("PopupRequirePlayMatch3", width: 900)
        {
            TitleKey = "shop.title",
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside =
            {
                popup,
                popup.Card,
                new Caption("Words", TextLook.Heading, new()) { Key = "tasks.needCoins" },
                new SceneObject("Adverts", new RectTransform())
                {
                    new Row { Spacing = 40 },
                    NewOffer("Coins", "icons/coin", Coins, popup.GetAds100Coin),
                    NewOffer("Gems", "icons/gem", Gems, popup.GetAds2Gem),
                },
                new SceneObject("Bottom", new RectTransform())
                {
                    new Row(),
                    new PushButton("Play", ButtonLook.Large(Tint.Green), At(0, 0, 560, 180)) { Key = "button.play", Clicked = { popup.GetMoreChallenges } },
                },
            },
        };
    }

    /// <summary>
    /// The count is only written on the tile. What is paid is decided by the action passed as
    /// watch.
    /// </summary>
    private static Panel NewOffer(string name, [Names<Sprite>] string picture, int count, Action watch) => new(name, "kit/tile-yellow", At(0, 0, 370, 400))
    {
        new Icon("Picture", picture, At(0, 80, 180, 180)),
        new Sticker("Count", Color.White, 72, At(0, -20, 300, 100), $"+{count}"),
        new PushButton("Watch", ButtonLook.Advert, At(0, -120, 300, 120)) { Key = "wardrobe.free", Icon = "kit/advert", Clicked = { watch } },
    };

    private void Watch(RewardType type, int count, AudioClipId sound, bool isMeasured)
    {
        // While the popup may not close, a press starts no advert.
        if (!CanClose()) return;
        AdvertisementManager.Instance?.ShowRewardedAd(() =>
        {
            if (isMeasured) AppEventTracker.LogEventRewardAd(Place, result: true);
            // Received and saved before the reward popup opens, so the payment doesn't depend on
            // how that popup is left.
            PlayerData.current?.Receive(type, count, Place);
            Model.Instance.Save();
            AudioManager.Play_SFX(sound);
            PopupReward.OpenFor(this, new(Place, (type, count)));
        }, () =>
        {
            // The other outcome gives nothing and, for coins, is reported as a failed result.
            if (isMeasured) AppEventTracker.LogEventRewardAd(Place, result: false);
        });
    }
}
