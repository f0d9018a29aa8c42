/*
 * Builds the start popup's window in code and registers Build as the way to make it. Build creates
 * the parts, connects the buttons to the popup's methods, then adds everything to the window,
 * which it returns with the popup as one of its components.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

public sealed partial class PopupGameStart
{
    /// <summary>
    /// The runtime calls this when the module loads, so no other code has to. It must stay static,
    /// without parameters, and no less visible than internal.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupGameStart, Build);

    private static SceneObject Build()
    {
        // The order is that of HeadStartBoosterType: the popup casts a view's index to the type,
        // and the tutorial finds a view by its type.
        List<HeadStartBoosterView> boosters =
        [
            NewBooster("Booster 1", "popups/moves-3"),
            NewBooster("Booster 2", "board/line-x-red"),
            NewBooster("Booster 3", "board/bomb-blue"),
        ];
        var window = new PopupWindow("PopupGameStart", width: 960);
        var popup = new PopupGameStart
        {
            Card = new(),
            Title = window.Ribbon,
            Goals = new("Goals", At(0, 0, 872, 272)),
            headStartBoosterViews = boosters,
            PlayButton = new(
                "Play",
                ButtonLook.Large(Tint.Green) with { Text = TextLook.Title.On(Tint.Green) with { Size = 116 } },
                Pinned(Alignment.UpperCenter, 0, 0, 620, 192))
            {
                // On another try OnFirstFrame replaces this with "button.retry".
                Key = "button.play",
            },
            btnPlayAds = new("Play with more", ButtonLook.Advert, At(0, 0, 600, 126))
            {
                Icon = "kit/advert",
                Key = ("level.playWithMoves", 3),
            },
            Hostess = new("wave"),
            DressUp = new("Dress up", ButtonLook.Side, At(-350, 190, 208, 176))
            {
                Inside = { new Icon("Icon", "icons/dress", At(0, 44, 184, 184)) },
                Plate = "home.dressUp",
                Sound = "tab",
                Clicked = { LevelExit.GoAndDressUp },
            },
            Lesson = new(),
        };
        // Connected only now, since the initializer above can't refer to the popup it is still
        // making; DressUp can, as its handler is static.
        popup.PlayButton.Clicked.Add(popup.OnEventButtonGamePlay);
        StartPlace.Widen(popup.PlayButton);
        popup.btnPlayAds.Clicked.Add(popup.OnEventButtonGamePlay3Moves);
        var row = new SceneObject("Boosters", new RectTransform()) { new Row { Spacing = 40 } };
        for (var i = 0; i < boosters.Count; i++)
        {
            // Each handler needs its own copy. They would all share i, which is 3 once the loop
            // ends, past the last booster.
            var index = i;
            boosters[i].Clicked.Add(() => popup.OnBoosterPressed(index));
            row.Add(boosters[i]);
        }
        window.Above.Add(popup.Hostess);
        window.Above.Add(popup.DressUp);
        window.CloseButton.Clicked.Add(popup.Leave);
        window.Add(popup);
        window.Add(popup.Lesson);
        // Keep this ahead of the card: it changes the scale, and the card's Jump keeps the size it
        // finds.
        window.Add(new StartPlace());
        window.Add(popup.Card);
        foreach (var part in new SceneObject[]
        {
            new Caption("Collect", TextLook.Heading, At(0, 0, 800, 60)) { Key = "level.collect" },
            popup.Goals,
            new Caption("Take along", TextLook.Heading, At(0, 0, 800, 60)) { Key = "level.takeAlong" },
            row,
            new("More", new RectTransform()) { new Row { Padding = new(0, 6, 0, 18) }, popup.btnPlayAds },
            // It stands over the lower edge of the card.
            new("Bottom", At(0, 0, 620, 60)) { popup.PlayButton },
        })
            window.Add(part);
        return window;
    }

    /// <summary>
    /// Shows the same BoosterPrice that Buy charges. Hints start off; OnFirstFrame turns them on
    /// for another try.
    /// </summary>
    private static HeadStartBoosterView NewBooster(string name, [Names<Sprite>] string picture) =>
        new(name, picture, BoosterPrice, At(0, 0, 264, 232)) { IsHinted = false };
}
