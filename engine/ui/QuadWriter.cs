/*
 * Turns local rectangles into world-space vertices with one matrix, tint and material, and writes
 * them to a batch. Plain and Stretched work out an area and its texture part and end in Quad;
 * Sliced reserves its own grid, so that nine parts share 16 vertices. Sprite measures are in
 * pixels: Trim is where the stored picture begins within FullSize, and Area is its place in the
 * texture.
 */
namespace VelvetEngine;

/// <summary>Writes pictures into local rectangles of one object.</summary>
public readonly struct QuadWriter(DrawBatch batch, Matrix place, Color32 tint, Material material)
{
    public void Plain(Rect area) => Quad(Texture.White, area, new(0, 0, 1, 1));

    /// <summary>The sprite over an area, empty edges included, cut down to a share of its width. Whole, it also shows what reaches beyond its body.</summary>
    public void Stretched(Sprite sprite, Rect area, float fill, bool fromRight)
    {
        var scale = new Vector2(area.Width / sprite.FullSize.X, area.Height / sprite.FullSize.Y);
        // Both count in pixels of the full size. With a full width of 100, a trim of 10 and 80
        // stored, they are 10 and 90; a fill of 0.5 moves right to 50, or left to 50 from the
        // right.
        var (left, right) = (sprite.Trim.X, sprite.Trim.X + sprite.Area.Width);
        if (fill < 1 && fromRight) left = MathF.Max(left, sprite.FullSize.X * (1 - fill));
        else if (fill < 1) right = MathF.Min(right, sprite.FullSize.X * fill);
        // The fill can end within the empty edge, where nothing is stored.
        if (right <= left) return;
        var shown = new Rect(area.X + left * scale.X, area.Y + sprite.Trim.Y * scale.Y, (right - left) * scale.X, sprite.Area.Height * scale.Y);
        Quad(sprite.Texture, shown, Uv(sprite, left - sprite.Trim.X, 0, right - left, sprite.Area.Height));
    }

    /// <summary>
    /// Nine parts over an area, with what reaches beyond the body around it. The corners keep their size;
    /// in an area that is smaller than they are, they shrink and keep their shape.
    /// </summary>
    public void Sliced(Sprite sprite, Rect area, float unitsPerPixel)
    {
        var (border, trim, stored) = (sprite.Border, sprite.Trim, sprite.Area.Size);
        // How far the stored picture passes the right and upper end of the body; negative where
        // empty edges were trimmed.
        var beyond = trim + stored - sprite.FullSize;
        // One factor for both directions keeps the corners' shape: borders of 40 in a width of 30
        // give 0.75, and the middle column shrinks to nothing.
        var scale =
            unitsPerPixel * MathF.Min(
                Squeeze((border.X + border.Z) * unitsPerPixel, area.Width), Squeeze((border.Y + border.W) * unitsPerPixel, area.Height));
        ReadOnlySpan<float> x = [area.X + trim.X * scale, area.X + border.X * scale, area.Right - border.Z * scale, area.Right + beyond.X * scale];
        ReadOnlySpan<float> y = [area.Y + trim.Y * scale, area.Y + border.Y * scale, area.Top - border.W * scale, area.Top + beyond.Y * scale];
        // The same four lines as in x, in pixels from the stored picture's left side.
        ReadOnlySpan<float> u = [0, border.X - trim.X, stored.X - border.Z - beyond.X, stored.X];
        ReadOnlySpan<float> v = [0, border.Y - trim.Y, stored.Y - border.W - beyond.Y, stored.Y];

        batch.Reserve(sprite.Texture, material, 16, 54, out var vertices, out var indices, out var first);
        var texel = new Vector2(1f / sprite.Texture.Width, 1f / sprite.Texture.Height);
        for (var row = 0; row < 4; row++)
            for (var column = 0; column < 4; column++)
                vertices[row * 4 + column] = new(place.Point(new(x[column], y[row])), tint, (sprite.Area.Position + new Vector2(u[column], v[row])) * texel);

        for (var part = 0; part < 9; part++)
        {
            // The part's lower left vertex, in rows of four: part 5 starts at 4 + 2 = 6 and uses
            // 6, 10, 11 and 6, 11, 7.
            var corner = first + part / 3 * 4 + part % 3;
            ReadOnlySpan<int> corners = [corner, corner + 4, corner + 5, corner, corner + 5, corner + 1];
            for (var i = 0; i < 6; i++) indices[part * 6 + i] = (ushort)corners[i];
        }
    }

    public void Quad(Texture texture, Rect area, Rect uv) => batch.Quad(texture, material,
        new(place.Point(area.Position), tint, uv.Position),
        new(place.Point(new(area.X, area.Top)), tint, new(uv.X, uv.Top)),
        new(place.Point(new(area.Right, area.Top)), tint, new(uv.Right, uv.Top)),
        new(place.Point(new(area.Right, area.Y)), tint, new(uv.Right, uv.Y)));

    private static Rect Uv(Sprite sprite, float x, float y, float width, float height) => new(
        (sprite.Area.X + x) / sprite.Texture.Width, (sprite.Area.Y + y) / sprite.Texture.Height,
        width / sprite.Texture.Width, height / sprite.Texture.Height);

    /// <summary>
    /// Borders of 0 give 1 and are never divided by, as long as the length is not negative.
    /// </summary>
    private static float Squeeze(float borders, float length) => borders > length ? length / borders : 1;
}
