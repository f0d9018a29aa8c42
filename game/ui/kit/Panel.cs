namespace Velvet.Ui;

/// <summary>A surface of any size that things stand on: "kit/card", the paler "kit/row" on a card, "kit/board", a coloured "kit/tile-sky".</summary>
public sealed class Panel : Part
{
    public Panel(string name, [Names<Sprite>] string picture, RectTransform place) : base(name, place) =>
        Add(Image = new() { Sprite = Resources.Picture(picture) });

    public Image Image { get; }
}
