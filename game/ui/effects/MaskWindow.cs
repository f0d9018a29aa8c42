namespace Velvet.Ui;

/// <summary>A rectangle of the world in which sprites are seen that stay inside masks.</summary>
public static class MaskWindow
{
    public static SceneObject Build(float width, float height)
    {
        var pixel = Resources.Picture("kit/pixel");
        return new("Window", new Transform { LocalScale = new(width / pixel.Size.X, height / pixel.Size.Y, 1) }) { new SpriteMask { Sprite = pixel } };
    }
}
