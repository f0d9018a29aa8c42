using System;
using System.Linq;
using Velvet.Adverts;
using Velvet.Desktop.Staging;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Adverts as the game asks for them, for a player who has come far enough, and networks that can be told to have none.</summary>
[GalleryPage(PageGroup.Outside, "Adverts", "icons/television")]
internal static class AdvertsScene
{
    public static void Build()
    {
        TrialPlayer.Begin().match3Data.level = 9;
        var told = new Caption("Told", TextLook.Heading, At(0, -560, 800, 120), "What shall come?");
        var card = new PopupWindow("Adverts", At(0, 40, 940, 1400)) { Title = "Adverts" };
        card.Add(told);

        void Say(string text) => told.Label.Text = text;
        (string Text, Tint Tint, Action<AdvertisementManager> Clicked)[] buttons =
        [
            ("Rewarded advert", Tint.Pink, adverts => adverts.ShowRewardedAd(() => Say("Paid"), () => Say("No advert"))),
            ("Interstitial", Tint.Pink, adverts => adverts.ShowInterstitialAd(null, () => Say("Seen"), () => Say("No advert"))),
            ("Show banner", Tint.Blue, static adverts => adverts.ShowBannerAd()),
            ("Show rectangle", Tint.Blue, static adverts => adverts.ShowMrecAdOverBanner()),
            ("Hide both", Tint.Blue, HideBoth),
            ("First network is slow", Tint.Grey, static _ => ((AdvertsStandIn)Platform.Adverts).Delay = 2),
            ("First network fails", Tint.Grey, static _ => ChangeMood()),
        ];
        foreach (var (row, (text, tint, clicked)) in buttons.Index())
            card.Add(new PushButton(text, ButtonLook.Small(tint), At(0, 470 - 145 * row, 640, 112)) { Text = text, Clicked = { () => clicked(AdvertisementManager.Instance!) } });

        SceneSetup.AddCamera(new());
        var screen = SceneSetup.AddScreen(new());
        screen.Add(new Leaving());
        screen.Add(new Panel("Room", "backgrounds/room", new RectTransform().Fill()));
        screen.Add(card);
    }

    /// <summary>A second touch makes it well again.</summary>
    private static void ChangeMood()
    {
        var network = (AdvertsStandIn)Platform.Adverts;
        network.Mood = network.Mood == StandInMood.Ready ? StandInMood.DisplayError : StandInMood.Ready;
    }

    private static void HideBoth(AdvertisementManager adverts)
    {
        adverts.HideBannerAd();
        adverts.HideMrecAd();
    }

    /// <summary>Has the networks load while the page opens, and leaves no banner and no mood behind when it closes.</summary>
    private sealed class Leaving : Component
    {
        protected override void OnFirstFrame() => _ = AdvertisementManager.Instance;

        protected override void OnDestroyed()
        {
            if (AdvertisementManager.Instance is { } adverts) HideBoth(adverts);
            if (Platform.Adverts is AdvertsStandIn network) (network.Mood, network.Delay) = (StandInMood.Ready, 0);
        }
    }
}
