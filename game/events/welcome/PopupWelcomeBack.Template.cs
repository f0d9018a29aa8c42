using System.Runtime.CompilerServices;
using Dressup;
using Popup;
using Velvet.Shop;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

public sealed partial class PopupWelcomeBack
{
    /// <summary>So far below their places nobody is seen.</summary>
    private const float Hidden = 900;

    /// <summary>Who comes, from the sides to the middle.</summary>
    private static readonly (string Name, float X, float Y)[] Guests =
    [
        ("leon", -420, 140), ("kaya", 420, 140), ("aurelio", -250, 330), ("blanche", 262, 330), ("tilda", -240, 40), ("oma-pia", 262, 50),
    ];

    [ModuleInitializer]
    internal static void Register()
    {
        PopupSystem.Register(PopupType.PopupWelcomeBack, Build);
        HomeEvent.Add(new HomeEvent(PopupType.PopupWelcomeBack)
        {
            IsRunning = static _ => WelcomeBackUtility.Available(),
            Greeting = new(20, static _ => WelcomeBackUtility.Available()),
        });
    }

    private static SceneObject Build()
    {
        var guests = Guests.Select(static guest => Cast.New(guest.Name, At(guest.X, guest.Y, 470, 600))).ToArray();
        foreach (var guest in guests) guest.Mood = "happy";
        var heroine = new Heroine("Nerys", new() { AnchoredPosition = new(0, -150), Size = new(880, 1320), LocalScale = new(0.88f, 0.88f, 1) })
        {
            Figure = { IsFromHome = true },
        };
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
        foreach (var i in new[] { 2, 3, 0, 1, 4, 5 }) crowd.Add(guests[i]);
        crowd.Add(heroine);
        var window = new PopupWindow("Gifts", card) { TitleKey = "welcome.title" };
        window.Add(new Caption("Words", TextLook.Words with { Size = 44 }, At(0, 166, 880, 60)) { Key = "welcome.text" });
        for (var i = 0; i < 4; i++) window.Add(new Panel("Plate", "kit/tile-yellow", At((i - 1.5f) * 231, -10, 216, 288)));
        window.Add(new SceneObject("Presents", At(0, 10, 0, 0)) { popup.Items });
        window.Add(new PushButton("Collect", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, -84, 600, 178))
        {
            Key = "button.collect",
            Clicked = { popup.PlayCollectItems },
        });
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
