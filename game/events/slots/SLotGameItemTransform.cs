namespace Velvet.Activities;

/// <summary>A reel: its cells run downwards, and those that leave below come in again above.</summary>
public sealed class SLotGameItemTransform : Part
{
    public const int Row = 200;
    private const int Cells = 5, Middle = 1;
    private const float BounceTime = 0.3f;

    private readonly Icon[] cells;
    private readonly RectTransform strip = RectTransform.At(0, 0, 0, 0);

    /// <param name="first">The symbol that it begins with: where reels begin alike, it looks like a win.</param>
    public SLotGameItemTransform(string name, int first, RectTransform place) : base(name, place)
    {
        cells = [.. Enumerable.Range(0, Cells).Select(cell =>
            new Icon("Symbol", SlotSymbols.Pictures[(first + cell) % SlotSymbols.Pictures.Length], RectTransform.At(0, YOf(cell), 178, 178)))];
        var content = new SceneObject("Strip", strip);
        foreach (var cell in cells) content.Add(cell);
        Add(new Panel("Paper", "kit/row", new RectTransform().Fill()));
        Add(new SceneObject("Window", new RectTransform().Fill(4, 8, 4, 8)) { new ClipArea { Softness = new(0, 70) }, content });
        Add(new Icon("Shade", "daily/reel-shade", new RectTransform().Fill()));
    }

    /// <summary>Seconds before it may stop.</summary>
    public float RotateTime { get; set; }
    public bool DoingStop { get; set; } = true;

    /// <summary>What its middle shows in the end.</summary>
    public int Reslut { get; set; }

    /// <summary>Runs on by some units; true when it has stopped.</summary>
    public bool Run(float way, int column)
    {
        if (DoingStop) return false;
        var hasTurned = false;
        foreach (var cell in cells)
        {
            var y = cell.Rect.AnchoredPosition.Y - way;
            hasTurned |= y <= -2 * Row;
            cell.Rect.AnchoredPosition = new(0, y <= -2 * Row ? y + Cells * Row : y);
        }
        if (!hasTurned || RotateTime > 0) return false;
        DoingStop = true;
        foreach (var (i, cell) in cells.Index())
        {
            cell.Image.Sprite = Resources.Picture(SlotSymbols.Pictures[i == Middle ? Reslut : SlotsUtility.RandomResult(column)]);
            cell.Rect.AnchoredPosition = new(0, YOf(i));
        }
        strip.AnchoredPosition = new(0, -46);
        Tween.MoveAnchoredY(strip, 0, BounceTime).Ease(Ease.OutBack);
        return true;
    }

    /// <summary>The symbol in the middle jumps for joy.</summary>
    public void Hop() => Popup.PopupAnimationUtility.AnimateScale(cells[Middle].Rect, Ease.OutBack, 0.6f, 1.12f, 0.4f);

    public void Rest() => cells[Middle].Rect.LocalScale = Vector3.One;

    private static float YOf(int cell) => (cell - Middle) * Row;
}

internal static class SlotSymbols
{
    [Names<Sprite>]
    public static readonly string[] Pictures = ["icons/crown", "icons/dress", "pieces/ring", "pieces/shoe", "pieces/handbag", "pieces/lipstick"];
}
