/*
 * Sends eight icons one after another from one place to another, each first a little aside and
 * then to the goal. Send also notes when the flight will be over, which IsUnderWay compares with
 * the clock, and calls arrived once, with the last icon.
 */
using Popup;

namespace Dressup;

/// <summary>Coins or gems that fly from their counter to what they pay for, over all popups.</summary>
public static class CoinFlight
{
    [Names<Sprite>] public const string Gem = "icons/gem";

    private const int Count = 8;
    private const float Interval = 0.05f, Rise = 0.15f, Time = 0.5f, Size = 84, Spread = 70;

    private static float until;

    static CoinFlight() => World.OnReset(static () => until = 0);

    /// <summary>Something is being paid for: what is left is seen meanwhile.</summary>
    public static bool IsUnderWay => Clock.Now < until;

    public static void Send([Names<Sprite>] string picture, RectTransform from, Transform to, Action? arrived = null)
    {
        // With no popups to fly over, the caller still gets its answer, at once.
        if (PopupSystem.Instance is not { } popups)
        {
            arrived?.Invoke();
            return;
        }
        // 8 * 0.05 + 0.15 + 0.5 = 1.05 seconds; the last icon starts at 0.35 and lands at 1.0,
        // just before.
        until = Clock.Now + Count * Interval + Rise + Time;
        var (start, end) = (ScreenPlace.PointOf(from), ScreenPlace.PointOf(to));
        for (var i = 0; i < Count; i++)
        {
            var icon = new Icon("Payment", picture, RectTransform.At(start.X, start.Y, Size, Size));
            popups.addOnTransform.Owner.Add(icon);
            // Steps of 2.4 radians, about 137.5 degrees, spread neighbours far apart on a circle
            // of 70.
            var aside = new Vector2(MathF.Sin(i * 2.4f), MathF.Cos(i * 2.4f)) * Spread;
            var isLast = i == Count - 1;
            Tween.Sequence()
                .Append(Tween.MoveAnchored(icon.Rect, start + aside, Rise).Ease(Ease.OutQuad))
                .Append(Tween.MoveAnchored(icon.Rect, end, Time).Ease(Ease.InQuad))
                .Delay(i * Interval)
                .Then(() =>
                {
                    World.Destroy(icon.Item);
                    if (picture != Gem) AudioManager.Play_SFX(AudioClipId.AddCoin);
                    else if (isLast) AudioManager.Play_SFX(AudioClipId.AddGem);
                    if (isLast) arrived?.Invoke();
                });
        }
    }
}
