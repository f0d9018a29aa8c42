/*
 * Lays out one prize as a background, a picture at the left and a number beside it, while
 * BonusPopup fades the whole through Group and counts through Number.
 */
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Popups;

/// <summary>What a won level pays: a big picture and a number that counts.</summary>
public sealed class Bonus : Part
{
    public Bonus(string name, [Names<Sprite>] string picture, float pictureSize, float numberSize, RectTransform place) : base(name, place)
    {
        Picture = new("Picture", picture, Pinned(Alignment.MiddleLeft, 10, 4, pictureSize, pictureSize));
        Add(new Image { Sprite = Resources.Picture("kit/row"), TakesTouches = false });
        Add(Picture);
        // The number's room begins where the picture ends: a picture of 100 keeps 114 free at the
        // left.
        Add(new SceneObject("Number", new RectTransform().Fill(left: pictureSize + 14, right: 14)) { (TextLook.Number with { Size = numberSize, Color = Palette.Berry }).NewLabel(), Number });
        Add(Group);
    }

    public Icon Picture { get; }
    public CountingNumber Number { get; } = new();
    public FadeGroup Group { get; } = new();
}
