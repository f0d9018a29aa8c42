namespace Velvet.BoardCore;

/// <summary>A hot-air balloon that drifts in from the side with a gift, waits to be touched, and drifts off. No card of the tray lies on its way.</summary>
public sealed class AirBalloon : Component
{
    private const float Outside = 700;
    private const float FlightTime = 5;
    private const float LeaveTime = 0.7f;

    /// <summary>It rises and sinks by so much, and leans a little.</summary>
    private const float Wave = 26;
    private const float Lean = 3;

    /// <summary>Where a banner has lifted the tray there is less room between it and the board.</summary>
    private const float SmallSize = 0.6f, SmallRise = 67, SmallWave = 5;

    private Vector2 place;
    private float wave = Wave;

    public required LevelBanner Banner { get; init; }
    public required Image giftImg { get; init; }
    public required Label giftLabel { get; init; }

    public void Create(Sprite gift, string label) => (giftImg.Sprite, giftLabel.Text) = (gift, label);

    public void Show()
    {
        Owner.Active = true;
        Tween.KillOf(Transform);
        var rect = (RectTransform)Transform;
        if (Banner.IsRaised && wave == Wave)
        {
            (wave, place) = (SmallWave, place + new Vector2(0, SmallRise));
            rect.LocalScale = new(SmallSize, SmallSize, 1);
        }
        rect.AnchoredPosition = new(Outside, place.Y);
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
        rect.AnchoredPosition = new(rect.AnchoredPosition.X, place.Y + wave * float.Sin(Clock.Now * 1.6f));
        rect.LocalAngles = new(0, 0, Lean * float.Sin(Clock.Now * 1.1f));
    }
}
