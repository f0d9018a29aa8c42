/*
 * Shows for each kind of piece in which columns, or rows at the side, it comes in. Build lays out
 * the card once, and AddRow adds a picture, a name and the boxes for each entry of Rows. Clicks go
 * to Manager alone; Show reads its lines back and sets the looks of what boxes and kinds hold. The
 * two buttons on top choose which of the two sets of lines is meant.
 */
using Velvet.BoardCore;
using static Velvet.Developer.EditorLook;
using static Velvet.Developer.EditorManager;

namespace Velvet.Developer;

/// <summary>The table of where new pieces come in: a row for each kind, a column for each of the board, and a switch for all.</summary>
internal sealed class SpawnCard : EditorPart
{
    /// <summary>
    /// The eighth row starts at 78 + 7 * 30 = 288 and its boxes end at 311, inside the card's 331.
    /// </summary>
    private const float Left = 160, Top = 78, Step = 23, RowStep = 30;
    private static readonly Color Stripe = Color.Hex("F9EEF2");

    /// <summary>
    /// The order is that on the card. Name completes the text key "workshop.editor.spawn." and also
    /// names the boxes.
    /// </summary>
    public static readonly (TOGGLE_TYPE Type, string Name, string Picture)[] Rows =
    [
        (TOGGLE_TYPE.DEFAULT, "jellies", "workshop/jelly-any"),
        (TOGGLE_TYPE.FOOD, "treats", "board/food-strawberry-cake"),
        (TOGGLE_TYPE.SPIRAL, "spirals", "board/spiral"),
        (TOGGLE_TYPE.DONUT, "donuts", "board/donut"),
        (TOGGLE_TYPE.TIMEBOMB, "bombs", "board/time-bomb-red"),
        (TOGGLE_TYPE.MYSTERY, "mystery", "board/mystery-purple"),
        (TOGGLE_TYPE.CHAMELEON, "chameleons", "board/chameleon-green"),
        (TOGGLE_TYPE.KEY, "keys", "board/key-yellow"),
    ];

    /// <summary>
    /// Column counts from 0; the value MatchDefine.MaxX marks the box that switches the whole line.
    /// </summary>
    private readonly List<(TOGGLE_TYPE Type, int Column, FlatButton Box)> boxes = [];
    private readonly List<(TOGGLE_TYPE Type, Caption Name, Icon Picture)> kinds = [];
    private readonly FlatButton above = new("Above", From(209, 13, 84, 30), Bare), side = new("Side", From(293, 13, 90, 30), Bare);

    public static SceneObject Build()
    {
        var table = new SpawnCard();
        var card = NewCard("Spawning", 1504, 325, 400, 331);
        card.Add(table);
        card.Add(NewText("Title", "workshop.editor.spawn", 21, From(20, 10, 180, 34), Palette.Plum, Alignment.MiddleLeft));
        // Lies under both buttons, so it is added before them.
        card.Add(NewPlate("Sides", Shade, From(206, 10, 180, 36)));
        table.above.Words(17, Pink).Show("workshop.editor.spawn.above");
        table.side.Words(17, Palette.Dusk).Show("workshop.editor.spawn.side");
        table.above.Clicked.Add(static () => Manager.ShowColumns(areColumns: true));
        table.side.Clicked.Add(static () => Manager.ShowColumns(areColumns: false));
        card.Add(table.above);
        card.Add(table.side);
        for (var i = 0; i < MatchDefine.MaxX; i++)
            card.Add(new Caption("Column", new(IsTitle: false, 14, Palette.Dusk), From(Left + i * Step, 52, Step - 3, 22), $"{i + 1}"));
        // Placed by a fixed 9, while AddRow places the boxes below by MatchDefine.MaxX; a change
        // of that number concerns this line too.
        card.Add(NewText("All", "workshop.editor.spawn.all", 14, From(Left + 9 * Step + 2, 52, 30, 22), Palette.Dusk));
        foreach (var (i, row) in Rows.Index())
        {
            // Every second row gets a stripe, added before the row so that it lies behind.
            if (i % 2 == 0) card.Add(NewPlate("Stripe", Stripe, From(12, Top + i * RowStep - 2, 376, RowStep), 2));
            table.AddRow(card, Top + i * RowStep, row.Type, row.Name, row.Picture);
        }
        return card;
    }

    protected override void Show()
    {
        var areColumns = Manager.ToggleOn;
        foreach (var (button, isOn) in new[] { (above, areColumns), (side, !areColumns) })
        {
            button.Look = isOn ? Color.White : Bare;
            button.Words(17, isOn ? Pink : Palette.Dusk);
        }
        foreach (var (type, column, box) in boxes)
        {
            var line = Manager.LineOf(type);
            // A column inside the line shows its own switch. One past its end shows whether all
            // are on: with a line of nine, column 3 reads line[3], and column 9 turns pink only
            // when all nine are on.
            box.Look = column < line.Length ? line[column] ? KeyLook.Ticked : KeyLook.Free : line.All(static on => on) ? KeyLook.Pink : KeyLook.Free;
        }
        foreach (var (type, name, picture) in kinds)
        {
            // One switch that is on is enough for a kind to count as coming; otherwise its name
            // and picture fade.
            var comes = Manager.LineOf(type).Contains(true);
            (name.Label.Color, picture.Image.Color) = (comes ? Palette.Plum : Palette.Dusk, Color.White.WithA(comes ? 1 : 0.6f));
        }
    }

    private void AddRow(Plate card, float y, TOGGLE_TYPE type, [NamesText("workshop.editor.spawn.")] string name, [Names<Sprite>] string picture)
    {
        var (icon, words) = (new Icon("Picture", picture, From(16, y, 26, 26)),
            NewText("Name", $"workshop.editor.spawn.{name}", 17, From(48, y, 108, 26), Palette.Plum, Alignment.MiddleLeft));
        card.Add(icon);
        card.Add(words);
        kinds.Add((type, words, icon));
        // Runs one step past the last column, for the box of the whole line.
        for (var column = 0; column <= MatchDefine.MaxX; column++)
        {
            // The clicks need a copy of their own: a for loop has one variable for all its steps,
            // so each box would otherwise act on the final value.
            var at = column;
            var isAll = at == MatchDefine.MaxX;
            // The box for all stands 6 further right, apart from the columns.
            var box = new FlatButton(isAll ? $"{name} all" : $"{name} {at + 1}", From(Left + at * Step + (isAll ? 6 : 0), y + 3, 20, 20), KeyLook.Free, 4);
            box.Clicked.Add(() =>
            {
                if (isAll) Manager.clickAllCheckToggle((int)type);
                else Manager.SwitchLine(type, at);
            });
            boxes.Add((type, at, box));
            card.Add(box);
        }
    }
}
