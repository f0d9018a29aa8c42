/*
 * Lays a picture and a number side by side on a tray, with a hidden tick where the number stands.
 * The popup that owns it drives it from outside: it fades Group in, lets Number count, and calls
 * ShowPaid when the last piece has flown off. Narrow repeats the constructor's layout with other
 * sizes, so the two have to change together.
 */
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>What a won level pays: a big picture and a number that counts.</summary>
public sealed class Bonus : Part
{
    private const float TickSize = 110, TickTime = 0.3f;
    private const float Margin = 10;

    private readonly SceneObject number;
    private readonly Label label;
    private readonly Tick tick;

    public Bonus(string name, [Names<Sprite>] string picture, float pictureSize, float numberSize, RectTransform place) : base(name, place)
    {
        Picture = new("Picture", picture, Pinned(Alignment.MiddleLeft, Margin, 4, pictureSize, pictureSize).ByMiddle());
        label = (TextLook.Number with { Size = numberSize, Color = Palette.Berry }).NewLabel();
        // The counter sits on the same object as its label. A picture of 150 spans 10 to 160, and
        // the number begins at 164.
        number = new("Number", new RectTransform().Fill(left: pictureSize + 14, right: 14)) { label, Number };
        tick = new("Paid", At(pictureSize / 2, 0, TickSize, TickSize));
        tick.Item.Active = false;
        Add(new Image { Sprite = Resources.Picture("kit/tray-pale"), TakesTouches = false });
        Add(new SceneObject("Prize", new RectTransform().Fill()) { Group, Picture, number, tick });
    }

    public Icon Picture { get; }
    public CountingNumber Number { get; } = new();

    /// <summary>Picture and number, without the tray that they lie in.</summary>
    public FadeGroup Group { get; } = new();

    /// <summary>Makes room for others beside it.</summary>
    public void Narrow(float x, float width, float pictureSize, float numberSize)
    {
        Rect.AnchoredPosition = new(x, Rect.AnchoredPosition.Y);
        Rect.Width = width;
        Picture.Rect.Size = new(pictureSize, pictureSize);
        Picture.Rect.AnchoredPosition = new(Margin + pictureSize / 2, Picture.Rect.AnchoredPosition.Y);
        // Half the picture's size is the middle of the number's space, measured from the centre.
        // The other limit keeps the tick inside the tray: with a width of 300 and a picture of 200
        // it stands at 95, and its right edge at 95 + 55 = 150.
        tick.Rect.AnchoredPosition = new(MathF.Min(pictureSize, width - TickSize) / 2, 0);
        ((RectTransform)number.Transform).Fill(left: pictureSize + 14, right: 14);
        label.Size = numberSize;
    }

    /// <summary>All of it is on its way to the counter.</summary>
    public void ShowPaid()
    {
        number.Active = false;
        tick.Item.Active = true;
        PopupAnimationUtility.AnimateScale(tick.Rect, Ease.OutBack, 0, 1, TickTime);
    }
}
