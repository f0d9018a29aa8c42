/*
 * Builds the panel that offers more moves, and registers Build for PopupPanelType.Add5 as the
 * module loads. Build makes the box with the parts that it must reach later, then puts those same
 * objects into the window and ties the buttons to its methods. Goals and presents are missing
 * here: ShowGoals and ShowOffer add them when the panel is shown.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

public sealed partial class AddFiveStep
{
    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<AddFiveStep>("Popup/Add5", PopupPanelType.Add5, Build);

    private static SceneObject Build()
    {
        var card = At(0, 0, 1080, 1920);
        var window = new PopupWindow("Card", At(0, -135, 960, 1010));
        // Take starts its animation at the first child of Offer, which is the moves tile that
        // ShowOffer adds first; a child added here would take that place.
        var box = new AddFiveStep
        {
            mainContent = card,
            Words = new("Words", TextLook.Heading, Pinned(Alignment.UpperCenter, 0, -110, 860, 60)),
            Title = window.Ribbon,
            CloseButton = window.CloseButton,
            Goals = new("Goals", Pinned(Alignment.UpperCenter, 0, -180, 872, 240)),
            Offer = new("Offer", Pinned(Alignment.UpperCenter, 0, -72, 872, 180)) { new Row { Spacing = 14 } },
            moneyCostLabel = new("Number", TextLook.WhiteNumber with { Size = 76 }, new RectTransform().Fill(left: 104, right: 18, bottom: 6)),
            LabelCountdown = new("Number", TextLook.Number with { Size = 88, Color = Color.Hex("B3123F") }, At(0, -8, 200, 100)),
            Gems = new("Gems", "icons/gem", Pinned(Alignment.UpperRight, -40, -36, 296, 92), 116),
            Clock = At(44, 6, 224, 224),
            CatSkel = new("Button", Pinned(Alignment.LowerCenter, -154, -230, 560, 784)),
        };
        box.Goals.Add(new Image { Sprite = Resources.Picture("kit/tray-pale"), TakesTouches = false });
        // The words leave 336 free on the right, more than the 70 + 236 = 306 that the price needs
        // with its margin.
        var buy = new PushButton("Play on", ButtonLook.Large(Tint.Green), Pinned(Alignment.UpperCenter, 0, -298, 840, 184))
        {
            ComesLast = true,
            Inside =
            {
                new Caption("Text", ButtonLook.Large(Tint.Green).Text, new RectTransform().Fill(left: 60, right: 336)) { Key = "grid.playOn" },
                new Panel("Price", "kit/price", Pinned(Alignment.MiddleRight, -70, 6, 236, 108))
                {
                    new Icon("Gem", "icons/gem", Pinned(Alignment.MiddleLeft, 18, 0, 90, 90)),
                    box.moneyCostLabel,
                },
            },
            Clicked = { box.OnAdd5Moves },
        };
        // OnEscape clicks this same button, so that way out also passes through OnClose and the
        // question an event may ask.
        window.CloseButton.Clicked.Add(box.OnClose);
        window.CloseButton.ComesLast = true;
        window.Above.Add(new Aura("Light", -140, 240));
        // The cat reaches 230 below this object's lower edge, where ClipArea cuts it off.
        window.Above.Add(new SceneObject("Cat", new RectTransform { Pivot = new(0.5f, 0), Size = new(1080, 640) }) { new ClipArea(), box.CatSkel });
        window.Above.Add(NewThought(box));
        window.Add(box.Words);
        window.Add(box.Goals);
        // Both buttons end in Take with the same offer, one after paying Price in gems, the other
        // after an advert; once confirmed is set, neither counts again.
        window.Add(new SceneObject("Last", Pinned(Alignment.LowerCenter, 0, 60, 960, 520))
        {
            new Latecomer { Card = window.Face },
            new Caption("With", TextLook.Heading, Pinned(Alignment.UpperCenter, 0, 0, 860, 60)) { Key = "grid.playOnWith" },
            box.Offer,
            buy,
            new PushButton("For free", ButtonLook.Advert, Pinned(Alignment.LowerCenter, 0, -142, 560, 146))
            {
                Icon = "kit/advert",
                Key = "grid.forFree",
                Clicked = { box.OnAdd5MovesAds },
            },
        });
        // HangingPanel moves only card, its mainContent, so the window and the gems must both lie
        // under it to travel together.
        return new("Add5", new RectTransform().Fill()) { box, new SceneObject("Content", card) { window, box.Gems } };
    }

    /// <summary>The cat thinks of the clock.</summary>
    private static SceneObject NewThought(AddFiveStep box) => new("Thought", At(266, 296, 470, 330))
    {
        new Image { Sprite = Resources.Picture("popups/thought"), TakesTouches = false },
        new SceneObject("Clock", box.Clock) { new Icon("Picture", "grid/clock", new RectTransform().Fill()), box.LabelCountdown },
    };
}
