namespace Velvet.Ui;

/// <summary>The tip of a speech bubble. It slides along the edge that is nearest to whoever speaks, and points there.</summary>
public sealed class SpeechBubbleArrow : Component
{
    private Vector2 lastDirection;

    public required RectTransform Background { get; init; }

    /// <summary>How far the tip stays away from the corners, and how deep it stands in the edge.</summary>
    public Vector2 Inset { get; set; } = new(56, 6);

    /// <param name="direction">From the middle of the background to the speaker.</param>
    public void UpdateViews(Vector2 direction)
    {
        if (MathF.Abs(direction.X - lastDirection.X) < 1 && MathF.Abs(direction.Y - lastDirection.Y) < 1) return;
        lastDirection = direction;
        var rect = (RectTransform)Transform;
        var x = Math.Clamp(direction.X + Background.Width / 2, Inset.X, MathF.Max(Inset.X, Background.Width - Inset.X));
        rect.AnchoredPosition = Background.AnchoredPosition + new Vector2(x, direction.Y > 0 ? Background.Height - Inset.Y : Inset.Y);
        rect.LocalScale = new(direction.X > 0 ? -1 : 1, direction.Y > 0 ? -1 : 1, 1);
    }
}
