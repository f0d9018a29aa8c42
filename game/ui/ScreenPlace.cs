namespace Velvet.Ui;

/// <summary>Where things of the interface are seen, whichever canvas they stand on. Places count from the middle of the screen.</summary>
public static class ScreenPlace
{
    /// <summary>The middle of an element, wherever it hangs.</summary>
    public static Vector2 PointOf(Transform item) => item is RectTransform element ? Of(element).Center : Local(item, item.Position);

    public static Rect Of(RectTransform item)
    {
        var low = Local(item, item.PointToWorld(item.Rect.Position));
        return Rect.Between(low, Local(item, item.PointToWorld(item.Rect.Position + item.Rect.Size)));
    }

    /// <summary>Where in the world a hand points at an element: at its middle, or beside the words of a wide button.</summary>
    public static Vector3 PointedAt(RectTransform item)
    {
        var (area, beside) = (item.Rect, item.Rect.Width > 2 * item.Rect.Height ? 0.78f : 0.5f);
        return item.PointToWorld(area.Position + area.Size * new Vector2(beside, 0.5f));
    }

    /// <summary>The same on the screen.</summary>
    public static Vector2 HandOn(RectTransform item) => Local(item, PointedAt(item));

    /// <summary>The place of an element in pixels of the virtual screen from the lower left, as touches count.</summary>
    public static Rect InPixels(RectTransform item)
    {
        var seen = Of(item);
        return seen with { X = seen.X + Screen.Width / 2f, Y = seen.Y + Screen.Height / 2f };
    }

    /// <summary>Where something in the world is seen.</summary>
    public static Vector2 PointOf(Vector3 place) =>
        Camera.Main is { } view ? view.WorldToScreen(place).XY - new Vector2(Screen.Width, Screen.Height) / 2 : Vector2.Zero;

    /// <summary>The rectangle around cells of a board, by their middles and the size of one.</summary>
    public static Rect Of(IEnumerable<Vector3> cells, Vector3 size) =>
        cells.Select(cell => Rect.Between(PointOf(cell - size / 2), PointOf(cell + size / 2))).Aggregate(Rect.Around);

    private static Vector2 Local(Transform item, Vector3 place) => item.Owner.GetAbove<Canvas>()!.Transform.PointToLocal(place).XY;
}
