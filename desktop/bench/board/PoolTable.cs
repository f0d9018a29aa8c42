/*
 * Draws a scrolling table of the pools as eight labels, four columns in each of two halves, where
 * a label holds its whole column as lines of text. The constructor makes the labels and Show
 * rewrites them. Rows line up only because all labels share one text size, do not wrap and get
 * their lines in the same pool order.
 */
using Velvet.Assets;

namespace Velvet.Desktop.Bench;

/// <summary>What each pool has created, holds ready and has handed out, in two halves side by side.</summary>
internal sealed class PoolTable : Part
{
    private const int Halves = 2;
    private const float HalfWidth = 500;
    private const float TextSize = 23;
    private const float LineHeight = TextSize * 1.25f;

    /// <summary>
    /// X counts from the left edge of a half, so "used" in the second half begins at 500 + 418 =
    /// 918. The pool column shows what follows the last slash of the path; without a slash,
    /// LastIndexOf gives -1 and the whole path remains.
    /// </summary>
    private static readonly (string Title, float X, float Width, Alignment Align, Func<SceneObjectPool, string> TextOf)[] Columns =
    [
        ("pool", 30, 250, Alignment.UpperLeft, static pool => pool.path[(pool.path.LastIndexOf('/') + 1)..]),
        ("all", 286, 60, Alignment.UpperRight, static pool => $"{pool.countAll}"),
        ("free", 352, 60, Alignment.UpperRight, static pool => $"{pool.countInactive}"),
        ("used", 418, 60, Alignment.UpperRight, static pool => $"{pool.countActive}"),
    ];

    /// <summary>
    /// Hangs from the top edge, so a greater height grows downwards. The height given here holds
    /// until Show sets one that fits the pools.
    /// </summary>
    private readonly RectTransform list = new() { AnchorMin = new(0, 1), AnchorMax = Vector2.One, Pivot = new(0.5f, 1), SizeDelta = new(0, 290) };
    private readonly Label[,] labels = new Label[Halves, Columns.Length];

    public PoolTable(RectTransform place) : base("Pools", place)
    {
        var columns = new SceneObject("Columns", list);
        for (var half = 0; half < Halves; half++)
            for (var column = 0; column < Columns.Length; column++) columns.Add(NewColumn(half, column));
        Add(new Image { Sprite = Resources.Picture("kit/card") });
        Add(new SceneObject("List", new RectTransform().Fill(0, 14, 0, 14))
        {
            new Hitbox(),
            new ClipArea(),
            new ScrollView { Content = list, Across = false },
            columns,
        });
    }

    public void Show(IReadOnlyList<SceneObjectPool> pools)
    {
        // One line for the title and one for each pair of pools begun. Seven pools need 1 + 4
        // lines and get 3 + 2 = 5; eight get 6, which leaves one line spare.
        list.Height = (pools.Count / Halves + 2) * LineHeight;
        // Pools go to the halves by turns: 0, 2, 4 to the left and 1, 3, 5 to the right. With no
        // pools only the titles remain.
        for (var half = 0; half < Halves; half++)
            for (var column = 0; column < Columns.Length; column++)
                labels[half, column].Text =
                    string.Join('\n', pools.Where((_, i) => i % Halves == half).Select(Columns[column].TextOf).Prepend(Columns[column].Title));
    }

    /// <summary>
    /// Also fills the label's place in the array, which Show relies on.
    /// </summary>
    private SceneObject NewColumn(int half, int column)
    {
        var (title, x, width, align, _) = Columns[column];
        labels[half, column] = new() { Size = TextSize, Color = Palette.Plum, Wraps = false, Align = align };
        var place = new RectTransform
        {
            AnchorMin = Vector2.Zero,
            AnchorMax = new(0, 1),
            Pivot = new(0, 0.5f),
            AnchoredPosition = new(half * HalfWidth + x, 0),
            SizeDelta = new(width, 0),
        };
        return new(title, place) { labels[half, column] };
    }
}
