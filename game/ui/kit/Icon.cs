namespace Velvet.Ui;

/// <summary>A picture that keeps its shape and lets touches through.</summary>
public sealed class Icon : Part
{
    public Icon(string name, [Names<Sprite>] string picture, RectTransform place) : base(name, place) =>
        Add(Image = new() { Sprite = Resources.Picture(picture), KeepsAspect = true, TakesTouches = false });

    public Image Image { get; }
}
