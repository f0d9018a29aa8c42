/*
 * Shows one variant of a piece as a card that can be touched. The constructor puts the parts
 * together once; Setup then fills them for a piece, switching parts on as well as off, so it can
 * be called again for another. SetSelected marks and lifts the card. A touch changes nothing here
 * by itself: it goes to whoever has added a handler to Clicked.
 */
using System.Globalization;
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>One of the three variants of a piece, worn by a small heroine, with its price while it is not paid for.</summary>
public sealed class VariantElementUIView : Part
{
    private const float RiseTime = 0.15f, Rise = 26;

    private readonly PushButton button;
    private readonly Portrait image = new("Image", new RectTransform().Fill());
    private readonly Icon picture = new("Picture", "icons/gem", new RectTransform().Fill());
    private readonly Icon currencyImage = new("Currency", "icons/gem", Pinned(Alignment.MiddleLeft, 4, 4, 72, 72));
    private readonly Caption costText = new("Cost", TextLook.WhiteNumber with { Size = 40 }, new RectTransform().Fill(70, 0, 14, 0));
    private readonly Caption freeText = new("Free", TextLook.WhiteNumber with { Size = 36 }, new RectTransform().Fill(76, 0, 14, 0)) { Key = "wardrobe.free" };
    private readonly Panel specialImage;
    private readonly CheckMark selectedImage = new("Tick", Pinned(Alignment.UpperLeft, -18, 18, 84, 84));
    /// <summary>
    /// The height at which the card rests, kept from the start because SetSelected moves the Rect
    /// itself.
    /// </summary>
    private readonly float restY;

    public VariantElementUIView(string name, [Names<Sprite>] string frame, RectTransform place) : base(name, place)
    {
        restY = place.AnchoredPosition.Y;
        specialImage = new("Price", "kit/pill", Pinned(Alignment.LowerCenter, 0, -14, 200, 68)) { currencyImage, costText, freeText };
        button = new("Card", ButtonLook.Garment(isChosen: false), new RectTransform().Fill())
        {
            Sound = "",
            Inside = { new Panel("Frame", frame, new RectTransform().Fill(16, 16, 16, 16)) { new Mask(), image, picture } },
        };
        Add(button);
        Add(specialImage);
        Add(selectedImage);
    }

    public Handlers Clicked => button.Clicked;

    /// <param name="idx">Which of the three.</param>
    /// <param name="taskData">The piece.</param>
    /// <param name="look">All that she wears with it.</param>
    public void Setup(int idx, TaskView taskData, IReadOnlyList<string> look)
    {
        // The same idx picks from cost and image, so both need an entry for it, and a piece
        // without a variant fails here.
        var cost = taskData.variant!.cost[idx];
        specialImage.Item.Active = taskData.IsForSale(idx);
        currencyImage.Image.Sprite = CurrencyDataTable.Instance?.GetCurrencySprite(cost.type);
        // Only a price in gems is written as a number; for ads it stays blank and the free caption
        // takes its place.
        costText.Label.Text = cost.type is CurrencyType.Gem ? cost.value.ToString(CultureInfo.InvariantCulture) : "";
        freeText.Item.Active = cost.type is CurrencyType.Ads;
        picture.Image.Sprite = taskData.variant.image[idx];
        // A variant with a picture of its own shows that, and one without is worn by the heroine,
        // so exactly one of the two is seen.
        picture.Item.Active = picture.Image.Sprite is not null;
        image.Item.Active = !picture.Item.Active;
        if (image.Item.Active) image.Show(look, taskData.taskEffect);
    }

    public void SetSelected(bool selected)
    {
        button.Look = ButtonLook.Garment(selected);
        selectedImage.Item.Active = selected;
        // A move that is still running would pull against the new one. The targets are counted
        // from restY and not from the present place, so repeated calls do not add up: a card
        // resting at 174 goes to 200 and back to 174.
        Tween.KillOf(Rect);
        Tween.MoveAnchoredY(Rect, selected ? restY + Rise : restY, RiseTime).Ease(Ease.OutBack);
    }
}
