namespace MySkel;

/// <summary>A part of an atlas page. Its empty edges may have been cut, and it may lie there turned counter-clockwise.</summary>
public sealed class AtlasRegion(string name, AtlasPage page)
{
    public string Name => name;
    public AtlasPage Page => page;
    public bool IsTurned { get; set; }

    /// <summary>The place on the page in pixels from the upper left.</summary>
    public int X { get; set; }
    public int Y { get; set; }

    /// <summary>The size of what is left of the picture, and of the whole one.</summary>
    public int Width { get; set; }
    public int Height { get; set; }
    public int FullWidth { get; set; }
    public int FullHeight { get; set; }

    /// <summary>What was cut at the left and at the bottom.</summary>
    public int OffsetX { get; set; }
    public int OffsetY { get; set; }

    /// <summary>Texture coordinates of the corners in the order lower left, upper left, upper right, lower right.</summary>
    internal float[] CornerUvs
    {
        get
        {
            var uvs = new float[8];
            Set(uvs, 0, 0, Height);
            Set(uvs, 2, 0, 0);
            Set(uvs, 4, Width, 0);
            Set(uvs, 6, Width, Height);
            return uvs;
        }
    }

    /// <summary>Turns places in the whole picture, from 0 to 1 with v down, into texture coordinates.</summary>
    internal float[] Place(ReadOnlySpan<float> places)
    {
        var uvs = new float[places.Length];
        var cutAtTop = FullHeight - Height - OffsetY;
        for (var i = 0; i < uvs.Length; i += 2) Set(uvs, i, places[i] * FullWidth - OffsetX, places[i + 1] * FullHeight - cutAtTop);
        return uvs;
    }

    /// <summary>From pixels of what is left of the picture, counted from its upper left; texture coordinates count from the lower left.</summary>
    private void Set(float[] uvs, int at, float x, float y)
    {
        if (IsTurned) (x, y) = (y, Width - x);
        uvs[at] = (X + x) / page.width;
        uvs[at + 1] = 1 - (Y + y) / page.height;
    }
}
