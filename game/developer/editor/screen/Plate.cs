namespace Velvet.Developer;

/// <summary>A plain surface with round corners, in any colour.</summary>
internal sealed class Plate : Part
{
    /// <param name="corner">The greater, the sharper its corners.</param>
    public Plate(string name, Color color, RectTransform place, float corner = 1) : base(name, place) =>
        Add(Image = new() { Sprite = Resources.Picture("workshop/plate"), Color = color, PixelsPerUnit = corner });

    public Image Image { get; }
}
