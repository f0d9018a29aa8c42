/*
 * Builds the scene of the slot machine and makes it known to the popup system and the home screen.
 * Build first creates the popup with the parts it will drive, then places those same objects in
 * the tree and ties the buttons to its methods. NewTray adds mere decoration, while NewPayTable
 * lays out the prizes from the same table that pays them. The spinning itself is left to the other
 * half of the class, which expects every part made here to be in place.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

public sealed partial class PopupSlotsMachine
{
    /// <summary>
    /// Must equal the number of rows in SlotsUtility.ItemProbabilitys, since a draw yields one
    /// symbol per row and the spin reads one result per reel. The prize table has entries for one
    /// to three alike, so a fourth reel would need a wider table too.
    /// </summary>
    private const int Reels = 3;

    [ModuleInitializer]
    internal static void Register()
    {
        // Only the factory is handed over here; no scene is built until the popup system calls it.
        PopupSystem.Register(PopupType.PopupSlotMachine, Build);
        HomeEvent.Add(new HomeEvent(PopupType.PopupSlotMachine)
        {
            IsRunning = static player => player.match3Data.level >= SlotsUtility.levelUnlock,
            Button = new("Slots", IsLeft: true, Place: 5, Rank: 8, "daily/icon-slots") { NameKey = "home.slots" },
            News = new(SlotsUtility.levelUnlock, "home.new.slots"),
        });
    }

    private static SceneObject Build()
    {
        // Kept in variables because each is used twice: the popup needs the image and the label to
        // show the price, and the button's price plate needs the objects themselves.
        var (gem, gems) = (new Icon("Gem", "icons/gem", At(-50, 0, 92, 92)), new Caption("Gems", TextLook.WhiteNumber with { Size = 64 }, At(46, 0, 100, 90)));
        // Two pictures of the same size lie over each other. SlotsLightUI switches on one at a
        // time, so with two of them the chase becomes a plain alternation.
        Icon[] bulbs = [new("Bulbs", "daily/slots-lights-0", new RectTransform().Fill()), new("Bulbs", "daily/slots-lights-1", new RectTransform().Fill())];
        var popup = new PopupSlotsMachine
        {
            Group = new(),
            items = [.. Enumerable.Range(0, Reels).Select(static i => new SLotGameItemTransform($"Reel {i + 1}", first: i, At((i - 1) * 263, 222, 246, 630)))],
            BtnSpin = new("Spin", ButtonLook.Large(Tint.Green), At(0, -436, 600, 190)) { ComesLast = true },
            WonLabel = new("Won", new(true, 66, Sticker.Gold), At(0, -228, 690, 90)),
            SlotsLightUI = new() { Lights = [.. bulbs.Select(static half => half.Item)], startLightInterval = 0.16f, winLightInterval = 0.3f },
            CostLabelUI = new() { image = gem.Image, label = gems.Label },
            WinFrame = new Icon("Win", "daily/slots-win", At(0, 222, 840, 240)) { new Shop.Breathing() },
            popupPayTable = new() { Veil = new(), Place = At(0, 0, 900, 1480) },
            Confetti = new("Confetti", new RectTransform().Fill())
            {
                new Shop.Flurry(At(0, 0, 1080, 1920), "effects/confetti", Sticker.Gold, count: 24, size: 44, speed: 420),
                new Shop.Flurry(At(0, 0, 1080, 1920), "effects/confetti", Sticker.Pink, count: 24, size: 38, speed: 360),
                new Shop.Flurry(At(0, 0, 1080, 1920), "effects/confetti", Color.Hex("7FE0FF"), count: 20, size: 34, speed: 300),
            },
            JackpotUI = new("News"),
            textEffect = new("Jackpot", Sticker.Gold, 170, At(0, 200, 1000, 300)),
        };
        // Can only be tied once the popup exists, since the handler is a method of the object that
        // the initializer above was still making.
        popup.BtnSpin.Clicked.Add(popup.ButtonSpinGem);
        var words = new Caption("Words", popup.BtnSpin.Look.Text, At(-110, 4, 310, 150)) { Key = "spin.go" };
        popup.BtnSpin.Add(words);
        // Gives the words on the button a look of their own to follow, with the lip colour of the
        // button's text as the normal one.
        popup.BtnSpin.Button.Looks.Add(new LipLook { Target = words.Label, Normal = popup.BtnSpin.Look.Text.LipColor });
        popup.BtnSpin.Add(new Panel("Price", "kit/pill", At(164, 4, 210, 104))
        {
            popup.CostLabelUI,
            gem,
            gems,
        });
        var machine = new SceneObject("Machine", At(0, -60, 940, 1220))
        {
            popup.SlotsLightUI,
            new Icon("Body", "daily/slots-machine", new RectTransform().Fill()),
            bulbs[0],
            bulbs[1],
        };
        // The reels stand 263 apart around the middle, at x = -263, 0 and 263, in the order of the
        // drawn results.
        foreach (var reel in popup.items) machine.Add(reel);
        machine.Add(new Icon("Mark", "daily/slots-mark", At(-424, 222, 64, 94)));
        // The same mark as on the left, turned to face the other way by a scale of -1 in x.
        machine.Add(new Icon("Mark", "daily/slots-mark", new() { AnchoredPosition = new(424, 222), Size = new(64, 94), LocalScale = new(-1, 1, 1) }));
        foreach (var part in new SceneObject[] { popup.WinFrame, popup.WonLabel, popup.BtnSpin }) machine.Add(part);
        return new("PopupSlotMachine", new RectTransform().Fill())
        {
            popup,
            popup.Group,
            new SceneObject("Stage", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("stage/violet") } },
            new Aura("Light", 0, 200, size: 1.3f),
            machine,
            NewTray(),
            new SceneObject("Valance", Pinned(Alignment.UpperCenter, 0, 206, 1080, 500))
            {
                new Image { Sprite = Resources.Picture("stage/valance"), TakesTouches = false },
            },
            new Ribbon("Title", At(0, 618, 740, Ribbon.Height), hasTails: true) { Key = "slots.title" },
            new PushButton("Prizes", ButtonLook.Tile("lilac"), Pinned(Alignment.UpperLeft, 36, -56, 124, 124))
            {
                Icon = "icons/trophy",
                Plate = "slots.prizes",
                Clicked = { popup.popupPayTable.Show },
            },
            new PushButton("Close", ButtonLook.Close, Pinned(Alignment.UpperRight, -30, -56, 110, 110)) { Clicked = { popup.CloseInternal } },
            CurrencyBar.Purse(),
            popup.Confetti,
            popup.textEffect,
            popup.JackpotUI,
            new SceneObject("Night", new RectTransform().Fill()) { popup.popupPayTable.Veil, new Image { Color = Color.Hex("1C0838D0") } },
            NewPayTable(popup.popupPayTable),
        };
    }

    /// <summary>Coins that others have left in it, in two rows.</summary>
    private static SceneObject NewTray()
    {
        // Pinned to the lower edge of the screen rather than to the machine, so it stays at the
        // bottom whatever the height.
        var tray = new SceneObject("Tray", Pinned(Alignment.LowerCenter, 0, 40, 1040, 280));
        for (var i = 0; i < 27; i++)
        {
            // The first row takes coins 0 to 13 and the second the remaining 13. Coin 14 becomes
            // row 1, column 0, at x = -494 + 38 = -456: half a step to the right and 50 lower, so
            // it sits in the gap between two coins. The sine shifts each by at most 14 up or down,
            // which makes the heap look uneven yet the same every time.
            var (row, column) = (i / 14, i % 14);
            tray.Add(new Icon("Coin", "icons/coin", At(-494 + 76 * column + 38 * row, 70 - 50 * row + 14 * MathF.Sin(2.3f * i), 112, 112)));
        }
        foreach (var x in new[] { -330, -70, 190, 400 }) tray.Add(new Icon("Gem", "icons/gem", At(x, 40, 104, 104)));
        tray.Add(new Icon("Edge", "daily/slots-tray", At(0, -66, 1080, 150)));
        return tray;
    }

    private static PopupWindow NewPayTable(PopupPayTable prizes)
    {
        // The window takes prizes.Place as its own rectangle, so when PopupPayTable slides that,
        // the whole list moves. A copy here would leave the list standing still.
        var table = new PopupWindow("Pay table", prizes.Place) { TitleKey = "slots.prizes", CloseButton = { Clicked = { prizes.Close } } };
        // Makes the window the owner of the component, whose Hide and Slide switch the owner off
        // and on.
        table.Add(prizes);
        // Six rows for three alike, then two for the last symbol: a pair pays 200 and a single one
        // 100. The other symbols pay 0 for fewer than three and get no such row. If the prize
        // table gives them something, rows have to be added here by hand.
        var rows = Enumerable.Range(0, SlotsUtility.Symbols).Select(static symbol => (Symbol: symbol, Count: Reels))
            .Concat([(SlotsUtility.Symbols - 1, 2), (SlotsUtility.Symbols - 1, 1)]);
        foreach (var (i, (symbol, count)) in rows.Index())
        {
            // The top prize, three of symbol 0, gets a larger and brighter row. The others follow
            // 156 apart, from y = 354 for the second down to -582 for the eighth.
            var isFirst = i == 0;
            var row = new Panel(
                "Prize", isFirst ? "daily/last-day" : "kit/row", At(0, (isFirst ? 524 : 510) - 156 * i, isFirst ? 840 : 806, isFirst ? 166 : 138))
            {
                new Icon("Coin", "icons/coin", At(150, 0, 96, 96)),
                new Caption(
                    "Coins",
                    (isFirst ? TextLook.WhiteNumber : TextLook.Number) with { Size = 72 },
                    At(296, 0, 180, 90),
                    StringUtil.FormatNum(SlotsUtility.PrizeOf(symbol, count))),
            };
            // Fills the places that do not matter for this prize. With a count of 1 the symbol
            // stands at x = -310 and blanks at -184 and -58; with a count of 3 this loop does
            // nothing.
            for (var k = count; k < Reels; k++) row.Add(new Panel("Any", "kit/tray-pale", At(-310 + 126 * k, 0, 84, 84)));
            for (var k = 0; k < count; k++) row.Add(new Icon("Symbol", SlotSymbols.Pictures[symbol], At(-310 + 126 * k, 0, 108, 108)));
            table.Add(row);
        }
        return table;
    }
}
