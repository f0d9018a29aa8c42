using System.Collections.Generic;
using System.Linq;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>The pictures of the board and how large they are shown.</summary>
public static class BoardPictures
{
    /// <summary>Pixels that are stored for a cell.</summary>
    private const float CellPixels = 128;

    /// <summary>Brings a stored picture to the size of its cells.</summary>
    public const float Scale = MatchDefine.BoardWidth * 100 / CellPixels;

    public static readonly string[] Colours = ["red", "yellow", "green", "blue", "purple", "orange"];

    /// <summary>What numbers are written in over a piece.</summary>
    public static Color ColorOf(ColorType color) => Color.Hex(color is ColorType.None or ColorType.Rnd ? "FFFFFF" : Tints[(int)color - 1]);

    private static readonly string[] Tints = ["FF6F84", "FFD34D", "7BE36B", "6FC4FF", "C79BFF", "FFB066"];

    /// <summary>One picture a colour.</summary>
    public static string[] Coloured(string family) => [.. Colours.Select(colour => $"board/{family}-{colour}")];

    /// <summary>One picture for each number of hits that are left.</summary>
    public static string[] Worn(string family, int most) => [.. Enumerable.Range(1, most).Select(left => $"board/{family}-{left}")];

    /// <summary>The object of a look, below the piece or panel that it belongs to.</summary>
    public static SceneObject NewLook(IEnumerable<string> pictures, bool breathes = false)
    {
        var sprites = pictures.Select(Resources.Picture).ToList();
        var picture = new SpriteRenderer { Sprite = sprites.FirstOrDefault() };
        return new("Look")
        {
            new PictureLook { Picture = picture, Pictures = sprites, Breathes = breathes },
            new SceneObject("Picture", new Transform { LocalScale = new(Scale, Scale, 1) }) { picture },
        };
    }
}
