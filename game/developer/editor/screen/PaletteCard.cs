/*
 * Offers the rows of CompTable as tiles that are made once and afterwards only shown, hidden and
 * moved. Build makes the headings, then the tiles, and lets Arrange place them; each change of the
 * search text calls Arrange again. Which tiles are active is shared state: Arrange sets it, and
 * Enter in OnFrame picks by it. Show marks the tile of the chosen comp, and OnFrame also opens and
 * closes the panel with a row's further entries.
 */
using Velvet.BoardCore;
using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>All that can be painted, as tiles in groups. Letters hide what they don't fit; the secondary button offers what a tile holds.</summary>
internal sealed class PaletteCard : EditorPart
{
    private const int TilesInRow = 7;
    /// <summary>
    /// Seven tiles fill the width: the last starts at 6 * 48 = 288 and ends at 331, of 332.
    /// </summary>
    private const float Step = 48, TileSize = 43, HeadingHeight = 28;
    /// <summary>
    /// The field is laid out at double size and scaled to half, so it still covers 332 by 46 on the
    /// card.
    /// </summary>
    private const float FieldScale = 0.5f;

    /// <summary>
    /// Must follow the values of CompGroup, since Arrange takes a heading by the number of its
    /// group.
    /// </summary>
    private static readonly TextKey[] Headings =
    [
        "workshop.editor.layer.pieces", "workshop.editor.group.blocks", "workshop.editor.group.cages", "workshop.editor.layer.gates",
        "workshop.editor.group.ways",
    ];

    private readonly List<(CompRow Row, FlatButton Tile)> tiles = [];
    private readonly List<Caption> headings = [];
    private readonly TextField search = new("Search", From(18, 14, 332 / FieldScale, 46 / FieldScale), "workshop.editor.find", 20)
    {
        Rect = { LocalScale = new(FieldScale, FieldScale, 1) },
    };
    private readonly SceneObject content = new("Tiles", From(18, 66, 332, 640));
    /// <summary>
    /// Null while no panel is open.
    /// </summary>
    private SceneObject? extension;

    public static SceneObject Build()
    {
        var palette = new PaletteCard();
        var card = NewCard("Palette", 16, 356, 368, 708);
        card.Add(palette);
        card.Add(palette.search);
        card.Add(NewMark("Find", "find", From(314, 26, 22, 22), Palette.Dusk));
        card.Add(palette.content);
        foreach (var (group, key) in Headings.Index())
        {
            palette.headings.Add(new($"Heading {group}", new(IsTitle: false, 17, Palette.Plum), From(0, 0, 330, HeadingHeight), align: Alignment.MiddleLeft)
            {
                Key = key,
            });
            palette.content.Add(palette.headings[^1]);
        }
        foreach (var row in CompTable.Rows) palette.AddTile(row);
        palette.Arrange("");
        palette.search.Field.Changed.Add(palette.Arrange);
        return card;
    }

    protected override void OnFrame()
    {
        if (Pointer.IsHeld(Key.LeftControl) && Pointer.Pressed(Key.F)) search.Field.Focus();
        // Enter takes the first active tile in the order of CompTable, and of its row the first
        // entry.
        if (search.Field.IsFocused && Pointer.Pressed(Key.Enter) && tiles.Find(static tile => tile.Tile.Item.Active) is { Row: { } first })
            Manager.Choose(first.Entries[0]);
        // Closing comes before the search for a tile, so one secondary press can remove the old
        // panel and open another without losing hold of the first.
        if (extension is not null && (Pointer.WentUp || Pointer.SecondaryWentDown)) CloseExtension();
        if (!Pointer.SecondaryWentDown || EventSystem.GraphicsAt(Pointer.Position) is not [var top, ..]) return;
        // Only the topmost graphic under the pointer counts, and a row with a single entry has
        // nothing to open.
        if (tiles.Find(tile => tile.Tile.Item == top.Owner) is { Row: { Entries.Length: > 1 } row, Tile: { } tile }) OpenExtension(row, tile);
    }

    protected override void Show()
    {
        var held = CompManager.RowOf(Manager.SelectComp);
        foreach (var (row, tile) in tiles)
        {
            // A row named "way" lights up only for its first entry; other rows do so for any of
            // their entries.
            tile.Look = row == held && row.Entries.Contains(Manager.SelectComp) && (row.Name != "way" || row.Entries[0] == Manager.SelectComp) ? KeyLook.Pink : KeyLook.Tile;
            // The picture stays when another row is chosen later, so the tile goes on showing the
            // entry that its click would have kept.
            if (row == held) tile.Icon = Manager.SelectComp.m_Image;
        }
    }

    private void AddTile(CompRow row)
    {
        var name = row.Entries[0] is DropComp { m_DropDir: not DROP_DIR.List } way ? $"way {way.m_DropDir}" : row.Name;
        var tile = new FlatButton(name, From(0, 0, TileSize, TileSize), KeyLook.Tile, 2) { Icon = row.Entries[0].m_Image };
        tile.Rect.LocalAngles = new(0, 0, AngleOf(row.Entries[0]));
        // The strength that was painted last stays on its tile.
        tile.Clicked.Add(() => Manager.Choose(row.Entries.Contains(Manager.SelectComp) ? Manager.SelectComp : row.Entries[0]));
        tiles.Add((row, tile));
        content.Add(tile);
    }

    /// <summary>Puts what fits the letters side by side, below the headings of its groups.</summary>
    private void Arrange(string letters)
    {
        // Counts downwards from the top of content; positions take it negated.
        var y = 0f;
        foreach (var group in Enum.GetValues<CompGroup>())
        {
            var shown = tiles.FindAll(tile => tile.Row.Group == group && tile.Row.IsCalled(letters));
            // All tiles of the group go off first, so those that no longer fit stay hidden even
            // when the group is skipped below.
            foreach (var (row, tile) in tiles) if (row.Group == group) tile.Item.Active = false;
            headings[(int)group].Item.Active = shown.Count > 0;
            if (shown.Count == 0) continue;
            headings[(int)group].Rect.AnchoredPosition = new(0, -y);
            y += HeadingHeight;
            foreach (var (i, (_, tile)) in shown.Index())
            {
                tile.Item.Active = true;
                (tile.Rect.Anchor, tile.Rect.Pivot) = (new(0, 1), Vector2.Half);
                // The pivot is the middle, so turned tiles stay in their cell, and half a tile is
                // added. With y at 28, tile 9 is in column 2 of row 1: x = 96 + 21.5 = 117.5, y =
                // -28 - 48 - 21.5 = -97.5.
                tile.Rect.AnchoredPosition = new(i % TilesInRow * Step + TileSize / 2, -y - i / TilesInRow * Step - TileSize / 2);
            }
            // Rounds up to whole rows: 7 tiles take one row and add 52, 8 take two and add 100.
            y += (shown.Count + TilesInRow - 1) / TilesInRow * Step + 4;
        }
    }

    private void OpenExtension(CompRow row, FlatButton tile)
    {
        var width = row.Entries.Length * 54 + 10;
        var below = tile.Rect.AnchoredPosition;
        // Moves the panel left where it would pass the right edge: three entries are 172 wide, so
        // it starts at 160 at most. The tile's Y is negative, so subtracting it leads down, to
        // just below the tile.
        var panel = NewPlate("Extension", DarkPlum, From(Math.Min(below.X, 332 - width), 24 - below.Y, width, 62));
        foreach (var (i, entry) in row.Entries.Index())
        {
            var button = new FlatButton($"Entry {i + 1}", From(6 + i * 54, 6, 50, 50), KeyLook.Tile) { Icon = entry.m_Image };
            button.Clicked.Add(() => Manager.Choose(entry));
            panel.Add(button);
        }
        content.Add(extension = panel);
    }

    private void CloseExtension()
    {
        World.Destroy(extension);
        extension = null;
    }
}
