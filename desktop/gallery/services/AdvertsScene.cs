using Velvet.Adverts;
using Velvet.Desktop.Staging;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Adverts as the game asks for them, for a player who has come far enough, and networks that can be told to have none.</summary>
[GalleryPage(PageGroup.Outside, "Adverts", "icons/television")]
internal static class AdvertsScene
{
    /// <summary>
    /// LatestUnit cuts out what follows this key up to the next space: "ad_unit_id=abc size=1"
    /// gives "abc". At least one diary line must hold the key, as Last throws without a match.
    /// </summary>
    private const string UnitKey = "ad_unit_id=";

    public static void Build()
    {
        TrialPlayer.Begin().match3Data.level = 20;
        var told = new Caption("Told", TextLook.Heading, At(0, -560, 800, 120), "What shall come?");
        var card = new PopupWindow("Adverts", At(0, 40, 940, 1400)) { Title = "Adverts" };
        card.Add(told);

        void Say(string text) => told.Label.Text = text;
        (string Text, Tint Tint, Action<AdvertisementManager> Clicked)[] buttons =
        [
            ("Rewarded advert", Tint.Pink, adverts => adverts.ShowRewardedAd(() => Say("Paid by " + LatestUnit), () => Say("No advert"))),
            ("Interstitial", Tint.Pink, adverts => adverts.ShowInterstitialAd(null, () => Say("Seen by " + LatestUnit), () => Say("No advert"))),
            ("For nobody", Tint.Pink, static adverts => adverts.ShowRewardedAd(null, null)),
            ("No memory left", Tint.Grey, static _ => MemoryWatch.Pretend(MemoryWatch.Usage == MemoryUsage.Critical ? MemoryUsage.Low : MemoryUsage.Critical)),
            ("Show banner", Tint.Blue, static adverts => adverts.ShowBannerAd()),
            ("Show rectangle", Tint.Blue, static adverts => adverts.ShowMrecAdOverBanner()),
            ("Rectangle above", Tint.Blue, static adverts => adverts.ShowMrecAd(AdPosition.Top, new(0, 20))),
            ("Hide both", Tint.Blue, HideBoth),
            ("First is slow", Tint.Grey, static _ => ((AdvertsStandIn)Platform.Adverts).Delay = 2),
            ("First fails", Tint.Grey, static _ => ChangeMood(StandInMood.DisplayError)),
            ("Second first", Tint.Grey, static _ => PutSecondFirst()),
            ("Nobody has any", Tint.Grey, static _ => ChangeMood(StandInMood.NoFill, (StandIn)Platform.Mediation)),
        ];
        // Two columns, filled row by row: index 0 lands at (-216, 420), index 5 at (216, 100) and
        // index 11 at (216, -380).
        foreach (var (i, (text, tint, clicked)) in buttons.Index())
            card.Add(new PushButton(text, ButtonLook.Small(tint), At((i % 2 * 2 - 1) * 216, 420 - i / 2 * 160, 412, 112))
            {
                Text = text,
                Clicked = { () => clicked(AdvertisementManager.Instance!) },
            });

        SceneSetup.AddCamera(new());
        var screen = SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 50, SortingOrder = -1 });
        screen.Add(new Leaving());
        screen.Add(new Panel("Room", "backgrounds/room", new RectTransform().Fill()));
        screen.Add(card);
    }

    /// <summary>The unit id that earned last.</summary>
    private static string LatestUnit =>
        ServiceDiary.Lines.Last(static line => line.Contains(UnitKey, StringComparison.Ordinal)).Split(UnitKey)[1].Split(' ')[0];

    /// <summary>Lets networks fail in some way; a second touch makes them well again.</summary>
    private static void ChangeMood(StandInMood mood, params IEnumerable<StandIn> others)
    {
        // The mood of Platform.Adverts alone decides, and it is read before the loop changes it.
        // If it is DisplayError, asking for NoFill gives NoFill to the networks named; asking for
        // NoFill once more makes them Ready.
        var next = ((StandIn)Platform.Adverts).Mood == mood ? StandInMood.Ready : mood;
        // Platform.Adverts is appended, so callers name just the further networks that shall
        // follow it.
        foreach (var network in others.Append((StandIn)Platform.Adverts)) network.Mood = next;
    }

    /// <summary>Has the settings that the game fetches name the networks in another order.</summary>
    private static void PutSecondFirst()
    {
        // The placements are carried over from the table in use, so the settings written here
        // change the order of networks and keep the placements.
        var placements = AdConfigTable.Instance!.adConfig;
        ((RemoteConfigStandIn)Platform.RemoteConfig).Server["adConfig"] =
            PlainJson.Write(new AdConfig { adPriority = [AdNetwork.MAX, AdNetwork.ADMOB], adConfig = placements.adConfig });
        // Has to come after the server entry is written, since this is what fetches it.
        RemoteConfig.Instance!.Init();
        UMPManager.Instance!.Init(null, null);
    }

    private static void HideBoth(AdvertisementManager adverts)
    {
        adverts.HideBannerAd();
        adverts.HideMrecAd();
    }

    /// <summary>Has the networks and the store load while the page opens, and leaves no banner and no failing network behind when it closes.</summary>
    private sealed class Leaving : Component
    {
        /// <summary>
        /// The values are thrown away: reading the two Instance properties is the point.
        /// </summary>
        protected override void OnFirstFrame() => _ = (AdvertisementManager.Instance, Velvet.Shop.IAPManager.Instance);

        protected override void OnDestroyed()
        {
            // The manager may be gone by now, hence the test.
            if (AdvertisementManager.Instance is { } adverts) HideBoth(adverts);
            MemoryWatch.Pretend(MemoryUsage.Low);
            foreach (var network in new[] { (StandIn)Platform.Adverts, (StandIn)Platform.Mediation }) (network.Mood, network.Delay) = (StandInMood.Ready, 0);
        }
    }
}
