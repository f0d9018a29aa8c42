/*
 * Registers the popup of the daily bonus with its button at home, and builds its window. Build
 * makes one card for each entry of Places, hands the finished parts to the popup and wires the
 * buttons; which of them can be seen is settled later, when the popup is shown. The position of an
 * entry in Places is its day from 0 and also picks the reward from DailyBonusUtility.Days, so both
 * lists must stay equally long.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;
using Yq;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

public sealed partial class PopupDailyBonus
{
    /// <summary>Six cards in two rows, and a wide one below them.</summary>
    private static readonly (float X, float Y, float Width, float Height)[] Places =
    [
        (-304, 380, 264, 270), (0, 380, 264, 270), (304, 380, 264, 270),
        (-304, 76, 264, 270), (0, 76, 264, 270), (304, 76, 264, 270),
        (0, -218, 872, 236),
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        PopupSystem.Register(PopupType.PopupDailyBonus, Build);
        HomeEvent.Add(new HomeEvent(PopupType.PopupDailyBonus)
        {
            IsRunning = static player => player.match3Data.level >= DailyBonusUtility.levelUnlock,
            IsWaiting = static _ => DailyBonusUtility.Available(),
            Button = new("Daily bonus", IsLeft: true, Place: 1, Rank: 3, "daily/icon-daily-bonus") { NameKey = "daily.title" },
            Greeting = new(45, static player => player.match3Data.level >= DailyBonusUtility.levelUnlock && DailyBonusUtility.Available()),
        });
    }

    private static SceneObject Build()
    {
        // The clock and the two buttons share the same strip near y = -500; UpdateDailyBonusUIPack
        // shows either the one or the others.
        var popup = new PopupDailyBonus
        {
            Card = new(),
            Hostess = new("happy", rest: "wish"),
            dailyBonusUIPack = [.. Places.Select(static (place, day) => new UIDailyBonusPack(day, At(place.X, place.Y, place.Width, place.Height)))],
            nextRewardTime = new("Next bonus", At(0, -500, 460, 92)),
            claimButton = new("Claim", ButtonLook.Large(Tint.Green), At(-186, -496, 500, 164)) { Key = "button.collect" },
            x2RewardButton = new("Double", ButtonLook.Advert, At(256, -496, 360, 164)) { Text = "x2", Icon = "kit/advert" },
        };
        popup.claimButton.Clicked.Add(popup.ClaimButtonPressed);
        popup.x2RewardButton.Clicked.Add(popup.X2BonusPressed);
        // The cards have a parent of their own, so that moving today's card to the end in Show
        // changes its order among the days only.
        var packs = new SceneObject("Days", new RectTransform().Fill());
        foreach (var pack in popup.dailyBonusUIPack) packs.Add(pack);
        // The close button closes first and then calls ShowAds; CloseForNewDay takes the way
        // without it.
        return new PopupWindow("PopupDailyBonus", At(0, -250, 988, 1300))
        {
            TitleKey = "daily.title",
            CloseButton = { Clicked = { popup.CloseInternal, static () => AdButtonUtility.ShowAds(false) } },
            Above =
            {
                new Shop.Flurry(At(0, 300, 1080, 640), "effects/confetti", Sticker.Gold, count: 14, size: 34, speed: 90),
                popup.Hostess,
                new Shop.Flurry(At(0, 300, 1080, 640), "effects/confetti", Sticker.Pink, count: 10, size: 40, speed: 130),
            },
            Inside = { popup, popup.Card, packs, popup.nextRewardTime, popup.claimButton, popup.x2RewardButton },
        };
    }
}
