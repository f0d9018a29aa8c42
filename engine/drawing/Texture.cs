using System;

namespace VelvetEngine;

/// <summary>
/// Pixels that can be drawn. Its size is known without a graphics device; the pixels reach the device when it is drawn first.
/// Coordinates count from the lower left corner; row 0 of pixel data is the bottom row.
/// </summary>
public class Texture(string name, int width, int height)
{
    public string Name { get; set; } = name;
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Half a pixel short of its neighbours when false.</summary>
    public bool Repeats { get; set; }

    /// <summary>A texture from pixels that are not premultiplied.</summary>
    public static Texture FromPixels(string name, int width, int height, ReadOnlySpan<Color32> pixels) => throw new NotImplementedException();

    /// <summary>One white pixel.</summary>
    public static Texture White { get; } = new("white", 1, 1);
}

/// <summary>A texture that a camera draws into, with depth and an 8-bit stencil.</summary>
public sealed class RenderTexture(string name, int width, int height) : Texture(name, width, height)
{
    /// <summary>Gives the memory of the graphics device back.</summary>
    public void Release() => throw new NotImplementedException();
}
