using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

/// <summary>Snow, leaves or confetti that fall through their place without an end, or bubbles that rise.</summary>
internal sealed class Flurry : Part
{
    /// <param name="size">Of the largest; others are down to half as large.</param>
    /// <param name="speed">Downwards, in units a second.</param>
    public Flurry(RectTransform place, [Names<Sprite>] string picture, Color tint, int count, float size, float speed) : base("Flurry", place)
    {
        Add(new ClipArea());
        var (width, height) = (place.SizeDelta.X, place.SizeDelta.Y + 2 * size);
        for (var i = 0; i < count; i++)
        {
            // Spread without gaps and without a pattern that could be seen.
            var (across, down, kind) = (Share(i * 0.618f), Share(i * 0.755f), Share(i * 0.57f));
            var extent = size * (0.5f + 0.5f * kind);
            var flake = new Icon("Flake", picture, At((across - 0.5f) * width, height, extent, extent)) { Image = { Color = tint } };
            flake.Add(new Falling
            {
                Height = height,
                Begun = down * height,
                Speed = speed * (0.8f + 0.4f * kind),
                Turn = speed > 0 ? (across - 0.5f) * 160 : 0,
            });
            Add(flake);
        }
    }

    private static float Share(float number) => number % 1;

    private sealed class Falling : Component
    {
        private const float Sway = 26;

        private float middle;

        public float Height { get; init; }
        public float Begun { get; init; }
        public float Speed { get; init; }

        /// <summary>Degrees a second.</summary>
        public float Turn { get; init; }

        protected override void OnCreate() => middle = ((RectTransform)Transform).AnchoredPosition.X;

        protected override void OnFrame()
        {
            var fallen = Begun + Clock.Now * Speed;
            var way = fallen - Height * float.Floor(fallen / Height);
            ((RectTransform)Transform).AnchoredPosition = new(middle + Sway * float.Sin(fallen / 90), Height / 2 - way);
            Transform.LocalAngles = new(0, 0, Clock.Now * Turn % 360);
        }
    }
}
