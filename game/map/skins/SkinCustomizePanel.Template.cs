/*
 * Builds the whole panel in code: a sheet with the looks and buttons below, the room's card above,
 * and a veil behind both. AddTo makes the parts, hands them to the panel's required properties,
 * connects the buttons and adds it all to the screen. The New methods each make one piece, and
 * return the component that the panel must reach later, or the object that holds it. Texts, prices
 * and the tiles after the first are filled in when the panel is shown.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

public sealed partial class SkinCustomizePanel
{
    /// <summary>The colours of the tiles: rose, night, garden and sea. Looks take them in turn, by their numbers.</summary>
    public const int Families = 4;

    /// <summary>
    /// A step is 245. ListItems widens the strip by it once it can be scrolled: 7 looks take 1715.
    /// </summary>
    private const float StripWidth = 1000, TileWidth = 220, TileHeight = 206, TileStep = TileWidth + 25;
    /// <summary>
    /// Each way is longer than its part and margin together, so nothing stays in sight: the sheet
    /// needs 580 + 28 = 608, the card 458 + 236 = 694.
    /// </summary>
    private const float SheetWay = -660, CardWay = 800;

    private static readonly Color Dim = Color.Hex("3A1558B0"), NameColor = Color.Hex("D8387C"), Owned = Color.Hex("2A8A42");
    private static readonly Color Gold = Color.Hex("FFC21F"), Pale = Color.Hex("FFF3B8");

    /// <summary>Puts the panel onto the canvas over a map, where it waits.</summary>
    public static void AddTo(SceneObject screen)
    {
        // Only one of the two is active at a time; SetIndex picks it by whether the look is owned,
        // and writes the price onto Buy.
        var (place, buy) = (NewConfirm("Place", Tint.Green), NewConfirm("Buy", Tint.Orange));
        place.Key = "map.look.place";
        buy.Icon = "icons/coin";
        var cancel = new PushButton("Cancel", ButtonLook.Close, At(0, 0, 146, 146));
        var (nameOwned, nameUnowned) = (NewName(), NewName());
        var coins = (TextLook.WhiteNumber with { Size = 44 }).NewLabel();
        // The anchors meet at the left edge, so SizeDelta.X is the width itself, and with the
        // pivot there too the strip grows to the right. ListItems changes that width alone.
        var holder = new RectTransform { AnchorMin = Vector2.Zero, AnchorMax = new(0, 1), Pivot = new(0, 0.5f), SizeDelta = new(StripWidth, 0) };
        var frame = new RectTransform { Size = new(TileWidth + 24, TileHeight + 24) };
        // ListItems copies this tile for further looks, so it has to stay the first in items.
        var first = NewItem();
        var scroll = new ScrollView { Content = holder, Down = false };
        var (left, right) = (NewArrow("Left", Alignment.MiddleLeft, "kit/glyph-left"), NewArrow("Right", Alignment.MiddleRight, "kit/glyph-right"));
        var badge = new Caption("Text", TextLook.Words with { Size = 36, Color = Owned }, new());
        var (yours, price) = (NewState("Owned", nameOwned, NewBadge(badge)), NewState("Unowned", nameUnowned, NewPrice(coins)));
        // Frame comes before Looks so that it lies behind the tiles. Both need the same parent:
        // UpdateSelectedView adds the holder's position to the tile's to place the frame.
        var sheet = new Panel("Sheet", "kit/card", Pinned(Alignment.LowerCenter, 0, 28, 1024, 580))
        {
            yours,
            price,
            new SceneObject("Strip", Pinned(Alignment.UpperCenter, 0, -84, StripWidth, 290))
            {
                new Hitbox(),
                scroll,
                new TutorialedObj(),
                new SceneObject("Frame", frame) { new Image { Sprite = Resources.Picture("kit/look-on"), TakesTouches = false } },
                new SceneObject("Looks", holder) { new Row { Spacing = TileStep - TileWidth, Align = Alignment.Center }, first.Owner },
                left,
                right,
            },
            new SceneObject("Buttons", Pinned(Alignment.LowerCenter, 0, 42, 940, 146)) { new Row { Spacing = 36 }, cancel, place, buy },
        };
        var info = Sliding(sheet, new(0, SheetWay));
        var (card, room) = NewRoom();
        var veil = new SceneObject("Veil", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("effects/vignette"), Color = Dim } };
        // The panel component sits outside this object, so that switching the content off in
        // OnCreate leaves the component's own object active.
        var content = new SceneObject("Content", new RectTransform().Fill()) { veil, card, sheet };
        var panel = new SkinCustomizePanel
        {
            _content = content,
            Veil = veil,
            buttonUIElementEffects = [Sliding(card, new(0, CardWay))],
            skinInfo = info,
            scrollRect = scroll,
            leftView = left,
            rightView = right,
            itemsHolder = holder,
            items = [first],
            _selected = frame,
            _owned = yours,
            Badge = badge,
            _unowned = price,
            _nameOwned = nameOwned,
            _nameUnowned = nameUnowned,
            _coinNum = coins,
            _cancel = cancel,
            Place = place,
            Buy = buy,
            Room = room,
        };
        // Both buttons share one handler, which checks ownership again rather than going by the
        // button pressed.
        place.Clicked.Add(panel.OnClickConfirm);
        buy.Clicked.Add(panel.OnClickConfirm);
        cancel.Clicked.Add(panel.OnClickCancel);
        screen.Add(new SceneObject("SkinCustomizePanel", new RectTransform().Fill()) { panel, content });
    }

    /// <summary>
    /// The width fills the row beside the cross: 146 + 36 + 758 = 940. OnClickConfirm plays the
    /// sound of the press.
    /// </summary>
    private static PushButton NewConfirm(string name, Tint tint) => new(name, ButtonLook.Large(tint), At(0, 0, 758, 146))
    {
        Sound = "",
        LiesPaleFirst = true,
    };

    /// <summary>
    /// Gives a part its way in and out along the same path. The panel starts both through the
    /// returned effect, and Hide waits for the longest of them before it leaves.
    /// </summary>
    private static UIElementEffect Sliding(SceneObject part, Vector2 way)
    {
        var (show, hide) = (new UIElementEffectSlideAction { Way = way }, new UIElementEffectSlideAction { Way = way, IsLeaving = true, Time = 0.2f });
        var effect = new UIElementEffect { showAction = show, hideAction = hide };
        part.Add(show);
        part.Add(hide);
        part.Add(effect);
        return effect;
    }

    private static UITextLanguage NewName()
    {
        var label = (TextLook.Title with { Size = 66, Color = NameColor, LipColor = Color.White, Lip = 3 }).NewLabel();
        label.Wraps = false;
        // Only the start of the key; SetIndex adds the tail for the look shown.
        var text = new UITextLanguage { langKey = "skin.name." };
        // The object is not lost: NewState reaches it through the Owner of the returned text.
        _ = new SceneObject("Name", new RectTransform()) { label, text };
        return text;
    }

    /// <summary>The name with what is to be said of it, as one line in the middle.</summary>
    private static SceneObject NewState(string name, UITextLanguage look, SceneObject state) => new(name, Pinned(Alignment.UpperCenter, 0, -24, 940, 80))
    {
        new Row { SizesCells = true, Spacing = 24 },
        look.Owner,
        state,
    };

    /// <summary>
    /// The caption is passed in because SetIndex changes its key between free and owned.
    /// </summary>
    private static SceneObject NewBadge(Caption text) => new("State", new RectTransform())
    {
        new Row { SizesCells = true, Spacing = 10, Padding = new(6, 5, 22, 5) },
        new Image { Sprite = Resources.Picture("kit/strip"), TakesTouches = false },
        new Tick("Sign", At(0, 0, 44, 44)) { new CellSize { Min = new(44, 44), Preferred = new(44, 44) } },
        text,
    };

    private static SceneObject NewPrice(Label coins) => new("State", new RectTransform { Size = new(220, 68) })
    {
        // The row in NewState sizes its cells, so the pill states its own size here.
        new CellSize { Min = new(220, 68), Preferred = new(220, 68) },
        new Image { Sprite = Resources.Picture("kit/pill"), TakesTouches = false },
        new Icon("Coin", "icons/coin", Pinned(Alignment.MiddleLeft, -8, 2, 78, 78)),
        new SceneObject("Price", new RectTransform().Fill(78, 4, 20, 4)) { coins },
    };

    /// <summary>
    /// Only a sign that there is more to scroll to; no click is attached. ListenerMethod switches
    /// it by the strip's position.
    /// </summary>
    private static SceneObject NewArrow(string name, Alignment side, [Names<Sprite>] string sign) => new(name, Pinned(side, 0, 0, 60, 60))
    {
        new Icon("Sign", sign, new RectTransform().Fill()),
    };

    private static SkinChoiceItem NewItem()
    {
        // The tile's picture is a first one only, replaced by UpdateItem. The icon lets touches
        // through to the tile.
        var (tile, icon, button) = (new Image { Sprite = Resources.Picture("kit/look-0") }, new Image { KeepsAspect = true, TakesTouches = false }, new Button());
        // Both are empty: they draw nothing, and only their active state is used.
        var (rest, chosen) = (new SceneObject("Unselected", new RectTransform()), new SceneObject("Selected", new RectTransform()));
        SceneObject news = new Panel("New", "kit/flag", Pinned(Alignment.UpperRight, 12, 20, 106, 52))
        {
            new Caption("Text", TextLook.WhiteNumber with { Size = 32 }, new RectTransform().Fill(10, 4, 10, 4)) { Key = "map.look.new" },
        };
        var item = new SkinChoiceItem { Tile = tile, icon = icon, _unselected = rest, _selected = chosen, _new = news };
        button.Clicked.Add(item.OnClick);
        _ = new SceneObject("Look", new RectTransform { Size = new(TileWidth, TileHeight) })
        {
            tile,
            button,
            new TouchFeel { Sound = "" },
            item,
            rest,
            chosen,
            new SceneObject("Thing", new RectTransform().Fill(30, 34, 30, 28)) { icon },
            news,
        };
        return item;
    }

    private static (SceneObject Card, RoomCard Room) NewRoom()
    {
        var title = TextLook.Title with { Size = 70 };
        // Three rows, one of them chosen, need 98 + 98 + 108 + 2 * 10 = 324, which fits into 350.
        var list = new SceneObject("Tasks", Pinned(Alignment.UpperCenter, 0, -74, 908, 350)) { new Column { Spacing = RoomCard.Spacing, Align = Alignment.UpperCenter } };
        var name = new Caption("Title", title, new RectTransform().Fill(40, 10, 40, 10));
        var room = new RoomCard { Title = name.Label, List = list };
        // RoomCard must sit on the card itself, since Show changes the height of its own
        // transform.
        return (new Panel("Room", "kit/card", Pinned(Alignment.UpperCenter, 0, -236, 960, 458))
        {
            new Panel("Ribbon", "kit/ribbon", Pinned(Alignment.UpperCenter, 0, 62, 650, 124)) { name },
            list,
            room,
        }, room);
    }
}
