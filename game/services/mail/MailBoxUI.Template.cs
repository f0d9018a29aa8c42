/*
 * Puts together the letter box and joins its parts to the MailBoxUI that runs them. Register hands
 * Build to the popup manager when the module loads. Build makes row, grid, list, button and tabs
 * first, because the box requires them at its creation; only then can clicks be tied to the box
 * and all be hung into the window.
 */
using System.Runtime.CompilerServices;
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.Services;

public sealed partial class MailBoxUI
{
    /// <summary>
    /// Five whole rows: 5 * 157 = 785. The panel adds 20, which the margins of 10 above and below
    /// the list take up again.
    /// </summary>
    private const float ListHeight = RowsAfter * ItemHeight;

    /// <summary>
    /// One for each TabType, in the order of its values. Build picks them by index, so a new type
    /// without a picture here makes it throw.
    /// </summary>
    [Names<Sprite>] private static readonly string[] TabPictures = ["letters/icon-mail", "letters/mail-life", "letters/mail-ask", "letters/mail-friend", "letters/mail-letter"];

    /// <summary>Letters that whirl about the cat: place, size and angle.</summary>
    private static readonly (float X, float Y, float Size, float Angle)[] Whirl =
        [(-400, 300, 90, -12), (-310, 140, 160, 16), (-210, 290, 100, -8), (215, 310, 90, 12), (320, 160, 150, -18), (462, 92, 76, 14)];

    [ModuleInitializer]
    internal static void Register() => PopupPanelManager.Register<MailBoxUI>("Popup/MailBox", PopupPanelType.MailBox, Build);

    private static SceneObject Build()
    {
        var window = new PopupWindow("MailBox", At(0, -190, 990, 1280)) { TitleKey = "mail.title", HasLight = true };
        // The pattern for all rows: it lies in the grid, is hidden when the box is shown, and Show
        // copies it when the pool is empty.
        var row = MailItemInfo.Build();
        // Fixed to the upper edge with its pivot there, so it grows downwards when Refresh sets
        // the height, and its Y divided by the height of a row tells the first row seen.
        var grid = new RectTransform { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = Vector2.Zero };
        var view = new ScrollView { Content = grid };
        var accept = new PushButton("Accept all", ButtonLook.Large(Tint.Green), Pinned(Alignment.LowerCenter, 0, 40, 600, 160)) { Key = "mail.acceptAll" };
        var empty = new Caption("Empty", TextLook.Heading, new RectTransform().Fill(80, 200, 80, 200)) { Key = "mail.empty" };
        // The index serves as place, picture and, further down, as the type itself, so the types
        // must count up from 0 without gaps. The third tab stands at 44 + 2 * 182 = 408.
        MailTab[] tabs = [.. Enum.GetValues<TabType>().Select(static (tab, i) =>
            new MailTab($"{tab}", TabPictures[i], Pinned(Alignment.UpperLeft, 44 + i * 182, -112, MailTab.Width + 14, MailTab.Height)))];
        var box = new MailBoxUI
        {
            MailItemBase = row.Get<MailItemInfo>()!,
            T_Grid = grid,
            scrollRect = view,
            AcceptAllButton = accept,
            Empty = empty,
            Tabs = tabs,
        };
        foreach (var (i, tab) in tabs.Index())
        {
            // Each round of the loop has its own i, so every button keeps its own tab.
            tab.Button.Clicked.Add(() => box.OnTabClick((TabType)i));
            window.Add(tab);
        }
        accept.Clicked.Add(box.AcceptAll);
        // A touch says why it is grey.
        PointerListener.Of(accept).Pressed.Add(_ => box.ExplainAcceptAll());
        window.CloseButton.Clicked.Add(box.OnClose);
        window.Add(box);
        window.Add(new Panel("Letters", "kit/row", Pinned(Alignment.UpperCenter, 0, -236, 940, ListHeight + 20))
        {
            Image = { Color = Color.Hex("FFE2CB") },
            Inside =
            {
                new SceneObject("List", new RectTransform().Fill(10, 10, 10, 10))
                {
                    new Hitbox(),
                    view,
                    new ClipArea { Softness = new(0, 12) },
                    new SceneObject("Grid", grid) { row },
                    empty,
                },
                new SceneObject("Edge", new RectTransform().Fill(0, 30, 0, 30)) { ScrollList.NewBar(view) },
            },
        });
        window.Add(accept);
        foreach (var (i, letter) in Whirl.Index())
            window.Above.Add(new Icon($"Letter {i + 1}", "letters/icon-mail", At(letter.X, letter.Y, letter.Size, letter.Size))
            {
                new Swaying { Tilt = letter.Angle, Rise = 24 },
            });
        window.Above.Add(new StoryPerson("Button", At(0, 170, 330, 430)) { Mood = "happy" });
        return window;
    }
}
