namespace VelvetEngine;

/// <summary>Places the active children of its rectangle one after another. A hidden child takes no room.</summary>
public abstract class LayoutGroup : LayoutRule, ISized
{
    private Vector4 padding;
    private Alignment align = Alignment.Center;

    /// <summary>Room kept free at the left, below, at the right and above.</summary>
    public Vector4 Padding { get => padding; set => Change(ref padding, value); }

    /// <summary>Where the children stand when there is room left.</summary>
    public Alignment Align { get => align; set => Change(ref align, value); }

    public Vector2 PreferredSize
    {
        get
        {
            using var cells = Cells();
            return Measure(cells.Items) + new Vector2(padding.X + padding.Z, padding.Y + padding.W);
        }
    }

    internal sealed override void Apply(bool across)
    {
        using var cells = Cells();
        if (cells.Items.Count > 0) Arrange(cells.Items, across);
    }

    private protected abstract Vector2 Measure(List<RectTransform> cells);
    private protected abstract void Arrange(List<RectTransform> cells, bool across);

    /// <summary>The rectangle less its padding, counted from the upper left corner.</summary>
    private protected Rect Inner
    {
        get
        {
            var size = Rect.Size;
            return new(padding.X, padding.W, size.X - padding.X - padding.Z, size.Y - padding.Y - padding.W);
        }
    }

    /// <summary>Puts one side of a cell, in units from the left or from the top.</summary>
    private protected static void Put(RectTransform cell, bool across, float start, float length)
    {
        var corner = new Vector2(0, 1);
        if (!cell.AnchorMin.Equals(corner) || !cell.AnchorMax.Equals(corner))
        {
            var size = cell.Size;
            cell.Anchor = corner;
            cell.SizeDelta = size;
        }
        var (pivot, at) = (cell.Pivot, cell.AnchoredPosition);
        if (across)
        {
            cell.SizeDelta = cell.SizeDelta.WithX(length);
            at = at.WithX(start + length * pivot.X);
        }
        else
        {
            cell.SizeDelta = cell.SizeDelta.WithY(length);
            at = at.WithY(-start - length * (1 - pivot.Y));
        }
        if (!at.Equals(cell.AnchoredPosition)) cell.AnchoredPosition = at;
    }

    /// <summary>The size that a cell asks for: its own wish, else that of its content, else the size it has.</summary>
    internal static Vector2 Preferred(RectTransform cell)
    {
        var wish = new Vector2(-1, -1);
        var components = cell.Owner.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is ISized sized && components[i].IsOn) wish = Max(wish, sized.PreferredSize);
        if (cell.Owner.Get<CellSize>() is { IsOn: true } asked)
        {
            if (asked.Preferred.X >= 0) wish = wish.WithX(asked.Preferred.X);
            if (asked.Preferred.Y >= 0) wish = wish.WithY(asked.Preferred.Y);
            wish = Max(wish, asked.Min);
        }
        var size = cell.Size;
        return new(wish.X >= 0 ? wish.X : size.X, wish.Y >= 0 ? wish.Y : size.Y);
    }

    private static Vector2 Max(Vector2 a, Vector2 b) => new(MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y));

    private Rented<RectTransform> Cells()
    {
        var cells = Rented<RectTransform>.List();
        for (var i = 0; i < Transform.ChildCount; i++)
            if (Transform.GetChild(i) is RectTransform { Owner: { Active: true, Gone: false } owner } cell && owner.Get<CellSize>() is not { IsLeftOut: true })
                cells.Items.Add(cell);
        return cells;
    }
}
