namespace VelvetEngine;

/// <summary>
/// A rectangle of the UI: its corners hang between two anchor points of the parent's rectangle (0 to 1, y up).
/// Anchors 0 to 1 with margins 0 fill the parent.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 anchorMin = Vector2.Half;
    private Vector2 anchorMax = Vector2.Half;
    private Vector2 pivot = Vector2.Half;
    private Vector2 anchoredPosition;
    private Vector2 sizeDelta = new(100, 100);
    [Authored] private float depth;

    [RestoredByPools]
    public Vector2 AnchorMin { get => anchorMin; set => Reshape(ref anchorMin, value); }
    [RestoredByPools]
    public Vector2 AnchorMax { get => anchorMax; set => Reshape(ref anchorMax, value); }
    [RestoredByPools]
    public Vector2 Pivot { get => pivot; set => Reshape(ref pivot, value); }

    /// <summary>The size beyond the span of the anchors.</summary>
    [RestoredByPools]
    public Vector2 SizeDelta { get => sizeDelta; set => Reshape(ref sizeDelta, value); }

    /// <summary>The pivot's place from the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (float.IsNaN(value.X + value.Y)) return;
            anchoredPosition = value;
            MarkStale();
        }
    }

    /// <summary>The pivot's place from the anchors, and how far it lies behind its parent.</summary>
    [RestoredByPools]
    public Vector3 AnchoredPosition3
    {
        get => new(anchoredPosition.X, anchoredPosition.Y, depth);
        set
        {
            if (!value.IsNumber) return;
            depth = value.Z;
            AnchoredPosition = value.XY;
        }
    }

    /// <summary>Both anchors at one point.</summary>
    public Vector2 Anchor { set => AnchorMin = AnchorMax = value; }

    /// <summary>The full size, whatever the anchors.</summary>
    public Vector2 Size
    {
        get => Span + sizeDelta;
        set => SizeDelta = value - Span;
    }

    public float Width { get => Size.X; set => Size = Size.WithX(value); }
    public float Height { get => Size.Y; set => Size = Size.WithY(value); }

    /// <summary>Distance of the lower left corner from the lower anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>Distance of the upper right corner from the upper anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    /// <summary>The rectangle around the pivot, in local units.</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
        }
    }

    internal override Rect? Area => Rect;

    /// <summary>The parent's layout decides where it stands.</summary>
    public bool IsPlacedByLayout => Parent?.Owner.Get<LayoutGroup>() is { IsOn: true } && Owner.Get<CellSize>() is not { IsLeftOut: true };

    /// <summary>Its middle in the world, whichever point it hangs by. What flies to it or from it goes there.</summary>
    public Vector3 Middle => PointToWorld(Rect.Center);

    /// <summary>A rectangle with its middle at a place counted from the middle of the parent.</summary>
    public static RectTransform At(float x, float y, float width, float height) => Pinned(Alignment.Center, x, y, width, height);

    /// <summary>A rectangle whose corner, edge or middle lies at a place counted from the same point of the parent.</summary>
    public static RectTransform Pinned(Alignment to, float x, float y, float width, float height)
    {
        var point = to.Share();
        return new() { Anchor = point, Pivot = point, AnchoredPosition = new(x, y), SizeDelta = new(width, height) };
    }

    /// <summary>Stays where it is, but hangs by its middle: it grows and turns about that.</summary>
    public RectTransform ByMiddle()
    {
        (AnchoredPosition, Pivot) = (anchoredPosition + sizeDelta * (Vector2.Half - pivot), Vector2.Half);
        return this;
    }

    /// <summary>Fills the parent up to a margin on each side.</summary>
    public RectTransform Fill(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        (OffsetMin, OffsetMax) = (new(left, bottom), new(-right, -top));
        return this;
    }

    /// <summary>Corners around the pivot: lower left, upper left, upper right, lower right.</summary>
    public void GetLocalCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        corners[0] = new(rect.X, rect.Y);
        corners[1] = new(rect.X, rect.Top);
        corners[2] = new(rect.Right, rect.Top);
        corners[3] = new(rect.Right, rect.Y);
    }

    /// <summary>Corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        GetLocalCorners(corners);
        for (var i = 0; i < 4; i++) corners[i] = PointToWorld(corners[i]);
    }

    protected internal override void OnEnabled() => Layouts.MarkStale();
    protected internal override void OnDisabled() => Layouts.MarkStale();

    private Vector2 Span => anchorMin.Equals(anchorMax) || Parent is not RectTransform parent ? Vector2.Zero : parent.Size * (anchorMax - anchorMin);

    private Vector2 AnchorPoint
    {
        get
        {
            if (Parent is not RectTransform parent) return Vector2.Zero;
            var rect = parent.Rect;
            return rect.Position + rect.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
        }
    }

    private protected override void Settle()
    {
        var place = AnchorPoint + anchoredPosition;
        PlaceSilently(new(place.X, place.Y, depth));
    }

    private protected override void LocalPositionSet(Vector3 value)
    {
        depth = value.Z;
        anchoredPosition = value.XY - AnchorPoint;
    }

    private void Reshape(ref Vector2 field, Vector2 value)
    {
        if (float.IsNaN(value.X + value.Y) || field.Equals(value)) return;
        field = value;
        MarkStale();
        Layouts.MarkStale();
    }
}
