namespace MySkel;

/// <summary>A picture that a slot's bone carries.</summary>
public sealed class RegionAttachment(string name, AtlasRegion region) : Attachment(name), IDrawnAttachment
{
    /// <summary>Numbers in the world corners of one picture.</summary>
    public const int CornerNumbers = 8;

    private readonly float[] offset = new float[CornerNumbers];

    public float x, y, rotation;
    public float scaleX = 1, scaleY = 1;
    public float width, height;

    public AtlasRegion Region { get; } = region;
    public (float R, float G, float B, float A) Color { get; set; } = (1, 1, 1, 1);

    /// <summary>Texture coordinates of the corners in the order lower left, upper left, upper right, lower right.</summary>
    public float[] UVs { get; } = region.CornerUvs;

    /// <summary>Works the corners out anew after the place or size was changed.</summary>
    public void UpdateOffset()
    {
        var (unitX, unitY) = (width / Region.FullWidth * scaleX, height / Region.FullHeight * scaleY);
        var left = -width / 2 * scaleX + Region.OffsetX * unitX;
        var bottom = -height / 2 * scaleY + Region.OffsetY * unitY;
        var (right, top) = (left + Region.Width * unitX, bottom + Region.Height * unitY);
        var (cos, sin) = (MathUtils.CosDeg(rotation), MathUtils.SinDeg(rotation));
        Set(0, left, bottom);
        Set(2, left, top);
        Set(4, right, top);
        Set(6, right, bottom);

        void Set(int at, float cornerX, float cornerY)
        {
            offset[at] = cornerX * cos - cornerY * sin + x;
            offset[at + 1] = cornerX * sin + cornerY * cos + y;
        }
    }

    /// <summary>Writes the corners, in the order of <see cref="UVs"/>, as the bone places them.</summary>
    public void ComputeWorldVertices(Bone bone, float[] worldVertices)
    {
        for (var i = 0; i < CornerNumbers; i += 2)
        {
            var (localX, localY) = (offset[i], offset[i + 1]);
            worldVertices[i] = localX * bone.a + localY * bone.b + bone.worldX;
            worldVertices[i + 1] = localX * bone.c + localY * bone.d + bone.worldY;
        }
    }
}
