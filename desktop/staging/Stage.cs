namespace Velvet.Desktop.Staging;

/// <summary>What the program's own scenes are set up with.</summary>
internal static class Stage
{
    public static readonly Color Cream = Color.Hex("F6E3D4");
    public static readonly Color Violet = Color.Hex("6A4BB0");

    /// <summary>A picture behind everything.</summary>
    public static SceneObject AddBackdrop(string picture, float x = 0) => new("Backdrop", new Transform { LocalPosition = new(x, 0, 10) })
    {
        new SpriteRenderer { Sprite = Resources.Picture(picture), SortingOrder = -10 },
    };

    /// <summary>A surface of the interface kit among the things of the world, measured in its units.</summary>
    public static SceneObject NewPanel(string picture, Vector2 size, int order = -1, float pixelsPerUnit = 2) =>
        new("Panel", new RectTransform { Size = size * 100, LocalScale = new(0.01f, 0.01f, 1) })
        {
            new Canvas { Place = CanvasPlace.InWorld, SortingOrder = order },
            new Image { Sprite = Resources.Picture(picture), PixelsPerUnit = pixelsPerUnit },
        };

    /// <summary>A picture of a certain height in the world.</summary>
    public static SceneObject NewPicture(string picture, float height, int order = 2)
    {
        var sprite = Resources.Picture(picture);
        var scale = height / sprite.Size.Y;
        return new(picture, new Transform { LocalScale = new(scale, scale, 1) }) { new SpriteRenderer { Sprite = sprite, SortingOrder = order } };
    }

    /// <summary>Words below something in the world.</summary>
    public static SceneObject NewName(string text, float size, float y, int order = 0) => new("Name", new Transform { LocalPosition = new(0, y) })
    {
        new WorldLabel { Text = text, Size = size, Color = Palette.Mauve, SortingOrder = order },
    };
}
