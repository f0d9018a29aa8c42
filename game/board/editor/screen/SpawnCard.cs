/*
 * Build lays out the card once: two buttons for the side, the column numbers and, through AddRow,
 * ten boxes for each kind. Clicks change nothing here but go to the EditorManager; Show then reads
 * the state back and colours buttons and boxes. So the picture follows the editor, also when a
 * change comes from elsewhere, such as an undo.
 */
using static Velvet.BoardCore.EditorLook;
using static Velvet.BoardCore.EditorManager;

namespace Velvet.BoardCore;

/// <summary>The table of where new pieces come in: a row for each kind, a column for each of the board, and a switch for all.</summary>
internal sealed class SpawnCard : EditorPart
{
    /// <summary>
    /// Boxes stand Step apart from Left on, rows RowStep apart from Top on. The eighth row begins
    /// at 78 + 7 * 30 = 288, within the card's height of 331.
    /// </summary>
    private const float Left = 160, Top = 78, Step = 23, RowStep = 30;

    /// <summary>
    /// ColumnHeads reads this table too: the order here decides which pictures it shows first. Name
    /// is the end of a text key, so a new row needs its text as well.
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
    /// Column 0 to 8 is a place in the line; 9, which is MaxX, is the box for all.
    /// </summary>
    private readonly List<(TOGGLE_TYPE Type, int Column, FlatButton Box)> boxes = [];
    private readonly FlatButton above = new("Above", From(206, 10, 84, 34), Pink), side = new("Side", From(292, 10, 90, 34), Shade);

    public static SceneObject Build()
    {
        var table = new SpawnCard();
        var card = NewCard("Spawning", 1504, 325, 400, 331);
        card.Add(table);
        card.Add(NewText("Title", "workshop.editor.spawn", 21, From(20, 10, 180, 34), Palette.Plum, Alignment.MiddleLeft));
        table.above.Words(17, Color.White).Show("workshop.editor.spawn.above");
        table.side.Words(17, Palette.Mauve).Show("workshop.editor.spawn.side");
        // The colours of the two buttons are set in Show, from ToggleOn.
        table.above.Clicked.Add(static () => Manager.ShowColumns(areColumns: true));
        table.side.Clicked.Add(static () => Manager.ShowColumns(areColumns: false));
        card.Add(table.above);
        card.Add(table.side);
        for (var i = 0; i < MatchDefine.MaxX; i++)
            card.Add(new Caption("Column", new(IsTitle: false, 14, Palette.Dusk), From(Left + i * Step, 52, Step - 3, 22), $"{i + 1}"));
        card.Add(NewText("All", "workshop.editor.spawn.all", 14, From(Left + 9 * Step + 2, 52, 30, 22), Palette.Dusk));
        foreach (var (i, row) in Rows.Index()) table.AddRow(card, Top + i * RowStep, row.Type, row.Name, row.Picture);
        return card;
    }

    protected override void Show()
    {
        var areColumns = Manager.ToggleOn;
        (above.Color, side.Color) = areColumns ? (Pink, Shade) : (Shade, Pink);
        above.Words(17, areColumns ? Color.White : Palette.Mauve);
        side.Words(17, areColumns ? Palette.Mauve : Color.White);
        foreach (var (type, column, box) in boxes)
        {
            var line = Manager.LineOf(type);
            // A box within the line shows its own place, violet when on. Column 9 lies past a line
            // of nine and shows the whole instead: pink only if all nine are on, so a single gap
            // turns it pale.
            box.Color = column < line.Length ? line[column] ? Violet : Color.Hex("DCCDE4") : line.All(static on => on) ? Pink : Color.Hex("DCCDE4");
        }
    }

    private void AddRow(Plate card, float y, TOGGLE_TYPE type, [NamesText("workshop.editor.spawn.")] string name, [Names<Sprite>] string picture)
    {
        card.Add(new Icon("Picture", picture, From(16, y, 26, 26)));
        card.Add(NewText("Name", $"workshop.editor.spawn.{name}", 17, From(48, y, 108, 26), Palette.Plum, Alignment.MiddleLeft));
        // Runs to MaxX inclusive: nine boxes for the places and a tenth for all.
        for (var column = 0; column <= MatchDefine.MaxX; column++)
        {
            // The click handlers need a copy of their own. The loop variable is shared by all of
            // them and would stand at 10 when someone clicks.
            var at = column;
            var isAll = at == MatchDefine.MaxX;
            // The box for all stands 6 further right: 160 + 9 * 23 + 6 = 373, and ends at 393 of
            // 400.
            var box = new FlatButton(isAll ? $"{name} all" : $"{name} {at + 1}", From(Left + at * Step + (isAll ? 6 : 0), y + 3, 20, 20), Shade, 4);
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
