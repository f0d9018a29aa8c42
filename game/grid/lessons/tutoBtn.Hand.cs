/*
 * Loops a hand picture over the screen, as a drag between two places or as a double tap where both
 * are the same. StartHandMove goes through SetHandVis, which ends the loop before it, and then
 * starts one routine. The loops have no end of their own: they run until SetHandVis is called
 * again, as Clear does between steps.
 */
using System.Collections;

namespace Velvet.GridCore;

/// <summary>The hand shows how it is done, again and again.</summary>
public sealed partial class tutoBtn
{
    private const float MoveTime = 0.7f, ShowHandTime = 0.4f, HideHandTime = 0.6f, StayTime = 0.2f, Stay2Time = 0.05f;

    /// <summary>Its size before it comes down, and while it lies on a piece.</summary>
    private const float BiggerScale = 100, BackScale = 72;

    private static readonly Vector2 AwayOf = new(50, -50);

    private Routine? showing;

    public void SetHandVis(bool shown)
    {
        // Routine and tweens both have to end, or a tween left over would go on moving or fading
        // the hand under the next loop.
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
            yield return Wait.Seconds(StayTime);
            yield return Tween.MoveAnchored(Hand.Rect, end, MoveTime).Ease(Ease.InOutCubic);
            yield return Wait.Seconds(Stay2Time);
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
                yield return Wait.Seconds(StayTime);
                Press(false);
                yield return Wait.Seconds(StayTime);
            }
            yield return Leave();
        }
    }

    /// <summary>
    /// Fade and scaling last equally long, so waiting for the returned one covers both. Place,
    /// colour and size are set anew, which undoes what Leave changed in the round before.
    /// </summary>
    private Tween Appear(Vector2 place)
    {
        Press(false);
        (Hand.Rect.AnchoredPosition, Hand.Image.Color) = (place, Color.White.WithA(0));
        Hand.Rect.LocalScale = Vector3.One * (BiggerScale / BackScale);
        Tween.Fade(Hand.Image, 1, ShowHandTime);
        return Tween.Scale(Hand.Rect, 1, ShowHandTime);
    }

    private Tween Leave()
    {
        Press(false);
        Tween.Fade(Hand.Image, 0, HideHandTime);
        Tween.Scale(Hand.Rect, BiggerScale / BackScale, HideHandTime);
        // Adds to where the hand is now: from (300, 200) it leaves towards (350, 150).
        return Tween.MoveAnchored(Hand.Rect, Hand.Rect.AnchoredPosition + AwayOf, HideHandTime);
    }

    private void Press(bool pressed) => Hand.Image.Sprite = Resources.Picture(pressed ? "grid/hand-press" : "grid/hand");
}
