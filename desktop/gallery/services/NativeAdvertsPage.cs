/*
 * Shows two native adverts in fixed areas, and lets the network be switched between having some
 * and having none. Build makes the two transforms once: the tree holds them as objects, and Show
 * hands the same ones to AdvertisementManager as places to fill. Leaving keeps the remote switch
 * for such adverts on while the page is open, then turns it off and destroys what was shown.
 */
using Velvet.Adverts;
using Velvet.Desktop.Staging;
using static VelvetEngine.RectTransform;
using Remote = Velvet.Adverts.AdvertisementRemoteConfigHandler;

namespace Velvet.Desktop.Gallery;

/// <summary>Adverts that the game draws itself, in two areas of a screen. Where the network has none, the game praises something of its own.</summary>
[GalleryPage(PageGroup.Outside, "Native adverts", "icons/newspaper")]
internal static class NativeAdvertsPage
{
    public static SceneObject Build(GalleryStage stage)
    {
        TrialPlayer.Begin();
        var (big, small) = (At(0, 330, 900, 760), At(0, -210, 900, 230));
        stage.Things.Add(new Leaving());
        return new SceneObject("Native adverts", new RectTransform().Fill())
        {
            new SceneObject("Big", big),
            new SceneObject("Small", small),
            new SceneObject("Buttons", At(0, -520, 940, 280))
            {
                new Grid { CellSize = new(450, 112), Spacing = new(40, 32), Columns = 2, Align = Alignment.Center },
                NewButton("Show", Tint.Green, () => Show(big, small)),
                NewButton("Hide", Tint.Pink, static () => AdvertisementManager.Instance!.HideAllNativeAd()),
                NewButton("No network", Tint.Grey, () =>
                {
                    var network = (StandIn)Platform.Adverts;
                    // Ready becomes NoFill, and any other mood becomes Ready.
                    network.Mood = network.Mood == StandInMood.Ready ? StandInMood.NoFill : StandInMood.Ready;
                    stage.Say(network.Mood == StandInMood.Ready ? "The network has adverts" : "The network has none");
                }),
                NewButton("Away with all", Tint.Grey, static () => AdvertisementManager.Instance!.DestroyAllNativeAd()),
            },
        };
    }

    private static void Show(RectTransform big, RectTransform small)
    {
        var adverts = AdvertisementManager.Instance!;
        adverts.ShowNativeAd(big, NativeAdUIType.Big, 0);
        adverts.ShowNativeAd(small, NativeAdUIType.Small, 0.3f);
    }

    /// <summary>
    /// The text doubles as the object's name; the grid sets the place, and the size repeats its
    /// cell.
    /// </summary>
    private static PushButton NewButton(string text, Tint tint, Action clicked) =>
        new(text, ButtonLook.Small(tint), At(0, 0, 450, 112)) { Text = text, Clicked = { clicked } };

    /// <summary>Lets such adverts come while the page is open: they come nowhere else in the game.</summary>
    private sealed class Leaving : Component
    {
        /// <summary>
        /// Read for its effect alone, as the value is thrown away.
        /// </summary>
        protected override void OnFirstFrame() => _ = AdvertisementManager.Instance;
        /// <summary>
        /// Set anew each frame, so that a value written elsewhere in the meantime lasts no longer
        /// than until the next one.
        /// </summary>
        protected override void OnFrame() => Remote.nativeAd = true;

        protected override void OnDestroyed()
        {
            // OnFrame no longer runs for a destroyed component, so nothing here turns the switch
            // on again.
            Remote.nativeAd = false;
            ((StandIn)Platform.Adverts).Mood = StandInMood.Ready;
            // The manager may be gone by now; the two resets above do not depend on it.
            AdvertisementManager.Instance?.DestroyAllNativeAd();
        }
    }
}
