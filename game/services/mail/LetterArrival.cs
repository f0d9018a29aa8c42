/*
 * Watches the count of news in MailManager and lets a letter fly to Goal when it has grown.
 * OnFirstFrame takes the count as it stands, so letters that are there already cause no flight,
 * and starts Watch. Watch runs without end and waits for Fly each time before it looks again.
 */
using System.Collections;
using Velvet.HomeMap;

namespace Velvet.Services;

/// <summary>A letter that comes while the player is on the map flies to the letter box, as soon as nothing else is shown.</summary>
public sealed class LetterArrival : Component
{
    private const float FlightTime = 0.9f, HopTime = 0.35f, Size = 210, LandingSize = 0.4f;

    private int known;

    public required RectTransform Goal { get; init; }

    protected override void OnFirstFrame()
    {
        known = MailManager.current.NewsCount;
        StartRoutine(Watch());
    }

    private IEnumerator Watch()
    {
        while (true)
        {
            yield return Wait.Until(() => MailManager.current.NewsCount != known);
            if (MailManager.current.NewsCount > known)
            {
                yield return Wait.Until(static () => MailManager.IsUnLock && MapScreen.Current is { IsAtRest: true });
                yield return Fly();
            }
            // Read anew after the flight, so letters that come meanwhile share it: from 2 to 3,
            // then 5 during the flight, is one flight. A count that fell is taken over without
            // one, so that the next rise is seen.
            known = MailManager.current.NewsCount;
        }
    }

    private IEnumerator Fly()
    {
        var letter = new Icon("Letter", "letters/icon-mail", RectTransform.At(0, -120, Size, Size));
        Owner.Add(letter);
        letter.Rect.LocalScale = Vector3.Zero;
        Sounds.Play("letter_comes");
        yield return Tween.Scale(letter.Rect, Vector3.One, HopTime).Ease(Ease.OutBack);
        var (from, to) = (letter.Rect.LocalPosition, Transform.PointToLocal(Goal.Middle));
        // It sails in a bow, as paper does.
        yield return Tween.Run(FlightTime, t =>
        {
            // The sine is 0 at both ends, so the bow moves neither start nor goal; halfway it is
            // 180 to the left.
            letter.Rect.LocalPosition = Vector3.Lerp(from, to, t) + new Vector3(-180 * MathF.Sin(t * MathF.PI), 0, 0);
            letter.Rect.LocalAngles = new(0, 0, 14 * MathF.Sin(t * 2 * MathF.PI));
            letter.Rect.LocalScale = Vector3.One * Numbers.Lerp(1, LandingSize, t);
        }).Ease(Ease.InOutSine).On(this);
        World.Destroy(letter);
        // Nothing waits for this, so Watch goes on while the goal still swells and shrinks.
        Tween.Scale(Goal, Vector3.One * 1.15f, HopTime / 2).Then(() => Tween.Scale(Goal, Vector3.One, HopTime / 2));
    }
}
