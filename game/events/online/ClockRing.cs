namespace Velvet.Activities;

/// <summary>A golden ring with round ends and soft edges, from the top of a clock on, as wide as its rectangle.</summary>
public sealed class ClockRing : Graphic
{
    private const int Steps = 120, EndSteps = 8;
    private const float Thickness = 36;

    /// <summary>From the outer edge to the inner one, as light from above falls on a tube.</summary>
    private static readonly (float Side, Color Color)[] Across =
    [
        (1, Color.Hex("FFE68C00")), (0.9f, Color.Hex("FFE68C")), (0.45f, Color.Hex("FFD254")),
        (-0.2f, Color.Hex("FFB42C")), (-0.9f, Color.Hex("FF9420")), (-1, Color.Hex("FF942000")),
    ];

    /// <summary>How much of the whole round it covers.</summary>
    public float Share { get; set; }

    protected override void Draw(DrawBatch batch, Color32 tint, Material material)
    {
        const int Lines = Steps + 2 * EndSteps + 1;
        var wide = Across.Length;
        batch.Reserve(Texture.White, material, Lines * wide, (Lines - 1) * (wide - 1) * 6, out var vertices, out var indices, out var first);
        var (place, radius) = (Rect.ToWorld, Rect.Width / 2 - Thickness / 2);
        for (var line = 0; line < Lines; line++)
        {
            var (angle, width) = LineAt(line - EndSteps, radius);
            var (sin, cos) = MathF.SinCos(angle);
            for (var i = 0; i < wide; i++)
            {
                var (side, color) = Across[i];
                var away = radius + side * width * Thickness / 2;
                vertices[line * wide + i] = new(place.Point(new Vector2(sin, cos) * away), color.WithA(color.A * tint.A / 255).Premultiplied, Vector2.Zero);
            }
        }

        for (var i = 0; i < (Lines - 1) * (wide - 1); i++)
        {
            var corner = first + i / (wide - 1) * wide + i % (wide - 1);
            ReadOnlySpan<int> corners = [corner, corner + wide, corner + 1, corner + 1, corner + wide, corner + wide + 1];
            for (var c = 0; c < corners.Length; c++) indices[i * 6 + c] = (ushort)corners[c];
        }
    }

    /// <summary>Lines before the first and behind the last step make the round ends.</summary>
    private (float Angle, float Width) LineAt(int step, float radius)
    {
        var end = step < 0 ? step : Math.Max(step - Steps, 0);
        var (beyond, width) = MathF.SinCos(MathF.PI / 2 * end / EndSteps);
        return (MathF.Tau * Share * Math.Clamp(step, 0, Steps) / Steps + beyond * Thickness / 2 / radius, width);
    }
}
