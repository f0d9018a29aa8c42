using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

/// <summary>A balloon with a gift that flies past below the goals, once across the screen.</summary>
public sealed class PassingBalloon : Component
{
    private const float Outside = 680, Height = -416;
    private const float Wave = 12, Lean = 3;

    private GiftBalloon balloon = null!;

    public static SceneObject New()
    {
        var flight = new PassingBalloon();
        flight.balloon = new(Pinned(Alignment.UpperCenter, Outside, Height, 158, 200), static () => LevelController.current?.OnClickRabbit()) { flight };
        flight.balloon.Item.Active = false;
        return flight.balloon;
    }

    /// <summary>Sets out with a gift; so many seconds later it is gone.</summary>
    public void Show(CashItem gift, int count, float seconds)
    {
        balloon.Gift.Image.Sprite = Resources.Picture(BoosterTable.Instance?.Find(gift)?.sprite ?? "icons/coin");
        balloon.Count.Label.Text = $"+{count}";
        var rect = (RectTransform)Transform;
        Tween.KillOf(rect);
        rect.AnchoredPosition = new(Outside, Height);
        Owner.FadeIn();
        Tween.MoveAnchoredX(rect, -Outside, seconds).Ease(Ease.Linear).Then(Hide);
    }

    /// <summary>It flies on while it goes out of sight.</summary>
    public void Hide() => Owner.FadeOut();

    protected override void OnFrame()
    {
        var rect = (RectTransform)Transform;
        rect.AnchoredPosition = new(rect.AnchoredPosition.X, Height + Wave * float.Sin(Clock.Now * 1.6f));
        rect.LocalAngles = new(0, 0, Lean * float.Sin(Clock.Now * 1.1f));
    }
}
