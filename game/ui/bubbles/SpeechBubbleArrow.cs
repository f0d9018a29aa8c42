namespace Velvet.Ui;

/// <summary>
/// The tip of a speech bubble. It slides along the edge that is nearest to whoever speaks, and leans over to those who stand beside the bubble.
/// </summary>
public sealed class SpeechBubbleArrow : VertexEffect
{
    /// <summary>How far the tip stays away from the corners, and how deep it stands in the edge.</summary>
    private static readonly Vector2 Inset = new(56, 6);

    private const float LeastLength = 44, MostLength = 130;

    /// <summary>Between the tip and the head.</summary>
    private const float Air = 30;

    /// <summary>How far it leans to a side, in lengths.</summary>
    private const float MostLean = 1.4f;

    private Vector2 lastDirection;
    private float lean;

    public required RectTransform Background { get; init; }

    /// <summary>How far somebody stands aside of where the tip of a bubble can be.</summary>
    /// <param name="speaker">From the bubble's left edge.</param>
    /// <param name="width">Of the bubble.</param>
    internal static float Overhang(float speaker, float width) => speaker - Math.Clamp(speaker, Inset.X, MathF.Max(Inset.X, width - Inset.X));

    /// <param name="direction">From the middle of the background to the speaker.</param>
    public void UpdateViews(Vector2 direction)
    {
        if (MathF.Abs(direction.X - lastDirection.X) < 1 && MathF.Abs(direction.Y - lastDirection.Y) < 1) return;
        lastDirection = direction;
        var rect = (RectTransform)Transform;
        var speaker = direction.X + Background.Width / 2;
        var overhang = Overhang(speaker, Background.Width);
        rect.AnchoredPosition = Background.AnchoredPosition + new Vector2(speaker - overhang, direction.Y > 0 ? Background.Height - Inset.Y : Inset.Y);
        rect.LocalScale = new(direction.X > 0 ? -1 : 1, direction.Y > 0 ? -1 : 1, 1);
        rect.Height = Math.Clamp(MathF.Abs(direction.Y) - Background.Height / 2 - Air, LeastLength, MostLength);
        lean = Math.Clamp(overhang, -MostLean * rect.Height, MostLean * rect.Height) * rect.LocalScale.X;
    }

    /// <summary>Leans the tip over. Its broad end, which lies in the bubble, stays where it is.</summary>
    protected override void Change(Span<Vertex> vertices, Graphic graphic)
    {
        if (lean == 0) return;
        foreach (ref var vertex in vertices)
        {
            var place = graphic.Rect.PointToLocal(vertex.Position);
            vertex.Position = graphic.Rect.PointToWorld(place + new Vector3(lean * -place.Y / graphic.Rect.Height, 0, 0));
        }
    }
}
