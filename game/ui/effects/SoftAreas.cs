namespace Velvet.Ui;

/// <summary>Areas with round corners and soft edges, which run into one another: the holes of a veil, and the light around them.</summary>
public sealed class SoftAreas : Graphic
{
    private const int CornerSteps = 6;
    private const int Around = 4 * (CornerSteps + 1);

    /// <summary>Counted like the places of its own rectangle.</summary>
    public IReadOnlyList<Rect> Areas { get; set; } = [];

    /// <summary>How round the corners are.</summary>
    public float Radius { get; set; }

    /// <summary>How far beyond the areas it reaches, and in how many units it fades out there.</summary>
    public float Reach { get; set; }
    public float Softness { get; set; } = 2;

    /// <summary>How much of them is seen, from 0 to 1. A hole in a mask has no colour that could fade, and goes by this too.</summary>
    public float Strength { get; set; } = 1;

    protected override void Draw(DrawBatch batch, Color32 tint, Material material)
    {
        var place = Rect.ToWorld;
        foreach (var area in Areas) Draw(batch, tint.Faded(Strength), material, place, area);
    }

    /// <summary>A fan from the middle to the edge, and a ring around it that fades.</summary>
    private void Draw(DrawBatch batch, Color32 tint, Material material, Matrix place, Rect area)
    {
        batch.Reserve(Texture.White, material, 2 * Around + 1, 9 * Around, out var vertices, out var indices, out var first);
        var (uv, centre, radius) = (Vector2.Half, area.Center, MathF.Min(Radius, MathF.Min(area.Width, area.Height) / 2));
        vertices[2 * Around] = new(place.Point(centre), tint, uv);
        for (var i = 0; i < Around; i++)
        {
            var angle = (i / (CornerSteps + 1) + i % (CornerSteps + 1) / (float)CornerSteps) * MathF.PI / 2;
            var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            var corner = centre + new Vector2(
                (area.Width / 2 - radius) * (i / (CornerSteps + 1) is 0 or 3 ? 1 : -1), (area.Height / 2 - radius) * (i / (CornerSteps + 1) < 2 ? 1 : -1));
            vertices[2 * i] = new(place.Point(corner + way * (radius + Reach - Softness / 2)), tint, uv);
            vertices[2 * i + 1] = new(place.Point(corner + way * (radius + Reach + Softness / 2)), default, uv);
            var (inner, next) = (first + 2 * i, first + 2 * ((i + 1) % Around));
            ReadOnlySpan<int> corners = [first + 2 * Around, inner, next, inner, inner + 1, next, next, inner + 1, next + 1];
            for (var j = 0; j < corners.Length; j++) indices[9 * i + j] = (ushort)corners[j];
        }
    }
}
