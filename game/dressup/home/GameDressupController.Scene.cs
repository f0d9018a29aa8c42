/*
 * Puts the home together from parts and wires them to each other. BuildScene makes the camera and
 * the screen and calls Fill, which builds the room, the currency bar, the buttons and the panels,
 * then the components that steer them. The same view instances go to the transition director, the
 * dressup controller and the tutorial, so what one of them changes the others see. Handlers that
 * need one of these components are added last, once it exists.
 */
using Decor;
using Popup;
using Velvet.Home;
using Velvet.Services;
using Velvet.Sessions;
using Velvet.Tutorials;
using Yq;
using static VelvetEngine.RectTransform;

namespace Dressup;

public sealed partial class GameDressupController
{
    /// <summary>
    /// Fill makes neither camera nor screen nor PopupPanelManager, so this method puts those round
    /// it. The panels are added after Fill and so come last among the children of home.
    /// </summary>
    internal static void BuildScene()
    {
        SceneSetup.AddCamera(new());
        var home = new SceneObject("Home", new RectTransform().Fill());
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera }).Add(home);
        Fill(home);
        home.Add(new SceneObject("Panels", new RectTransform().Fill()) { new PopupPanelManager() });
    }

    /// <summary>The room and all that can be done in it.</summary>
    public static void Fill(SceneObject home)
    {
        home.Add(new Panel("Dark", "kit/pixel", new RectTransform().Fill()) { Image = { Color = Palette.Veil.WithA(1) } });
        var room = new HomeRoom("Room");
        var (view, effects) = (new RoomView { Room = room }, new FXController());
        room.Add(view);
        room.Add(new SceneObject("Sparkles", At(0, 0, 0, 0)) { effects });
        var floor = new SceneObject("Floor", new RectTransform().Fill()) { room };
        home.Add(floor);
        var bar = new CurrencyBar("Currencies");
        // Set once and left on, unlike the flag of the room's guests, which PrepareBgTexture sets
        // for one picture and takes back.
        bar.Add(new FadeGroup { IsLeftOutOfStills = true });
        home.Add(bar);
        // Play and Fix are pinned to the same rectangle, so they would cover each other if both
        // were active. The dress-up and clothes buttons get no click handler here, because theirs
        // belong to components made further down.
        var buttons = new DirectUIView
        {
            currencyUI = bar.View,
            LowerEdge = new("Lower edge", new RectTransform().Fill()),
            Floor = floor,
            playButton = new("Play", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, 84, 488, 196), new AdButton { LeadsOn = HasLives })
            {
                Key = "button.play",
                SubtitleKey = ("level.title", 1),
                Sound = "pluck",
                Clicked = { ShowPopupMatch3Preparing },
            },
            playMiniGameButton = new("Fix", ButtonLook.Large(Tint.Orange), Pinned(Alignment.LowerCenter, 0, 84, 488, 196), new AdButton())
            {
                Key = "fixing.play",
                Icon = "icons/hammer",
                Sound = "pluck",
                Clicked = { RoomToFix.Play },
            },
            missionButton = Corner("Dress up", "home.dressUp", "icons/dress", Alignment.LowerLeft, 44, new AdButton { LeadsOn = HasThingsToBuy }),
            editButton = Corner("Clothes", "home.clothes", "icons/hanger", Alignment.LowerRight, -44),
            houseButton = new("House", ButtonLook.Side, Pinned(Alignment.LowerRight, -44, 320, 124, 126))
            {
                Icon = "map-ui/house",
                Sound = "tab",
                Clicked = { HomeScene.GoToMap },
            },
            mailButton = new("Post", ButtonLook.Side, Pinned(Alignment.LowerLeft, 44, 320, 124, 126))
            {
                Icon = "letters/icon-mail",
                Sound = "tab",
                Clicked = { MailManager.ShowMailBoxUI },
            },
            LeftEvents = new("Events left", isLeft: true),
            RightEvents = new("Events right", isLeft: false),
        };
        buttons.missionButton.Add(new TasksBadge { Button = buttons.missionButton });
        // All six hang on the lower edge, so moving or hiding that one object takes them along
        // together.
        foreach (var button in new[] { buttons.playButton, buttons.playMiniGameButton, buttons.missionButton, buttons.editButton, buttons.houseButton, buttons.mailButton })
            buttons.LowerEdge.Add(button);
        home.Add(new SceneObject("Buttons", new RectTransform().Fill())
        {
            new FadeGroup { IsLeftOutOfStills = true },
            buttons,
            buttons.LowerEdge,
            buttons.LeftEvents.Item,
            buttons.RightEvents.Item,
        });
        var wardrobe = EditClothesUIView.AddTo(home);
        var variants = VariantSelectingUIView.AddTo(home);
        var director = new GameUITransitionDirector { variantSelectView = variants, editClothesView = wardrobe, directView = buttons };
        var dressup = new DressupController
        {
            Character = room.Heroine,
            View = view,
            fxController = effects,
            FXFlies = room.Flies,
            variantSelectView = variants,
            editClothesView = wardrobe,
            currencyView = bar.View,
        };
        var comments = new DialogueController { view = DialogueView.AddTo(home) };
        var hand = new Icon("Hint", "icons/hand-down", At(0, 0, 150, 150));
        hand.Item.Active = false;
        home.Add(hand);
        var news = new FirstSight { Board = HomeNews.Board, IsRound = true };
        var tutorial = new DUTutorialController { Hand = hand, Buttons = buttons, Currencies = bar.View, Dressup = dressup, Director = director, News = news };
        var end = new DressupCompleteEffect { fxController = effects, Character = room.Heroine };
        home.Add(new SceneObject("Celebration", new RectTransform()) { end });
        // Switched off only after end has been added to its object above, since that is what gives
        // it an Owner.
        end.Owner.Active = false;
        var light = new SceneObject("Light", At(0, 0, 0, 0))
        {
            new FadeGroup { IsLeftOutOfStills = true },
            new Icon("Glow", "effects/glow", At(0, 0, 1300, 1300)) { Image = { Color = Color.Hex("FFE7A8").WithA(0.8f) } },
            new SceneObject("Rays", At(0, 0, 1250, 1250))
            {
                new Image { Sprite = Resources.Picture("effects/rays"), Color = Color.Hex("FFF6DC").WithA(0.7f), TakesTouches = false },
                new IconLoading { speed = 8 },
            },
        };
        // Starts switched off and is handed on below as the brightEffect of the effect that
        // CelebrateChapter plays.
        light.Active = false;
        room.AddBehindHeroine(light);
        var controller = new GameDressupController
        {
            postDecorCompleteEffect = new() { fx = end, brightEffect = light },
            Room = room,
            dressupController = dressup,
            dialogueController = comments,
            uiTransitionDirector = director,
            tutorialController = tutorial,
            News = news,
        };
        var greetings = new HomeGreetings { Home = controller };
        // They are attached only now, when each holds the references it works with: the
        // controller's OnFirstFrame goes straight to the room, the dressup controller and the
        // tutorial. A new component has to be added to this list too, or it gets no owner here.
        foreach (var part in new Component[] { news, director, dressup, comments, tutorial, controller, controller.postDecorCompleteEffect, greetings }) home.Add(part);
        // This handler is added once for the whole scene, while FinishEvent on the same component
        // is a single slot that the controller overwrites before a talk.
        comments.Finished.Add(tutorial.OnDialogFinish);
        room.Visit.Clicked.Add(controller.Visit);
        buttons.missionButton.Clicked.Add(controller.ShowPopupTask);
        buttons.editButton.Clicked.Add(dressup.ShowWardrobe);
    }

    /// <summary>
    /// Without a player the comparison gives false, which counts as having no lives.
    /// </summary>
    private static bool HasLives() => PlayerData.current?.stamina.Available() is true;

    /// <summary>Where nothing is left to buy, a show waits, and no advert stands before it.</summary>
    private static bool HasThingsToBuy() => PopupSystem.Instance?.IsShowingPopup() is true && DressupController.Instance is { IsAllItemUnlock: false };

    /// <summary>
    /// The x counts from the chosen corner: 44 keeps a button 44 units inside the left edge, and
    /// -44 the same distance inside the right one.
    /// </summary>
    private static PushButton Corner(string name, [NamesText] string plate, [Names<Sprite>] string icon, Alignment corner, float x, Button? button = null) =>
        new(name, ButtonLook.Side, Pinned(corner, x, 88, 208, 176), button)
        {
            Inside = { new Icon("Icon", icon, At(0, 44, 184, 184)) },
            Plate = plate,
            Sound = "tab",
        };
}
