namespace Velvet.HomeMap;

/// <summary>A picture in the world that never quite rests: leaves stir in it, cloth sways, lamps glow. Places in it are pixels from its upper left.</summary>
public sealed class LivingSprite : Renderer
{
    /// <summary>How soft the edge is behind which the picture comes in, as a share of its height.</summary>
    private const float Edge = 0.35f;

    private static readonly Color Unlit = Color.Hex("B9A6CC");

    private readonly Sprite light = Resources.Picture("effects/glow");

    public Sprite? Sprite { get; set; }

    /// <summary>Multiplied with the picture.</summary>
    [RestoredByPools]
    public Color Color { get; set; } = Color.White;

    /// <summary>How much of the picture has come in, from its upper edge down: 1 for all of it.</summary>
    [RestoredByPools]
    public float Shown { get; set; } = 1;

    /// <summary>A lamp that is off is darker, and nothing shines in it.</summary>
    [RestoredByPools]
    public bool IsLit { get; set; } = true;

    /// <summary>It is bent in cells of about so many pixels.</summary>
    public float Cell { get; set; } = 48;

    public Sway[] Sways { get; set; } = [];
    public Shine[] Shines { get; set; } = [];

    public override Bounds Bounds =>
        Sprite is null ? new(Transform.Position, Vector3.Zero) : Bounds.Between(Sprite.Low, Sprite.High).PlacedBy(Transform.ToWorld);

    protected override void Draw(DrawBatch batch)
    {
        if (Sprite is not { } sprite || Color.A <= 0 || Shown <= 0) return;
        var bends = Sways.Length > 0 || Shown < 1;
        var size = sprite.Area.Size;
        var (columns, rows) = bends ? ((int)MathF.Ceiling(size.X / Cell), (int)MathF.Ceiling(size.Y / Cell)) : (1, 1);
        DrawGrid(batch, sprite, Transform.ToWorld, columns, rows);
        if (!IsLit) return;
        foreach (var shine in Shines) DrawShine(batch, sprite, shine);
    }

    private void DrawGrid(DrawBatch batch, Sprite sprite, in Matrix place, int columns, int rows)
    {
        var (size, low, uv, tint) = (sprite.Area.Size, sprite.Low, sprite.Uv, (IsLit ? Color : Color * Unlit).Premultiplied);
        batch.Reserve(
            sprite.Texture, WithOwnValues(SharedMaterial), (columns + 1) * (rows + 1), columns * rows * 6, out var vertices, out var indices, out var first);
        for (int row = 0, i = 0; row <= rows; row++)
        {
            var color = Shown < 1 ? tint.Faded(Math.Clamp((Shown * (1 + Edge) - (float)row / rows) / Edge, 0, 1)) : tint;
            for (var column = 0; column <= columns; column++, i++)
            {
                var share = new Vector2((float)column / columns, (float)row / rows);
                var pixel = Bend(share * size);
                vertices[i] =
                    new(
                        place.Point(low + new Vector2(pixel.X, size.Y - pixel.Y) / sprite.PixelsPerUnit),
                        color,
                        new(uv.X + uv.Width * share.X, uv.Top - uv.Height * share.Y));
            }
        }
        for (int row = 0, i = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++, i += 6)
            {
                var corner = first + row * (columns + 1) + column;
                indices[i] = indices[i + 3] = (ushort)corner;
                indices[i + 1] = (ushort)(corner + 1);
                indices[i + 2] = indices[i + 4] = (ushort)(corner + columns + 2);
                indices[i + 5] = (ushort)(corner + columns + 1);
            }
        }
    }

    /// <summary>Where a pixel is now. The edges stay where they are, so that no gap opens beside them.</summary>
    private Vector2 Bend(Vector2 pixel)
    {
        var place = pixel;
        foreach (var sway in Sways) place += sway.At(pixel, Clock.Now);
        var size = Sprite!.Area.Size;
        return new(pixel.X > 0 && pixel.X < size.X ? place.X : pixel.X, pixel.Y > 0 && pixel.Y < size.Y ? place.Y : pixel.Y);
    }

    private void DrawShine(DrawBatch batch, Sprite sprite, Shine shine)
    {
        var (place, uv) = (Transform.ToWorld, light.Uv);
        var middle = sprite.Low + new Vector2(shine.X, sprite.Area.Height - shine.Y) / sprite.PixelsPerUnit;
        var reach = shine.Size / 2 / sprite.PixelsPerUnit;
        var color = (Color32)(shine.Color * (shine.At(Clock.Now) * Color.A * Shown)) with { A = 0 };
        batch.Quad(light.Texture, Material.Sprite,
            new(place.Point(middle + new Vector2(-reach, -reach)), color, uv.Position),
            new(place.Point(middle + new Vector2(-reach, reach)), color, new(uv.X, uv.Top)),
            new(place.Point(middle + new Vector2(reach, reach)), color, new(uv.Right, uv.Top)),
            new(place.Point(middle + new Vector2(reach, -reach)), color, new(uv.Right, uv.Y)));
    }
}
