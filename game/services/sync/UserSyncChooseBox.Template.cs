/*
 * Builds the window in which the player picks one of two saved games, and registers it with the
 * popup manager at module load. Each card owns its number labels and its button; the box gets the
 * labels of both and fills them when it is shown. A press on a card goes to the box, which asks
 * for confirmation before anything is taken.
 */
using System.Runtime.CompilerServices;
using static VelvetEngine.RectTransform;

namespace Velvet.Services;

public sealed partial class UserSyncChooseBox
{
    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<UserSyncChooseBox>("Popup/UserSyncChooseBox", PopupPanelType.UserSyncChooseBox, Build);

    private static SceneObject Build()
    {
        // Until the box is shown the numbers on both cards are empty texts. Swapping the two cards
        // here would offer each game under the other's title.
        var (here, there) = (new SavedGameCard("Here", Tint.Green, "sync.here"), new SavedGameCard("There", Tint.Purple, "sync.there"));
        var box = new UserSyncChooseBox
        {
            localLevelNum = here.Level,
            localGoldNum = here.Gold,
            localStarNum = here.Star,
            serverLevelNum = there.Level,
            serverGoldNum = there.Gold,
            serverStarNum = there.Star,
        };
        // The buttons can be tied only now, since their handlers belong to the box, which itself
        // needs the cards' labels to be made.
        here.Choose.Clicked.Add(box.OnLocal);
        there.Choose.Clicked.Add(box.OnServer);
        var window = new PopupWindow("UserSyncChooseBox", width: 960)
        {
            TitleKey = "sync.title",
            Inside =
            {
                box,
                new Caption("Text", TextLook.Heading, new()) { Key = "sync.text" },
                new SceneObject("Games", new RectTransform()) { new Row { Spacing = 36 }, here, there },
            },
        };
        // Without the cross, the window's own buttons are just the two on the cards.
        window.CloseButton.Item.Active = false;
        return window;
    }

    /// <summary>What a saved game has, and the button that takes it.</summary>
    private sealed class SavedGameCard : Part
    {
        public SavedGameCard(string name, Tint tint, [NamesText] string title) : base(name, new RectTransform { Size = new(400, 560) })
        {
            // Set before it is added below. The number labels exist by now, because property
            // initializers run ahead of the constructor's body.
            Choose = new("Choose", ButtonLook.Small(tint), Pinned(Alignment.LowerCenter, 0, 26, 330, 112)) { Icon = "kit/glyph-check" };
            Add(new Image { Sprite = Resources.Picture("kit/row") });
            Add(new Caption("Title", TextLook.Heading, Pinned(Alignment.UpperCenter, 0, -24, 360, 70)) { Key = title });
            Add(Line("Level", "icons/flag", -110, Level));
            Add(Line("Gold", "icons/coin", -210, Gold));
            Add(Line("Star", "icons/star", -310, Star));
            Add(Choose);
        }

        public Label Level { get; } = NewNumber();
        public Label Gold { get; } = NewNumber();
        public Label Star { get; } = NewNumber();
        public PushButton Choose { get; }

        private static Label NewNumber() => TextLook.Number.NewLabel("", Alignment.MiddleLeft);

        private static SceneObject Line(string name, [Names<Sprite>] string icon, float y, Label number) => new(name, Pinned(Alignment.UpperCenter, 0, y, 320, 90))
        {
            new Icon("Icon", icon, Pinned(Alignment.MiddleLeft, 20, 0, 80, 80)),
            new SceneObject("Number", new RectTransform().Fill(124)) { number },
        };
    }
}
