using Velvet.Adverts;

namespace Velvet.Levels;

/// <summary>
/// Places the card of a start box so that its "Play" lies where the button lay that opened it at home, with or without a banner: tapping on begins the level.
/// It stands before the card's <see cref="Jump"/>, which keeps the size that it finds.
/// </summary>
public sealed class StartPlace : Component
{
    /// <summary>How high the card's lower edge stands above that of the screen.</summary>
    private const float Height = 160;

    /// <summary>Lets "Play" answer across the whole card. The button on the map that was just pressed is as wide, and whoever taps on means to play.</summary>
    public static void Widen(PushButton play) =>
        play.Add(new SceneObject("Reach", RectTransform.At(0, 0, 1000, 224)) { new Hitbox() });

    protected override void OnCreate()
    {
        var lift = AdvertisementManager.Instance?.IsBannerAdWanted() is true ? AdvertisementManager.BannerHeight : 0;
        var card = (RectTransform)Transform;
        (card.Anchor, card.Pivot, card.AnchoredPosition) = (new(0.5f, 0), new(0.5f, 0), new(0, Height + lift));
        // The heroine looks over the card: it shrinks as it rises, so that her head stays on the screen.
        card.LocalScale *= 1 - lift / (Screen.Height - Height);
        // What can't be chosen yet lies pale in its place, and leaves no hole.
        foreach (var latecomer in GetAllBelow<Latecomer>(inactiveToo: true)) latecomer.IsPaleBefore = true;
    }
}
