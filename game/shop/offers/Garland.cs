/*
 * Hangs six lights or flags along a curve from a card's upper corner. The constructor samples the
 * curve at even steps and pins a thing at each point, taking the colours in turn. A light is a
 * glow, a bulb and a socket, and Blinking fades the glow while it is enabled. The right garland is
 * the left one mirrored, so places are reckoned from the upper left in both.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

/// <summary>A string from the upper corner of a card to its middle, with lights that go on and off in turn, or with flags.</summary>
internal sealed class Garland : Part
{
    private const int Things = 6;
    private const float BlinkTime = 0.7f, Turn = 0.22f, Dim = 0.15f;

    /// <summary>The string as its picture shows it, from the upper left.</summary>
    private static readonly Vector2 Start = new(3, 38), Middle = new(120, 216), End = new(333, 8);

    public Garland(bool isRight, Color[] colors, bool isOfFlags) : base("Garland", new()
    {
        Anchor = new(isRight ? 1 : 0, 1),
        Pivot = new(0, 1),
        AnchoredPosition = new(isRight ? -12 : 12, -112),
        SizeDelta = new(336, 190),
        LocalScale = new(isRight ? -1 : 1, 1, 1),
    })
    {
        Add(new Icon("String", "offers/string", new RectTransform().Fill()));
        for (var i = 0; i < Things; i++)
        {
            // The ends of the string stay bare: the six things sit at t = 1/7 to 6/7.
            var t = (i + 1f) / (Things + 1);
            // Y counts downwards in the three points, so it is negated where a thing is pinned.
            var place = Numbers.Bezier(Start, Middle, End, t).XY;
            var color = colors[i % colors.Length];
            if (isOfFlags) Add(new Icon("Flag", "offers/flag", Pinned(Alignment.UpperLeft, place.X - 27, -place.Y, 54, 61)) { Image = { Color = color } });
            else AddLight(place, color, i * Turn);
        }
    }

    private void AddLight(Vector2 place, Color color, float delay)
    {
        var glow = new Icon("Glow", "effects/glow", Pinned(Alignment.UpperLeft, place.X - 60, 38 - place.Y, 120, 120)) { Image = { Color = color } };
        glow.Add(new Blinking { Light = glow.Image, Delay = delay });
        Add(glow);
        Add(new Icon("Bulb", "offers/bulb", Pinned(Alignment.UpperLeft, place.X - 20, 4 - place.Y, 40, 52))
        {
            Image = { Color = Color.Lerp(color, Color.White, 0.25f) },
        });
        Add(new Icon("Socket", "offers/bulb-cap", Pinned(Alignment.UpperLeft, place.X - 12, 7 - place.Y, 24, 20)));
    }

    private sealed class Blinking : Component
    {
        public required Image Light { get; init; }
        public float Delay { get; init; }

        private Tween blinking;

        /// <summary>
        /// A delay of i * 0.22 sets each light behind the one before it, the last by 1.1 s; a fade
        /// takes 0.7 s each way.
        /// </summary>
        protected override void OnEnabled() => blinking = Tween.Fade(Light, Dim, BlinkTime).Ease(Ease.InOutSine).Delay(Delay).Loop(-1, backAndForth: true);
        /// <summary>
        /// The loop has no end of its own, so it is undone here before the next enabling starts
        /// another.
        /// </summary>
        protected override void OnDisabled() => blinking.Undo();
    }
}
