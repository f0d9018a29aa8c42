/*
 * Builds the popup of the daily packs and registers it, together with its button on the home
 * screen, when the module loads. Build makes one card and one television picture for each entry of
 * FreeGemAdsUtility.rewardsData, then wires the buttons and stacks everything in the window. It
 * does not ask which pack is next: Show starts the programme if needed, and UpdateRewardPack
 * places the cards and switches the pictures.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;
using Velvet.Measuring;
using Velvet.Popups;
using Velvet.Shop;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

public sealed partial class PopupFreeGemAds
{
    [ModuleInitializer]
    internal static void Register()
    {
        PopupSystem.Register(PopupType.PopupFreeGemAds, Build);
        // The button's sign for something waiting follows HasGift, which is also true when no
        // programme runs, as a new one begins with a free pack. The greeting needs level 3 and a
        // win count above 2, so the third counted win is the first that brings it; Come sets the
        // count back to 0.
        HomeEvent.Add(new HomeEvent(PopupType.PopupFreeGemAds)
        {
            IsRunning = static player => player.match3Data.level >= FreeGemAdsUtility.levelUnlock,
            IsWaiting = static _ => FreeGemAdsUtility.HasGift,
            Button = new("Free gems", IsLeft: true, Place: 2, Rank: 4, "daily/icon-free-gems") { NameKey = "home.freeGems" },
            Pressed = static () =>
            {
                // A programme that has run out is not available until Show begins a new one, so
                // that press logs nothing. The logged name holds the counter from 0: after two
                // packs it is free_gem_ad_2.
                if (FreeGemAdsUtility.Available()) AppEventTracker.LogEventRewardAd(AdvertPlace, result: true);
            },
            Greeting = new(46, FreeGemAdsUtility.IsDue) { Come = static _ => FreeGemAdsUtility.NoteGreeting() },
        });
    }

    private static SceneObject Build()
    {
        var look = new TextLook(true, 84, Color.White) { Lip = 5 };
        var time = new Caption("Time", TextLook.WhiteNumber with { Size = 42 }, new RectTransform().Fill(left: 60, right: 16));
        // Cards and television pictures come from the same list in the same order, because
        // UpdateRewardPack uses a card's id as the index into Programme. Sorting or filtering one
        // of them alone would show the wrong picture.
        var popup = new PopupFreeGemAds
        {
            Card = new(),
            freeGemAdRewards = [.. FreeGemAdsUtility.rewardsData.Select(static (_, id) => new UIFreeGemAdReward(id))],
            cooldownTimeText = time,
            freeButton = new("Free", ButtonLook.Large(Tint.Green) with { Text = look.On(Tint.Green) }, At(0, -10, 448, 142)) { Key = "wardrobe.free" },
            adButton = new("Watch", ButtonLook.Advert, At(0, -10, 448, 142)) { Key = "wardrobe.free", Icon = "kit/advert" },
            iapButton = new("Buy", ButtonLook.Large(Tint.Orange) with { Text = look.On(Tint.Orange) }, At(0, -10, 448, 142)) { ComesLast = true },
            FullPrice = new("Full price", TextLook.WhiteNumber with { Size = 52 }, At(186, 318, 170, 70))
            {
                new Panel("Line", "kit/pixel", At(0, 0, 150, 6)) { Image = { Color = Color.Hex("FF4C7A") } },
            },
            Programme = [.. FreeGemAdsUtility.rewardsData.Select(NewProgramme)],
            Snow = new Panel("Snow", "kit/row", At(0, 270, 596, 462)) { Image = { Color = Color.Hex("F4F0FFD8"), TakesTouches = false } },
        };
        // Snow is meant for the change between two packs, when GoOn fades it in and out, so it
        // starts hidden.
        popup.Snow.Active = false;
        foreach (var button in new[] { popup.freeButton, popup.adButton, popup.iapButton })
        {
            // The three buttons share a place and a handler. WatchAds goes by the type of the
            // current pack and not by the button pressed, while UpdatePrice keeps just the
            // matching button active.
            button.Clicked.Add(popup.WatchAds);
            button.Add(new Breathing());
        }
        var window = new PopupWindow("PopupFreeGemAds", At(0, -60, 988, 1640))
        {
            TitleKey = "home.freeGems",
            HasLight = true,
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside =
            {
                popup,
                popup.Card,
                new Panel("Clock", "kit/pill", At(0, 682, 336, 68))
                {
                    new Icon("Alarm", "icons/alarm-clock", Pinned(Alignment.MiddleLeft, -18, 4, 84, 84)),
                    time,
                },
                new Icon("Television", "daily/television", At(0, 270, 760, 760)),
            },
        };
        foreach (var part in popup.Programme) window.Add(part);
        // Snow goes in after the pictures so that it lies over them while they are exchanged.
        foreach (var part in new SceneObject[] { popup.FullPrice, popup.Snow, popup.freeButton, popup.adButton, popup.iapButton }) window.Add(part);
        // The cards are all created at the middle of the window, and SetAsNext gives them their
        // places. Place 4, for example, is the second column of the second row: x = -304 + 304 * 1
        // = 0 and y = -284 - 316 * 1 = -600.
        foreach (var card in popup.freeGemAdRewards) window.Add(card);
        return window;
    }

    /// <summary>
    /// Makes what the television shows for one pack. Nothing in it changes later except whether it
    /// is active, so a reward's picture and count are settled here.
    /// </summary>
    private static SceneObject NewProgramme(FreeGemAdsDataPack pack)
    {
        var programme = new SceneObject("Programme", At(0, 250, 560, 420))
        {
            RewardSpriteTable.NewPicture("Picture", pack.rewardType, At(0, 50, 260, 260)),
            RewardSpriteTable.NewCount(pack.rewardType, pack.rewardCount, 104, At(0, -96, 500, 130)),
        };
        if (pack.discountPercent > 0) programme.Add(UIFreeGemAdReward.NewDiscount(pack, At(-200, 110, 110, 110)));
        return programme;
    }
}
