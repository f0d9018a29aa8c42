/*
 * Registers the welcome popup at module load and builds its scene. Build makes the figures first,
 * then the popup that animates them, then the crowd and the window that take them and the presents
 * in. The figures are built at their final places; LetFriendsIn later sinks them by Hidden and
 * raises them again. Two orders matter: Friends sets who rises when, while the order of adding to
 * the crowd sets who stands before whom.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;
using Velvet.People;
using Velvet.Shop;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

public sealed partial class PopupWelcomeBack
{
    /// <summary>So far below their places nobody is seen.</summary>
    private const float Hidden = 900;

    /// <summary>Who comes, from the sides to the middle. Those behind are drawn larger, as they have to reach down to the balcony.</summary>
    private static readonly (string Name, float X, float Y, float Size)[] Guests =
    [
        ("leon", -430, 140, 1), ("kaya", 445, 140, 1), ("aurelio", -256, 270, 1.1f), ("blanche", 262, 270, 1.1f), ("tilda", -290, -5, 0.85f), ("oma-pia", 310, 5, 0.85f),
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        PopupSystem.Register(PopupType.PopupWelcomeBack, Build);
        // Both ask the same question, so the event and its greeting begin and end together.
        HomeEvent.Add(new HomeEvent(PopupType.PopupWelcomeBack)
        {
            IsRunning = static _ => WelcomeBackUtility.Available(),
            Greeting = new(20, static _ => WelcomeBackUtility.Available()),
        });
    }

    private static SceneObject Build()
    {
        // The array matters: the guests are gone through several times, and a lazy query would
        // make new figures each time.
        var guests = Guests.Select(static guest => Cast.New(guest.Name, At(guest.X, guest.Y, 470 * guest.Size, 600 * guest.Size))).ToArray();
        foreach (var guest in guests) guest.Mood = "happy";
        var heroine = new Heroine("Nerys", new() { AnchoredPosition = new(0, -165), Size = new(880, 1320), LocalScale = new(1.04f, 1.04f, 1) })
        {
            Figure = { IsFromHome = true },
        };
        // Goes to the window as its place and to the popup as Card, which is scaled up when the
        // friends come.
        var card = At(0, -472, 988, 620);
        var popup = new PopupWelcomeBack
        {
            darkBgImage = new(),
            Items = new("Items", At(0, 0, 0, 0)),
            Friends = [.. guests.Select(static guest => guest.Rect), heroine.Rect],
            Heroine = heroine,
            Card = card,
        };
        var crowd = new SceneObject("Friends", new RectTransform().Fill());
        // She throws her arms up behind the two in front, not over their faces.
        foreach (var part in new Part[] { guests[2], guests[3], guests[0], guests[1], heroine, guests[4], guests[5] }) crowd.Add(part);
        var window = new PopupWindow("Gifts", card) { TitleKey = "welcome.title" };
        window.Add(new Caption("Words", TextLook.Words with { Size = 44 }, At(0, 166, 880, 60)) { Key = "welcome.text" });
        // The plates stand at -346.5, -115.5, 115.5 and 346.5. Their step of 231 equals 2.5 times
        // Unit, the spacing that Show gives the presents, so the two must be changed together.
        for (var i = 0; i < 4; i++) window.Add(new Panel("Plate", "kit/tile-yellow", At((i - 1.5f) * 231, -10, 216, 288)));
        window.Add(new SceneObject("Presents", At(0, 10, 0, 0)) { popup.Items });
        window.Add(new PushButton("Collect", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, -84, 600, 178))
        {
            Key = "button.collect",
            Clicked = { popup.PlayCollectItems },
        });
        // From back to front: the balcony follows the crowd and covers those who still wait below,
        // and the window lies over both.
        return new("PopupWelcomeBack", new RectTransform().Fill())
        {
            popup,
            popup.darkBgImage,
            new SceneObject("Light", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("daily/party-light") } },
            new Aura("Rays", 0, 340, size: 1.4f),
            new SceneObject("Bunting", Pinned(Alignment.UpperCenter, 0, 0, 1080, 400))
            {
                new Image { Sprite = Resources.Picture("daily/bunting"), TakesTouches = false },
            },
            new Flurry(At(0, 420, 1080, 1080), "effects/confetti", Sticker.Gold, count: 18, size: 40, speed: 120),
            crowd,
            new SceneObject("Balcony", At(0, -525, 1080, 870)) { new Image { Sprite = Resources.Picture("daily/balcony"), TakesTouches = false } },
            window,
        };
    }
}
