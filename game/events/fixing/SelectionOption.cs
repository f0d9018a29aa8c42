/*
 * Shows one picture on a card that can be pressed and, when told to, a mark for right or wrong.
 * SelectionUI calls Init for each question, a press hands the stored answer to the callback, and
 * SelectionUI then calls ShowMark on the chosen card. The card does not count presses itself;
 * SelectionUI ignores those after the first.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>One of the two pictures, on a card that shows whether it was right.</summary>
public sealed class SelectionOption : Part
{
    private readonly Image image = new() { KeepsAspect = true, TakesTouches = false };
    private readonly Icon correctMark = NewMark("fixing/shared/mark-right");
    private readonly Icon wrongMark = NewMark("fixing/shared/mark-wrong");
    /// <summary>
    /// Null until the first Init, and a press does nothing until then.
    /// </summary>
    private Action? choose;
    private bool isCorrect;

    /// <summary>
    /// The click handler looks up choose at the moment of the press, so Init can replace it for
    /// each question without adding another handler.
    /// </summary>
    public SelectionOption(string name, [Names<Sprite>("kit/tile-")] string color, RectTransform place) : base(name, place) =>
        Add(new PushButton("Card", ButtonLook.Tile(color), new RectTransform().Fill())
        {
            Sound = "",
            Clicked = { () => choose?.Invoke() },
            Inside = { new SceneObject("Picture", At(0, 0, 344, 344)) { image }, correctMark, wrongMark },
        });

    /// <summary>Its object is named "Right" or "Wrong" each time, as the right one changes sides.</summary>
    public void Init(bool correct, Sprite sprite, Action<bool> OnClickAction)
    {
        (isCorrect, image.Sprite, Item.Name) = (correct, sprite, correct ? "Right" : "Wrong");
        // The card is used again, so a mark from the question before may still be on.
        correctMark.Item.Active = wrongMark.Item.Active = false;
        choose = () => OnClickAction(isCorrect);
    }

    public void ShowMark()
    {
        var mark = isCorrect ? correctMark : wrongMark;
        mark.Item.Active = true;
        // Starting from zero lets the mark pop up each time; after an earlier showing its scale
        // would already be 1 and nothing would move.
        mark.Rect.LocalScale = Vector3.Zero;
        Tween.Scale(mark.Rect, 1, 0.2f).Ease(Ease.OutBack);
    }

    /// <summary>
    /// Static because the field initializers call it, where the instance cannot be used yet.
    /// </summary>
    private static Icon NewMark([Names<Sprite>] string picture)
    {
        var mark = new Icon("Mark", picture, Pinned(Alignment.UpperRight, 30, 30, 150, 150).ByMiddle());
        mark.Item.Active = false;
        return mark;
    }
}
