using System.Collections;

namespace Velvet.GridCore;

/// <summary>The hand shows how it is done, again and again.</summary>
public sealed partial class tutoBtn
{
    private const float MOVE_TIME = 0.7f, SHOW_HAND_TIME = 0.4f, HIDE_HAND_TIME = 0.6f, STAY_TIME = 0.2f, STAY_2_TIME = 0.05f;

    /// <summary>Its size before it comes down, and while it lies on a piece.</summary>
    private const float BIGGER_SCALE = 100, BACK_SCALE = 72;

    private static readonly Vector2 AwayOf = new(50, -50);

    private Routine? showing;

    public void SetHandVis(bool shown)
    {
        StopRoutine(showing);
        Tween.KillOf(Hand.Rect);
        Tween.KillOf(Hand.Image);
        Hand.Item.Active = shown;
    }

    /// <summary>Drags from one place of the screen to another, or touches twice where both are the same.</summary>
    public void StartHandMove(Vector2 start, Vector2 end)
    {
        SetHandVis(true);
        showing = StartRoutine(start == end ? ShowTaps(start) : ShowDrag(start, end));
    }

    private IEnumerator ShowDrag(Vector2 start, Vector2 end)
    {
        while (true)
        {
            yield return Appear(start);
            Press(true);
            yield return Wait.Seconds(STAY_TIME);
            yield return Tween.MoveAnchored(Hand.Rect, end, MOVE_TIME).Ease(Ease.InOutCubic);
            yield return Wait.Seconds(STAY_2_TIME);
            yield return Leave();
        }
    }

    private IEnumerator ShowTaps(Vector2 place)
    {
        while (true)
        {
            yield return Appear(place);
            for (var tap = 0; tap < 2; tap++)
            {
                Press(true);
                yield return Wait.Seconds(STAY_TIME);
                Press(false);
                yield return Wait.Seconds(STAY_TIME);
            }
            yield return Leave();
        }
    }

    private Tween Appear(Vector2 place)
    {
        Press(false);
        (Hand.Rect.AnchoredPosition, Hand.Image.Color) = (place, Color.White.WithA(0));
        Hand.Rect.LocalScale = Vector3.One * (BIGGER_SCALE / BACK_SCALE);
        Tween.Fade(Hand.Image, 1, SHOW_HAND_TIME);
        return Tween.Scale(Hand.Rect, 1, SHOW_HAND_TIME);
    }

    private Tween Leave()
    {
        Press(false);
        Tween.Fade(Hand.Image, 0, HIDE_HAND_TIME);
        Tween.Scale(Hand.Rect, BIGGER_SCALE / BACK_SCALE, HIDE_HAND_TIME);
        return Tween.MoveAnchored(Hand.Rect, Hand.Rect.AnchoredPosition + AwayOf, HIDE_HAND_TIME);
    }

    private void Press(bool pressed) => Hand.Image.Sprite = Resources.Picture(pressed ? "grid/hand-press" : "grid/hand");
}
