namespace VelvetEngine;

/// <summary>How far in front something is drawn; what is drawn last is touched first.</summary>
internal readonly record struct PointerRank(int View, int Layer, int Order, float Nearness, int Age) : IComparable<PointerRank>
{
    public static PointerRank Of(Canvas canvas)
    {
        var viewer = canvas.Viewer;
        var distance = viewer == null ? 0 : viewer.WorldToScreen(canvas.Transform.Position).Z;
        return new(RankOf(viewer), canvas.SortingLayer, canvas.SortingOrder, -distance, canvas.Id);
    }

    /// <summary>A collider counts as what it belongs to: its canvas, or the first picture on or below its object.</summary>
    public static PointerRank Of(Collider collider, Camera viewer)
    {
        if (collider.Transform is RectTransform && collider.GetAbove<Canvas>() is { } canvas) return Of(canvas.Sorted) with { Age = int.MinValue };
        var picture = collider.GetBelow<Renderer>();
        return new(RankOf(viewer), picture?.SortingLayer ?? 0, picture?.SortingOrder ?? 0, -viewer.WorldToScreen(collider.Transform.Position).Z, int.MinValue);
    }

    public int CompareTo(PointerRank other) =>
        (View, Layer, Order, Nearness, Age).CompareTo((other.View, other.Layer, other.Order, other.Nearness, other.Age));

    private static int RankOf(Camera? camera)
    {
        if (camera == Camera.Overlay) return int.MaxValue;
        var cameras = Camera.InOrder;
        for (var i = 0; i < cameras.Count; i++) if (cameras[i] == camera) return i;
        return -1;
    }
}
