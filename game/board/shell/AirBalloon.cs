namespace Velvet.BoardCore;

/// <summary>A hot-air balloon that drifts in from the left with a gift, waits to be touched, and drifts off.</summary>
public sealed class AirBalloon : Component
{
    private const float Outside = 700;
    private const float FlightTime = 5;
    private const float LeaveTime = 0.7f;

    /// <summary>It rises and sinks by so much, and leans a little.</summary>
    private const float Wave = 26;
    private const float Lean = 3;

    private Vector2 place;

    public required Image giftImg { get; init; }
    public required Label giftLabel { get; init; }

    public void Create(Sprite gift, string label) => (giftImg.Sprite, giftLabel.Text) = (gift, label);

    public void Show()
    {
        Owner.Active = true;
        Tween.KillOf(Transform);
        var rect = (RectTransform)Transform;
        rect.AnchoredPosition = new(-Outside, place.Y);
        Tween.MoveAnchoredX(rect, place.X, FlightTime).Ease(Ease.OutSine);
    }

    public void Hide()
    {
        Tween.KillOf(Transform);
        Tween.MoveAnchoredX((RectTransform)Transform, Outside, LeaveTime).Ease(Ease.InQuad).Then(() => Owner.Active = false);
    }

    protected override void OnCreate() => place = ((RectTransform)Transform).AnchoredPosition;

    protected override void OnFrame()
    {
        var rect = (RectTransform)Transform;
        rect.AnchoredPosition = new(rect.AnchoredPosition.X, place.Y + Wave * float.Sin(Clock.Now * 1.6f));
        rect.LocalAngles = new(0, 0, Lean * float.Sin(Clock.Now * 1.1f));
    }
}
