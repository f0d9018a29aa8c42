namespace VelvetEngine;

/// <summary>Children side by side, from left to right.</summary>
public sealed class Row() : Line(across: true);

/// <summary>Children one below the other, from the top.</summary>
public sealed class Column() : Line(across: false);

/// <summary>Children in a line. They keep their sizes unless the line sizes them.</summary>
public abstract class Line : LayoutGroup
{
    private readonly bool runsAcross;
    private float spacing;
    private bool sizesCells;
    private bool stretches;

    private protected Line(bool across) => runsAcross = across;

    public float Spacing { get => spacing; set => Change(ref spacing, value); }

    /// <summary>Gives each child its preferred size; what is left goes to those that grow, what lacks is taken down to their least size.</summary>
    public bool SizesCells { get => sizesCells; set => Change(ref sizesCells, value); }

    /// <summary>Makes the children as wide as the column, or as high as the row.</summary>
    public bool Stretches { get => stretches; set => Change(ref stretches, value); }

    private protected override Vector2 Measure(List<RectTransform> cells)
    {
        var (along, beside) = (spacing * Math.Max(0, cells.Count - 1), 0f);
        foreach (var cell in cells)
        {
            var size = sizesCells ? Preferred(cell) : cell.Size;
            along += runsAcross ? size.X : size.Y;
            beside = MathF.Max(beside, runsAcross ? size.Y : size.X);
        }
        return runsAcross ? new(along, beside) : new(beside, along);
    }

    private protected override void Arrange(List<RectTransform> cells, bool across)
    {
        var inner = Inner;
        var room = across ? inner.Width : inner.Height;
        var start = across ? inner.X : inner.Y;
        var share = across ? Align.Share().X : 1 - Align.Share().Y;
        if (across == runsAcross) PutAlong(cells, across, start, room, share);
        else
        {
            foreach (var cell in cells)
            {
                var length = stretches ? room : Side(sizesCells ? Preferred(cell) : cell.Size, across);
                Put(cell, across, start + (room - length) * share, length);
            }
        }
    }

    private void PutAlong(List<RectTransform> cells, bool across, float start, float room, float share)
    {
        var (used, least, growth) = (spacing * (cells.Count - 1), 0f, 0f);
        foreach (var cell in cells)
        {
            used += Length(cell, across);
            if (!sizesCells) continue;
            var asked = cell.Owner.Get<CellSize>();
            growth += asked is null ? 0 : Side(asked.Grow, across);
            least += Spare(cell, across);
        }
        var left = room - used;
        var taken = sizesCells && left < 0 && least > 0 ? MathF.Min(1, -left / least) : 0;
        if (growth == 0) start += (left + taken * least) * share;
        foreach (var cell in cells)
        {
            var length = Length(cell, across);
            if (taken > 0) length -= Spare(cell, across) * taken;
            else if (growth > 0 && left > 0 && cell.Owner.Get<CellSize>() is { } asked) length += left * Side(asked.Grow, across) / growth;
            Put(cell, across, start, length);
            start += length + spacing;
        }
    }

    private float Length(RectTransform cell, bool across) => Side(sizesCells ? Preferred(cell) : cell.Size, across);

    /// <summary>How much a cell can shrink.</summary>
    private float Spare(RectTransform cell, bool across)
    {
        var min = cell.Owner.Get<CellSize>() is { } asked ? Side(asked.Min, across) : -1;
        return MathF.Max(0, Length(cell, across) - MathF.Max(0, min));
    }

    private static float Side(Vector2 size, bool across) => across ? size.X : size.Y;
}
