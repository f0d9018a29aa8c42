namespace Velvet.Ui;

/// <summary>Pale discs of light that rise slowly, and sparks that flash between them. So the dark behind a popup still breathes.</summary>
public sealed class DriftingLights : Graphic
{
    private const int Discs = 24, Sparks = 7;

    /// <summary>Pixels, and about how many seconds a disc takes to rise.</summary>
    private const float Least = 30, Most = 110, RiseTime = 46;
    private const float SparkSize = 54, SparkTime = 3.4f;

    /// <summary>How far up discs rise, as a share of the screen, and how far they swing to the sides.</summary>
    private const float Height = 0.48f, Sway = 18;
    private const float Opacity = 0.3f, SparkOpacity = 0.85f;

    private static readonly Color Rose = Color.Hex("E9A6FF");

    private readonly Sprite disc = Resources.Picture("effects/circle"), spark = Resources.Picture("effects/spark");

    protected override void Draw(DrawBatch batch, Color32 tint, Material material)
    {
        if (tint.A == 0) return;
        var (area, strength) = (Rect.Rect, tint.A / 255f);
        for (var i = 0; i < Discs; i++)
        {
            var way = Share(Clock.UnscaledNow / RiseTime * (0.7f + Chance(i, 3)) + Chance(i, 0));
            var size = Numbers.Lerp(Least, Most, Chance(i, 1) * Chance(i, 1));
            var place = new Vector2(area.X + Edge(Chance(i, 2)) * area.Width + Sway * MathF.Sin(way * 9 + i), area.Y + way * Height * area.Height);
            Stamp(batch, material, disc, place, size, Rose.WithA(strength * Opacity * MathF.Sin(way * MathF.PI)));
        }
        for (var i = 0; i < Sparks; i++)
        {
            var age = Clock.UnscaledNow / SparkTime + Chance(i, 4);
            var (turn, way) = (i + Sparks * (int)age, Share(age));
            var place = new Vector2(area.X + Edge(Chance(turn, 5)) * area.Width, area.Y + Chance(turn, 6) * area.Height);
            var size = SparkSize * MathF.Sin(way * MathF.PI) * (0.5f + Chance(turn, 7) / 2);
            Stamp(batch, material, spark, place, size, Color.White.WithA(strength * SparkOpacity));
        }
    }

    /// <summary>A number from 0 to 1 that looks like chance, and is always the same for one light and one trait of it.</summary>
    private static float Chance(int number, int trait) => Share(MathF.Abs(MathF.Sin(number * 12.9898f + trait * 78.233f)) * 437.5453f);

    private static float Share(float value) => value - MathF.Floor(value);

    /// <summary>Moves a share of the width away from the middle.</summary>
    private static float Edge(float share) => share < 0.5f ? 2 * share * share : 1 - 2 * (1 - share) * (1 - share);

    private void Stamp(DrawBatch batch, Material material, Sprite picture, Vector2 centre, float size, Color color) =>
        new QuadWriter(batch, Rect.ToWorld, color.Premultiplied, material)
            .Quad(picture.Texture, new(centre.X - size / 2, centre.Y - size / 2, size, size), picture.Uv);
}
