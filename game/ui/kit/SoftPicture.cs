namespace Velvet.Ui;

/// <summary>A part of a picture, out of focus. The picture is one that lies in no atlas.</summary>
public sealed class SoftPicture : Part
{
    private const int Coarseness = 4;

    private readonly Image image = new() { TakesTouches = false };
    private readonly RectTransform view = new();

    public SoftPicture(string name, RectTransform place) : base(name, place) => Add(new SceneObject("Picture", view) { image });

    /// <param name="picture">The picture.</param>
    /// <param name="height">What is seen in the middle of the place, from 0 at the lower edge of the picture to 1.</param>
    /// <param name="zoom">How much wider the picture is than the place.</param>
    public void Show(Sprite picture, float height, float zoom)
    {
        var (width, tall) = ((int)picture.FullSize.X / Coarseness, (int)picture.FullSize.Y / Coarseness);
        var soft = new RenderTexture("soft", width, tall);
        soft.PaintBlurred(picture.Texture);
        image.Sprite = new("soft", soft, new(0, 0, width, tall));
        view.Size = new Vector2(Rect.Width, Rect.Width * tall / width) * zoom;
        view.AnchoredPosition = new(0, (0.5f - height) * view.Height);
    }
}
