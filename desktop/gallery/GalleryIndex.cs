/*
 * Builds the gallery's table of contents. The constructor merges pages and doors into one sorted
 * array, each with the action that its tile runs: pages call back to the frame, doors load their
 * scene through GalleryReturn. Show filters that array and rebuilds the list, one Section per
 * group with a Tile per entry. The search field calls Show again on each change of its text.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>All pages and scenes as tiles below the headings of their groups, and a line to search them.</summary>
internal sealed class GalleryIndex : Part
{
    private const int Columns = 4;
    private const float Gap = 18;
    private const float HeadingHeight = 78;

    private static readonly Vector2 TileSize = new(208, 236);
    private static readonly string[] Colors = ["yellow", "sky", "lilac"];

    private readonly (GalleryPageAttribute Card, Action Open)[] entries;
    private readonly ScrollList list = new("Tiles", new RectTransform().Fill(30, 30, 24, 150), spacing: 8);

    public GalleryIndex(Action<GalleryPage> open) : base("Index", new RectTransform().Fill())
    {
        var pages = GalleryPages.All.Select(page => (page.Card, Open: new Action(() => open(page))));
        var doors = GalleryPages.Doors.Select(static door => (door.Card, Open: new Action(() => GalleryReturn.Visit(door))));
        // Sorted by the enum's order, then by title. Show relies on this, as it filters and groups
        // without sorting again.
        entries = [.. pages.Concat(doors).OrderBy(static entry => entry.Card.Group).ThenBy(static entry => entry.Card.Title)];
        Add(new Panel("Card", "kit/card", new RectTransform().Fill(40, 190, 40, 200))
        {
            new TextField("Search", Pinned(Alignment.UpperCenter, 0, -36, 900, 96), "Search") { Field = { Changed = { Show } } },
            list,
        });
        Show("");
    }

    /// <summary>Leaves those whose title or group has the text in it.</summary>
    private void Show(string text)
    {
        foreach (var section in list.View.Content!.Children) World.Destroy(section.Owner);
        // Group and title are searched as one text, so "mot" finds all of Motion as well as any
        // title with "mot" in it.
        var shown = entries.Where(entry => $"{entry.Card.Group} {entry.Card.Title}".Contains(text, StringComparison.OrdinalIgnoreCase));
        // GroupBy keeps the order in which groups first appear, and a group without a match gets
        // no heading.
        foreach (var group in shown.GroupBy(static entry => entry.Card.Group)) list.Add(Section(group.Key, [.. group]));
    }

    private static SceneObject Section(PageGroup group, IReadOnlyList<(GalleryPageAttribute Card, Action Open)> entries)
    {
        // Rounds up: 8 entries give 11 / 4 = 2 rows, 9 give 12 / 4 = 3.
        var rows = (entries.Count + Columns - 1) / Columns;
        var tiles = new SceneObject("Tiles", new RectTransform().Fill(top: HeadingHeight))
        {
            new Grid { Columns = Columns, CellSize = TileSize, Spacing = new(Gap, Gap), Align = Alignment.UpperLeft },
        };
        // Three colours over four columns shift by one in each row, so tile 4 is sky below the
        // yellow tile 0.
        foreach (var (i, (card, open)) in entries.Index()) tiles.Add(Tile(card, Colors[i % Colors.Length], open));
        // The size is worked out here from the same numbers as the grid, and must change with
        // them. The width is 4 * 226 - 18 = 886; five entries need 78 + 2 * 254 = 586 in height,
        // with one gap left below the last row.
        return new($"{group}", At(0, 0, Columns * (TileSize.X + Gap) - Gap, HeadingHeight + rows * (TileSize.Y + Gap)))
        {
            new Caption(
                "Heading",
                TextLook.Heading,
                new RectTransform { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = new(0, HeadingHeight - Gap) },
                $"{group}",
                Alignment.MiddleLeft),
            tiles,
        };
    }

    private static SceneObject Tile(GalleryPageAttribute card, string color, Action open) => new(card.Title, At(0, 0, TileSize.X, TileSize.Y))
    {
        new PushButton("Open", ButtonLook.Tile(color), Pinned(Alignment.UpperCenter, 0, -4, 178, 178)) { Icon = card.Icon, Clicked = { open } },
        new Caption("Name", TextLook.Words with { Size = 34 }, Pinned(Alignment.LowerCenter, 0, 0, TileSize.X, 44), card.Title),
    };
}
