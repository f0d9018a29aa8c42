namespace Dressup;

/// <summary>A picture that never quite rests: cloth sways in it, leaves stir, lamps glow.</summary>
public sealed class LivingPicture : Graphic
{
    /// <summary>The picture is bent in cells of about so many pixels.</summary>
    private const float Cell = 45;

    /// <summary>The floor goes on below the picture, for when the room is raised above a panel.</summary>
    private const float Floor = 320;

    /// <summary>How a place answers a touch: how far it gives way, how wide, and how soon it is calm again.</summary>
    private const float Dent = 16, DentSize = 260, Calm = 4.5f, Wobble = 21;

    private readonly Sprite light = Resources.Picture("effects/glow");
    private Sprite? floating;
    private Sway touched;
    private float touchedAt = float.NegativeInfinity;

    public required Sprite Picture { get; set; }
    public Sway[] Sways { get; set; } = [];
    public Shine[] Shines { get; set; } = [];

    /// <summary>What floats in the air.</summary>
    public Drift? Air
    {
        get;
        set
        {
            field = value;
            floating = value is null ? null : Resources.Picture(value.Picture);
        }
    }

    /// <summary>Lets a place of the picture wobble.</summary>
    public void Touch(Vector2 place) => (touched, touchedAt) = (new(place.X, place.Y, DentSize, DentSize, 0, Dent, 1), Clock.Now);

    protected override void Draw(DrawBatch batch, Color32 tint, Material material)
    {
        var (size, area) = (Picture.FullSize, Rect.Rect);
        var (columns, rows) = ((int)(size.X / Cell), (int)(size.Y / Cell));
        var (uv, scale) = (Picture.Uv, new Vector2(area.Width / size.X, area.Height / size.Y));
        batch.Reserve(Picture.Texture, material, (columns + 1) * (rows + 1), columns * rows * 6, out var vertices, out var indices, out var first);
        for (int row = 0, i = 0; row <= rows; row++)
        {
            for (var column = 0; column <= columns; column++, i++)
            {
                var share = new Vector2((float)column / columns, (float)row / rows);
                var place = Bend(new(share.X * size.X, (1 - share.Y) * size.Y));
                if (row == 0) place += new Vector2(0, Floor);
                vertices[i] = new(Rect.ToWorld.Point(area.Position + new Vector2(place.X, size.Y - place.Y) * scale), tint, uv.Position + uv.Size * share);
            }
        }
        for (int row = 0, i = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++, i += 6)
            {
                var corner = first + row * (columns + 1) + column;
                indices[i] = indices[i + 3] = (ushort)corner;
                indices[i + 1] = (ushort)(corner + columns + 1);
                indices[i + 2] = indices[i + 4] = (ushort)(corner + columns + 2);
                indices[i + 5] = (ushort)(corner + 1);
            }
        }
        var over = new Overlay(batch, material, Rect, size, tint);
        foreach (var shine in Shines) over.Draw(light, new(shine.X, shine.Y), new(shine.Size / 2, 0), 1, shine.Color * shine.At(Clock.Now), glows: true);
        for (var i = 0; i < Air?.Count; i++) Air.Draw(over, floating!, i, size, Clock.Now);
    }

    /// <summary>Where a pixel of the picture is now. The edges of the picture stay where they are.</summary>
    private Vector2 Bend(Vector2 pixel)
    {
        var place = pixel;
        foreach (var sway in Sways) place += sway.At(pixel, Clock.Now);
        var age = Clock.Now - touchedAt;
        if (age < 1) place += touched.Reach(pixel) * MathF.Exp(-Calm * age) * MathF.Cos(Wobble * age);
        return new(pixel.X > 0 && pixel.X < Picture.FullSize.X ? place.X : pixel.X, pixel.Y > 0 ? place.Y : pixel.Y);
    }
}

/// <summary>Draws small things over a picture, in its own pixels.</summary>
internal readonly struct Overlay(DrawBatch batch, Material material, RectTransform rect, Vector2 size, Color32 tint)
{
    /// <param name="along">Half its length and where it points; <paramref name="width"/> is a share of that.</param>
    /// <param name="glows">Adds its light to what lies behind.</param>
    public void Draw(Sprite sprite, Vector2 middle, Vector2 along, float width, Color color, bool glows)
    {
        var shown = (Color32)(color * (tint.A / 255f));
        if (glows) shown = shown with { A = 0 };
        var (across, uv) = (new Vector2(-along.Y, along.X) * width, sprite.Uv);
        batch.Quad(sprite.Texture, material,
            new(Place(middle - along + across), shown, uv.Position),
            new(Place(middle - along - across), shown, new(uv.X, uv.Top)),
            new(Place(middle + along - across), shown, new(uv.Right, uv.Top)),
            new(Place(middle + along + across), shown, new(uv.Right, uv.Y)));
    }

    private Vector3 Place(Vector2 pixel) => rect.ToWorld.Point(rect.Rect.Position + new Vector2(pixel.X / size.X, 1 - pixel.Y / size.Y) * rect.Rect.Size);
}

/// <summary>Many small things that float through a picture, or fall through it, without an end.</summary>
/// <param name="Size">Length and width of the largest; others are down to half as large.</param>
/// <param name="Speed">Pixels a second to the right and down. What is longer than wide points there.</param>
public sealed record Drift([Names<Sprite>] string Picture, Color Color, int Count, Vector2 Size, Vector2 Speed)
{
    /// <summary>Pixels to both sides.</summary>
    public float Sway { get; init; }
    public bool Glitters { get; init; }

    internal void Draw(in Overlay over, Sprite sprite, int number, Vector2 space, float time)
    {
        // Spread without gaps and without a pattern that could be seen.
        var kind = Share(number * 0.57f);
        var way = Speed * (time * (0.8f + 0.4f * kind));
        var around = space + 2 * Size;
        var sway = Sway * MathF.Sin(0.7f * time + number);
        var middle = new Vector2(Share(number * 0.618f + way.X / around.X) * around.X + sway, Share(number * 0.755f + way.Y / around.Y) * around.Y) - Size;
        var angle = Size.X == Size.Y ? 0 : MathF.Atan2(Speed.Y, Speed.X);
        var along = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (Size.X / 2 * (0.5f + 0.5f * kind));
        over.Draw(sprite, middle, along, Size.Y / Size.X, Glitters ? Color * (0.5f + 0.5f * MathF.Sin(1.3f * time + 2.4f * number)) : Color, Glitters);
    }

    private static float Share(float number) => number - MathF.Floor(number);
}
