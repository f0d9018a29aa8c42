using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>What outside services show, and how their failures are told.</summary>
[GalleryPage(PageGroup.Outside, "Services", "icons/film")]
internal static class ServicesScene
{
    /// <summary>
    /// The order here is the order in which the mood button goes round.
    /// </summary>
    private static readonly StandInMood[] Moods = [StandInMood.Ready, StandInMood.NoFill, StandInMood.DisplayError];

    public static void Build()
    {
        // Made here and not taken from Platform, so a changed mood stays with this scene's
        // adverts.
        var adverts = new AdvertsStandIn();
        var banner = adverts.NewView(AdvertFormat.Banner, "banner", AdvertSize.WideBanner, new(AdvertAnchor.Bottom));
        var told = new Caption("Told", TextLook.Heading, At(0, -560, 800, 120), "Which service shall answer?");
        var card = new PopupWindow("Services", At(0, 40, 940, 1400)) { Title = "Services" };
        card.Add(told);

        void Say(string text) => told.Label.Text = text;
        (string Text, Tint Tint, Action Clicked)[] buttons =
        [
            ("Rewarded advert", Tint.Pink, () => adverts.Load(AdvertFormat.Rewarded, "rewarded", (advert, error) => Show(advert, error, Say))),
            ("Banner", Tint.Blue, () => banner.Load(new Dictionary<string, string>())),
            ("Hide the banner", Tint.Blue, banner.Hide),
            ("Consent", Tint.Green, () => new ConsentStandIn { IsRequired = true }.ShowFormIfRequired(_ => Say("Consent has been answered"))),
            ("Shop", Tint.Orange, () => Buy(Say)),
            ("Reminder", Tint.Purple, () => Platform.Stage?.Tell("Your lives are full again")),
            ("Other mood", Tint.Grey, () =>
            {
                // From DisplayError, (2 + 1) % 3 = 0 leads back to Ready. A mood outside the list
                // has index -1 and leads to Ready as well.
                adverts.Mood = Moods[(Array.IndexOf(Moods, adverts.Mood) + 1) % Moods.Length];
                Say($"The mood of adverts is now \"{adverts.Mood}\"");
            }),
        ];
        // One column with 145 from row to row: row 0 at y 470, row 6 at y -400.
        foreach (var (row, (text, tint, clicked)) in buttons.Index())
            card.Add(new PushButton(text, ButtonLook.Small(tint), At(0, 470 - 145 * row, 640, 112)) { Text = text, Clicked = { clicked } });

        SceneSetup.AddCamera(new());
        var screen = SceneSetup.AddScreen(new());
        screen.Add(new Leaving { Banner = banner });
        screen.Add(new Panel("Room", "backgrounds/room", new RectTransform().Fill()));
        screen.Add(card);
    }

    private static void Show(IAdvert? advert, string? error, Action<string> say)
    {
        // No advert means that loading brought none. The error can be null too, and then the
        // caption is emptied.
        if (advert is null)
        {
            say(error ?? "");
            return;
        }
        var isRewarded = false;
        // The handlers are on before Show, so that no outcome is missed. The reward callback sets
        // the flag that Closed reads, so it has to come before the closing to count.
        advert.FailedToOpen += say;
        advert.Closed += () => say(isRewarded ? "Watched: here is your reward" : "Left early: no reward");
        advert.Show(_ => isRewarded = true);
    }

    private static void Buy(Action<string> say)
    {
        var store = new StoreStandIn();
        // The store answers through the Shopper, which buys as soon as it hears OnStoreStarted;
        // the purchase then ends in OnPurchased or OnPurchaseFailed.
        store.Start([new("bundle_coin_1", ProductKind.Consumable, 2.99f)], new Shopper(store, say));
    }

    private sealed class Shopper(StoreStandIn store, Action<string> say) : IStoreListener
    {
        /// <summary>
        /// The id must be the one that Buy gave to Start, since the result of Find is used without
        /// a test.
        /// </summary>
        public void OnStoreStarted() => store.Buy(store.Find("bundle_coin_1")!);
        public void OnStoreFailed(StoreFailure reason, string message) => say(message);
        public void OnPurchaseFailed(StoreProduct product, PurchaseFailure reason) => say($"No purchase: {reason}");

        public PurchaseResult OnPurchased(StoreProduct product)
        {
            say($"{product.Id} is yours");
            return PurchaseResult.Complete;
        }
    }

    /// <summary>Takes the banner along when the scene goes.</summary>
    private sealed class Leaving : Component
    {
        public IAdvertView? Banner { get; set; }

        /// <summary>
        /// Without a banner there is nothing to destroy, and the call is skipped.
        /// </summary>
        protected override void OnDestroyed() => Banner?.Destroy();
    }
}
