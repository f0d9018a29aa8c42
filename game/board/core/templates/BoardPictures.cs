namespace Velvet.BoardCore;

/// <summary>The pictures of the board and how large they are shown.</summary>
public static class BoardPictures
{
    /// <summary>Pixels that are stored for a cell.</summary>
    public const float CellPixels = 128;

    /// <summary>Brings a stored picture to the size of its cells.</summary>
    public const float Scale = MatchDefine.BoardWidth * 100 / CellPixels;

    public static readonly string[] Colours = ["red", "yellow", "green", "blue", "purple", "orange"];

    /// <summary>The bodies of the jellies.</summary>
    private static readonly Color[] Bodies = [.. new[] { "FB3350", "FFC21A", "4CC93F", "2A9FFB", "A05CF2", "FF8A1F" }.Select(Color.Hex)];

    /// <summary>White for what has no colour.</summary>
    public static Color ColorOf(ColorType color) => color is ColorType.None or ColorType.Rnd ? Color.White : Bodies[(int)color - 1];

    /// <summary>One picture a colour.</summary>
    public static string[] Coloured(string family) => [.. Colours.Select(colour => $"board/{family}-{colour}")];

    /// <summary>One picture for each number of hits that are left.</summary>
    public static string[] Worn(string family, int most) => [.. Enumerable.Range(1, most).Select(left => $"board/{family}-{left}")];

    /// <summary>
    /// The object of a look, below the piece or panel that it belongs to. Pieces leave a rim of floor around them, breathe and have living parts.
    /// </summary>
    public static SceneObject NewLook(IEnumerable<string> pictures, float size = 1, bool breathes = false, IEnumerable<SceneObject>? parts = null)
    {
        var sprites = pictures.Select(Resources.Picture).ToList();
        var picture = new SpriteRenderer { Sprite = sprites.FirstOrDefault() };
        var body = new SceneObject("Body", new Transform { LocalScale = new(Scale * size, Scale * size, 1) }) { picture };
        foreach (var part in parts ?? []) body.Add(part);
        return new("Look") { new PictureLook { Body = body, Picture = picture, Pictures = sprites, Size = size, Breathes = breathes }, body };
    }
}
