namespace Velvet.People;

/// <summary>
/// A ribbon of light that winds up around whoever stands in its rectangle, sheds stars, and bursts. One half of it passes behind her, so
/// there are two of them, one before the figure and one behind it, of the same age. Its age alone says where each part of it is.
/// </summary>
public sealed class StarRibbon : Graphic
{
    /// <summary>Seconds after which the ribbon bursts: nothing of the figure can be told apart then.</summary>
    public const float Burst = 0.54f;

    /// <summary>Seconds after which nothing is left.</summary>
    public const float End = 1.7f;

    private const float Turns = 2.6f;
    private const float Tail = 0.6f;
    private const int Steps = 90;
    private const int Shed = 60;
    private const int Thrown = 44;

    private static readonly Color Gold = Color.Hex("FFC23C");
    private static readonly Color Amber = Color.Hex("FF9A14");
    private static readonly Color Cream = Color.Hex("FFF6CF");

    /// <summary>Seconds between which the burst hides her.</summary>
    public const float FlashFrom = 0.36f, FlashEnd = 0.86f;

    /// <summary>Shows the burst alone, without the ribbon and its stars.</summary>
    public bool IsFlash { get; set; }

    /// <summary>Shows the half behind the figure.</summary>
    public bool IsBehind { get; set; }

    /// <summary>Seconds since it began.</summary>
    public float Age { get; set; } = End;

    protected override void Draw(DrawBatch batch, Color32 tint, Material material)
    {
        if (Age >= End) return;
        var brush = new Brush(batch, Rect.ToWorld, material, tint.A / 255f);
        if (!IsFlash)
        {
            if (IsBehind) DrawGlow(brush);
            DrawStrip(batch, material, tint.A / 255f, 0.034f, Amber);
            DrawStrip(batch, material, tint.A / 255f, 0.015f, Cream);
            DrawShed(brush);
            DrawThrown(brush);
        }
        if (!IsBehind) DrawFlash(brush);
    }

    /// <summary>A place on its way from the floor (0) to above her head (1), and whether that is behind her.</summary>
    private (Vector2 Point, bool IsBehind) At(float share)
    {
        var (near, across) = MathF.SinCos((share * Turns + 0.45f) * MathF.Tau);
        var area = Rect.Rect;
        var reach = area.Height * (0.24f - 0.08f * share);
        return (new(area.Center.X + across * reach, area.Y + area.Height * (0.05f + 0.9f * share - 0.04f * near)), near < 0);
    }

    private void DrawStrip(DrawBatch batch, Material material, float opacity, float width, Color color)
    {
        var head = Age / Burst;
        var (from, to) = (MathF.Max(head - Tail, 0), MathF.Min(head, 1));
        if (from >= to) return;
        batch.Reserve(Texture.White, material, (Steps + 1) * 3, Steps * 12, out var vertices, out var indices, out var first);
        var (place, clear) = (Rect.ToWorld, default(Color32));
        for (var i = 0; i <= Steps; i++)
        {
            var share = from + (to - from) * i / Steps;
            var strength = (share - head + Tail) / Tail;
            var (point, _) = At(share);
            var (ahead, _) = At(share + 0.002f);
            var half = (ahead - point).Normalized * (Rect.Height * width * (0.25f + 0.75f * strength));
            var side = new Vector2(-half.Y, half.X);
            vertices[i * 3] = new(place.Point(point + side), clear, Vector2.Zero);
            vertices[i * 3 + 1] = new(place.Point(point), color.WithA(color.A * strength * opacity).Premultiplied, Vector2.Zero);
            vertices[i * 3 + 2] = new(place.Point(point - side), clear, Vector2.Zero);
        }

        for (var i = 0; i < Steps; i++)
        {
            var isShown = At(from + (to - from) * (i + 0.5f) / Steps).IsBehind == IsBehind;
            ReadOnlySpan<int> corners = [0, 3, 4, 0, 4, 1, 1, 4, 5, 1, 5, 2];
            for (var c = 0; c < corners.Length; c++) indices[i * 12 + c] = (ushort)(first + (isShown ? i * 3 + corners[c] : 0));
        }
    }

    /// <summary>Stars that the head of the ribbon leaves on its way.</summary>
    private void DrawShed(in Brush brush)
    {
        var sprite = Resources.Picture("effects/spark");
        for (var i = 0; i < Shed; i++)
        {
            var share = (i + Noise(i)) / Shed;
            var age = (Age - share * Burst) / (0.5f + 0.55f * Noise(i + 100));
            var (point, isBehind) = At(share);
            if (age is <= 0 or >= 1 || isBehind != IsBehind) continue;
            var drift = new Vector2(Noise(i + 200) - 0.5f, (Noise(i + 300) - 0.4f) - age * age * 0.7f) * (Rect.Height * 0.11f * (0.25f + age));
            brush.Stamp(
                sprite,
                point + drift,
                Rect.Height * (0.03f + 0.075f * Noise(i + 400) * Noise(i + 500)) * Pop(age),
                age * 40,
                Color.Lerp(Cream, Gold, Noise(i + 600)));
        }
    }

    /// <summary>Stars that fly out of the burst and sink.</summary>
    private void DrawThrown(in Brush brush)
    {
        var sprite = Resources.Picture("effects/spark");
        var area = Rect.Rect;
        for (var i = IsBehind ? 1 : 0; i < Thrown; i += 2)
        {
            var age = (Age - Burst + 0.06f) / (0.65f + 0.5f * Noise(i + 700));
            if (age is <= 0 or >= 1) continue;
            var (sin, cos) = MathF.SinCos((i + Noise(i + 800)) / Thrown * MathF.Tau);
            var way = (1 - MathF.Pow(1 - age, 3)) * (0.55f + 0.45f * Noise(i + 900));
            var point = area.Center + new Vector2(cos * 0.42f, sin * 0.5f - 0.16f * age * age) * (area.Height * way);
            brush.Stamp(sprite, point, area.Height * (0.03f + 0.065f * Noise(i + 1000)) * Pop(age), age * 90, Color.Lerp(Cream, Gold, Noise(i + 1100)));
        }
    }

    private void DrawGlow(in Brush brush)
    {
        var (area, light) = (Rect.Rect, Rise(0.1f, Burst) * (1 - Rise(Burst, 1.3f)));
        brush.Stamp(Resources.Picture("effects/glow"), area.Center, area.Height * (0.9f + 0.35f * light), 0, Gold.WithA(0.7f * light));
        brush.Stamp(
            Resources.Picture("effects/rays"), area.Center, area.Height * (0.8f + 0.5f * Rise(0.3f, 1.3f)), Age * 50, Cream.WithA(0.75f * light * light));
    }

    /// <summary>Covers all of the figure for the moment in which her outline changes.</summary>
    private void DrawFlash(in Brush brush)
    {
        var light = Rise(FlashFrom, Burst - 0.03f) * (1 - Rise(Burst + 0.03f, FlashEnd));
        var area = Rect.Rect;
        for (var i = -2; i <= 2; i++)
            brush.Stamp(
                Resources.Picture("effects/glow"),
                area.Center + new Vector2(0, i * 0.21f * area.Height),
                new Vector2(0.85f, 0.7f) * area.Height,
                0,
                Cream.WithA(light));
    }

    private float Rise(float from, float to)
    {
        var t = Numbers.Clamp01((Age - from) / (to - from));
        return t * t * (3 - 2 * t);
    }

    /// <summary>The size of a star in its life: quickly there, slowly gone.</summary>
    private static float Pop(float age) => MathF.Sin(MathF.PI * MathF.Pow(age, 0.5f));

    private static float Noise(int i) => MathF.Abs(MathF.Sin(i * 12.9898f + 4.1f) * 43758.547f) % 1;

    /// <summary>Stamps pictures into the figure's place.</summary>
    private readonly struct Brush(DrawBatch batch, Matrix place, Material material, float opacity)
    {
        public void Stamp(Sprite sprite, Vector2 centre, float size, float degrees, Color color) =>
            Stamp(sprite, centre, new Vector2(size, size), degrees, color);

        public void Stamp(Sprite sprite, Vector2 centre, Vector2 size, float degrees, Color color)
        {
            if (color.A * opacity < 0.004f) return;
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            var (right, up) = (new Vector2(cos, sin) * (size.X / 2), new Vector2(-sin, cos) * (size.Y / 2));
            var (uv, tint) = (sprite.Uv, color.WithA(color.A * opacity).Premultiplied);
            batch.Quad(sprite.Texture, material,
                new(place.Point(centre - right - up), tint, uv.Position),
                new(place.Point(centre - right + up), tint, new(uv.X, uv.Top)),
                new(place.Point(centre + right + up), tint, new(uv.Right, uv.Top)),
                new(place.Point(centre + right - up), tint, new(uv.Right, uv.Y)));
        }
    }
}
