/*
 * Builds the scene of the developer's menu from WorkshopTools.All. Build groups the tools,
 * NewGroup lays out a heading with two columns of cards, and NewCard ties a touch to the tool's
 * own action; NewGifts adds the switches and gift buttons below the list. Register must run before
 * Open, since Open loads the scene by its name. Tools come back through Open, and the menu's cross
 * leaves through GoHome.
 */
using Velvet.Adverts;
using Velvet.Developer;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>The menu of all tools for those who make the game: a card for each, in groups, and what they lack below.</summary>
internal static class Workshop
{
    public const string Name = "workshop";

    /// <summary>The colour of what lies behind its windows.</summary>
    public static readonly Color Dusk = Color.Hex("8F6BA8");

    /// <summary>
    /// Two cards and a gap make a group 2 * 432 + 24 = 888 wide, which fits the list's 940.
    /// </summary>
    private const float CardWidth = 432, CardHeight = 144, Gap = 24;
    private const float HeadingHeight = 60;

    /// <summary>
    /// NewGroup picks from here by the number of the WorkshopGroup, so the entries must keep the
    /// order of that enum: Make 0, Play 1, Try 2, Check 3. A new group without an entry here makes
    /// NewGroup fail with an index out of range.
    /// </summary>
    private static readonly (TextKey Heading, string Colour)[] Groups =
        [("workshop.make", "pink"), ("button.play", "lilac"), ("workshop.try", "sky"), ("workshop.check", "green")];

    /// <summary>
    /// Where Hack.Get() gives null, the button does nothing.
    /// </summary>
    private static readonly (string Name, string Icon, TextKey Text, Action Give)[] Gifts =
    [
        ("Gems", "icons/gem", "workshop.million", static () => Hack.Get()?.hack1000000gem()),
        ("Coins", "icons/coin", "workshop.million", static () => Hack.Get()?.hack1000000coin()),
        ("Lives", "icons/heart", "shop.full", static () => Hack.Get()?.hack1000000energy()),
    ];

    /// <summary>Called only with "--developer": there is no workshop in a usual game.</summary>
    public static void Register()
    {
        // The name is bound to Build here, and Build runs when the scene is loaded.
        Scenes.Register(Name, Build);
        LevelEditor.Register();
        StageMapTool.Register();
    }

    /// <summary>Leads back from a tool.</summary>
    public static void Open() => Scenes.Load(Name);

    /// <summary>To the home of a game that runs, or to its beginning.</summary>
    public static void GoHome()
    {
        // Home needs a loaded model. Without one this goes to the first name in Scenes.Names, so
        // the order of those names matters here.
        if (Model.Instance.isLoaded) LoadSceneUtility.LoadScene(LoadSceneUtility.HomeSceneName);
        else Scenes.Load(Scenes.Names.First());
    }

    private static void Build()
    {
        // Tools that give something for an advert need one that has been loaded.
        _ = AdvertisementManager.Instance;
        SceneSetup.AddCamera(new());
        var list = new ScrollList("Tools", Pinned(Alignment.UpperCenter, 0, -110, 940, 1150), Gap);
        // GroupBy keeps the order of All within a group, and OrderBy sorts the groups by their
        // enum number. Tools of different groups may therefore be mixed in All without mixing
        // their cards.
        foreach (var tools in WorkshopTools.All.GroupBy(static tool => tool.Group).OrderBy(static group => group.Key))
            list.Add(NewGroup(tools.Key, [.. tools]));
        var window = new PopupWindow("Workshop", At(0, -76, 1000, 1600)) { TitleKey = "workshop.title", Inside = { list, NewGifts() } };
        window.CloseButton.Clicked.Add(GoHome);
        SceneSetup.AddScreen(new() { Place = CanvasPlace.BeforeCamera, Distance = 50 }).Add(new SceneObject("Backdrop", new RectTransform().Fill())
        {
            new Image { Sprite = Resources.Picture("backgrounds/hills"), Color = Dusk },
            window,
        });
    }

    /// <summary>
    /// The list stacks these parts, so the height must be worked out in full here. An odd number of
    /// tools is rounded up to a whole row: 5 tools give (5 + 1) / 2 = 3 rows and a height of 60 + 3
    /// * 168 - 24 = 540, where the 24 is the gap that the last row doesn't need.
    /// </summary>
    private static SceneObject NewGroup(WorkshopGroup group, WorkshopTool[] tools)
    {
        var (heading, colour) = Groups[(int)group];
        var rows = (tools.Length + 1) / 2;
        var part = new SceneObject($"{group}", At(0, 0, 2 * CardWidth + Gap, HeadingHeight + rows * (CardHeight + Gap) - Gap))
        {
            new Caption("Heading", TextLook.Heading with { Size = 40 }, Pinned(Alignment.UpperLeft, 4, 0, 500, HeadingHeight), align: Alignment.MiddleLeft)
            {
                Key = heading,
            },
        };
        foreach (var (i, tool) in tools.Index())
        {
            // Even places go left, odd ones right. The fourth tool, i = 3, gets x = 456 and y = 60
            // + 1 * 168 = 228; y counts downwards here, hence the minus below.
            var (x, y) = (i % 2 * (CardWidth + Gap), HeadingHeight + i / 2 * (CardHeight + Gap));
            part.Add(NewCard(tool, colour, Pinned(Alignment.UpperLeft, x, -y, CardWidth, CardHeight)));
        }
        return part;
    }

    private static PushButton NewCard(WorkshopTool tool, string colour, RectTransform place)
    {
        // With words below it the title moves up to 20, to leave room for them at -24; alone it
        // stays at 2, level with the tile.
        var hasAbout = tool.About is not null;
        var card = new PushButton(tool.Name, ButtonLook.Door("cream"), place)
        {
            Inside =
            {
                new Panel("Tile", $"kit/door-{colour}", Pinned(Alignment.MiddleLeft, 20, 2, 104, 104))
                {
                    new Icon("Icon", tool.Icon, At(0, 4, 78, 78)),
                },
                new Caption("Title", TextLook.Words with { Color = Palette.Plum, Size = 36 }, Pinned(Alignment.MiddleLeft, 138, hasAbout ? 20 : 2, 280, 52),
                    align: Alignment.MiddleLeft) { Key = tool.Title },
            },
        };
        if (tool.About is { } about)
            card.Add(new Caption("About", TextLook.Small, Pinned(Alignment.MiddleLeft, 138, -24, 280, 40), align: Alignment.MiddleLeft) { Key = about });
        // Found by the tool's name, so a page's FoundList must bear the same name as its card, as
        // "Data" and "Texts" do. Null leaves the corner empty, 0 gives a tick, and more gives a
        // badge with the number.
        if (FoundList.CountOf(tool.Name) is { } faults)
        {
            var corner = Pinned(Alignment.UpperRight, 14, 14, 56, 56);
            card.Add(faults > 0 ? new Badge("Faults", Tint.Orange, corner, $"{faults}") : new Tick("Fine", corner));
        }
        card.Clicked.Add(tool.Open);
        return card;
    }

    private static Panel NewGifts()
    {
        var panel = new Panel("Gifts", "kit/row", Pinned(Alignment.LowerCenter, 0, 44, 900, 220));
        AddSwitch("Frames", "workshop.frameRate", 0, Overlay.ShowsRate, static isOn => Overlay.ShowsRate = isOn);
        AddSwitch("Counters", "workshop.counters", 440, Overlay.ShowsCounters, static isOn => Overlay.ShowsCounters = isOn);
        // The middle gift has i = 1, so the three stand at -290, 0 and 290, with 14 between
        // buttons of 276. Another gift would need a new middle here.
        foreach (var (i, (name, icon, text, give)) in Gifts.Index())
            panel.Add(new PushButton(name, ButtonLook.Small(Tint.Green), Pinned(Alignment.LowerCenter, (i - 1) * 290, 14, 276, 104))
            {
                Icon = icon,
                Key = text,
                Clicked = { give },
            });
        return panel;

        // Reads its start from Overlay when the menu is built, and writes each change back through
        // turn. The x is the left edge of its half of the panel, 0 or 440.
        void AddSwitch(string name, TextKey key, float x, bool isOn, Action<bool> turn)
        {
            var wanted = new Switch(name, Pinned(Alignment.UpperLeft, x + 268, -14, 0, 0), isOn);
            wanted.Changed.Add(turn);
            panel.Add(new Caption($"{name} name", TextLook.Words, Pinned(Alignment.UpperLeft, x + 36, -18, 224, 66), align: Alignment.MiddleLeft) { Key = key });
            panel.Add(wanted);
        }
    }
}
