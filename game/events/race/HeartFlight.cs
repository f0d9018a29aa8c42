/*
 * Sends up to six hearts in an arc across the map and reports when the last has landed. Start
 * either calls back at once, when there is no map or active card, or puts one component on the
 * map's screen and lets Fly launch the hearts. Each heart ends in Land, which counts down flying;
 * the last one calls back and destroys the whole flight.
 */
using Velvet.HomeMap;

namespace Velvet.Activities;

/// <summary>The hearts of a level fly from the map's Play button to the card of the race.</summary>
public sealed class HeartFlight : Component
{
    private const string Card = "Left cards/ToyCarEvent";
    private const int Most = 6;
    private const float Step = 0.09f, FlyTime = 0.7f, Size = 84, Rise = 220;

    private static HeartFlight? current;

    private readonly Action landed;
    private int flying;

    static HeartFlight() => World.OnReset(static () => current = null);

    private HeartFlight(Action landed) => this.landed = landed;

    /// <summary>One flight at a time. Where there is no card, there is nothing to see.</summary>
    public static void Start(int hearts, Action landed)
    {
        // A call that is turned away here does not get its landed called.
        if (current != null) return;
        if (MapScreen.Current is not { } map || map.Hud.Owner.Find(Card) is not { Active: true } card)
        {
            landed();
            return;
        }
        current = new(landed);
        // Has to come before Fly, which needs Owner and Transform.
        map.Screen.Add(new SceneObject("Hearts", new RectTransform().Fill()) { current });
        current.Fly(Math.Min(hearts, Most), map.Main.buttonPlay.Rect.Middle, (RectTransform)card.Transform);
    }

    private void Fly(int count, Vector3 from, RectTransform card)
    {
        flying = count;
        for (var i = 0; i < count; i++)
        {
            var heart = new Icon($"Heart {i + 1}", "board/jelly-red", RectTransform.At(0, 0, Size, Size));
            Owner.Add(heart.Item);
            heart.Rect.Position = from;
            heart.Rect.LocalScale = Vector3.Zero;
            // Both ends are in the space of Owner, the hearts' parent; begin is only right once
            // Position is set.
            var (begin, end) = (heart.Rect.LocalPosition, Transform.PointToLocal(card.Middle));
            Tween.Scale(heart.Rect, 1, FlyTime / 3).Delay(i * Step).Ease(Ease.OutBack);
            // The sine adds nothing at either end and 220 halfway.
            Tween.Run(FlyTime, t => heart.Rect.LocalPosition = begin + (end - begin) * t + new Vector3(0, Rise * MathF.Sin(t * MathF.PI), 0))
                .Delay(i * Step).Ease(Ease.InOutSine).On(heart.Rect).Then(() => Land(heart.Item, card));
        }
    }

    private void Land(SceneObject heart, Transform card)
    {
        heart.Active = false;
        Sounds.Play("ting");
        // Hearts land 0.09 s apart but the card settles for 0.2 s, so the earlier tween must go
        // before the scale is set.
        Tween.KillOf(card);
        card.LocalScale = new(1.12f, 1.12f, 1);
        Tween.Scale(card, 1, 0.2f).Ease(Ease.OutBack);
        if (--flying > 0) return;
        landed();
        World.Destroy(Owner);
    }
}
