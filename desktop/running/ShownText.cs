namespace Velvet.Desktop.Running;

/// <summary>A text that can be seen.</summary>
/// <param name="Label">Who shows it.</param>
/// <param name="Canvas">The outermost canvas, in whose units everything here is measured.</param>
/// <param name="Area">Where its letters stand, without the room for accents and tails.</param>
/// <param name="Size">How large the letters are.</param>
/// <param name="Places">The rectangles that may hold it: its own, and that of the picture on which it stands.</param>
internal sealed record ShownText(Label Label, Canvas Canvas, Rect Area, float Size, Rect[] Places)
{
    /// <summary>The part of the size above and below a line in which only few letters stand.</summary>
    private const float Bare = 0.25f;

    /// <summary>A text that is fainter or smaller than this is on its way in or out.</summary>
    private const float LeastAlpha = 0.5f, LeastScale = 0.3f;

    /// <summary>The names from the root to the label.</summary>
    public string Path
    {
        get
        {
            var path = Label.Owner.Name;
            for (var at = Label.Transform.Parent; at is not null; at = at.Parent) path = $"{at.Owner.Name}/{path}";
            return path;
        }
    }

    /// <summary>All texts on all canvases. What a picture covers is not seen.</summary>
    public static List<ShownText> FindAll()
    {
        var found = new List<ShownText>();
        foreach (var canvas in World.All<Canvas>()) if (canvas.Root == canvas) Visit(canvas.Transform, new(canvas, 1, null), found);
        return found;
    }

    private static void Visit(Transform at, Surroundings around, List<ShownText> found)
    {
        var owner = at.Owner;
        if (!owner.ActiveInScene) return;
        if (owner.Get<FadeGroup>() is { IsOn: true } group)
            around = around with { Alpha = group.IgnoresGroupsAbove ? group.Alpha : group.Alpha * around.Alpha };
        if (around.Alpha < LeastAlpha) return;
        if (owner.Get<Graphic>() is { IsOn: true, IsClippedAway: false, Color.A: > LeastAlpha } graphic)
        {
            if (graphic is Label label) Add(label, around, found);
            else
            {
                around = around with { Ground = On(around.Canvas, graphic.Rect, graphic.Rect.Rect) };
                found.RemoveAll(text => text.Canvas == around.Canvas && text.Area.Overlaps(around.Ground.Value));
            }
        }
        foreach (var child in at.Children) Visit(child, around, found);
    }

    private static void Add(Label label, Surroundings around, List<ShownText> found)
    {
        if (!label.Text.Any(char.IsLetterOrDigit) || label.Owner.Get<JumpingLetters>() is { HaveLanded: false }) return;
        var (written, size) = (label.Written, label.ShownSize);
        var scale = label.Rect.Scale.Y / around.Canvas.Transform.Scale.Y;
        if (scale < LeastScale) return;
        var letters = On(around.Canvas, label.Rect, written with { Y = written.Y + size * Bare, Height = written.Height - 2 * size * Bare });
        var own = On(around.Canvas, label.Rect, label.Rect.Rect);
        found.Add(new(label, around.Canvas, letters, size * scale, around.Ground is { } ground ? [own, ground] : [own]));
    }

    /// <summary>The room that a rectangle of an item takes on its canvas.</summary>
    private static Rect On(Canvas canvas, RectTransform item, Rect area)
    {
        return Rect.Around(Rect.Around(Point(area.X, area.Y), Point(area.Right, area.Top)), Rect.Around(Point(area.X, area.Top), Point(area.Right, area.Y)));

        Rect Point(float x, float y)
        {
            var point = canvas.Transform.PointToLocal(item.PointToWorld(new(x, y)));
            return new(point.X, point.Y, 0, 0);
        }
    }

    private readonly record struct Surroundings(Canvas Canvas, float Alpha, Rect? Ground);
}
