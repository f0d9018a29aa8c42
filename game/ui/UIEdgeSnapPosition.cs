namespace Velvet.Ui;

/// <summary>Slides something out to the edge of the screen and back in.</summary>
public sealed class UIEdgeSnapPosition
{
    private readonly RectTransform target;
    private readonly Vector2 showPosition;
    private readonly Vector2 hidePosition;
    private Tween sliding;

    /// <summary>The hidden place is told in sizes of the target; on an axis without an offset it stays where it is.</summary>
    public UIEdgeSnapPosition(RectTransform target, Vector2 offset)
    {
        this.target = target;
        showPosition = target.AnchoredPosition;
        hidePosition = new(
            offset.X != 0 ? offset.X * target.Rect.Width : showPosition.X,
            offset.Y != 0 ? offset.Y * target.Rect.Height : showPosition.Y);
    }

    /// <summary>A place on the target as it will be when that has slid in.</summary>
    public Vector3 InPlace(Vector3 point)
    {
        var parent = target.Parent!;
        return point + parent.PointToWorld((Vector3)showPosition) - parent.PointToWorld((Vector3)target.AnchoredPosition);
    }

    public Tween Show(float duration, bool doKill) => Slide(showPosition, duration, doKill);
    public Tween Hide(float duration, bool doKill) => Slide(hidePosition, duration, doKill);
    public void SetPositionVisibility(bool flag) => target.AnchoredPosition = flag ? showPosition : hidePosition;

    private Tween Slide(Vector2 position, float duration, bool doKill)
    {
        // What else moves it goes on, such as the bounce of a button that has just been pressed.
        if (doKill) sliding.Kill();
        return sliding = Tween.MoveAnchored(target, position, duration);
    }
}
