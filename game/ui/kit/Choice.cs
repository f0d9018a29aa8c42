/*
 * Wraps a button that holds a round mark with a tick inside. A click only reaches the handlers in
 * Clicked; the choice changes when somebody sets IsChosen, which swaps the pictures at once and
 * then animates.
 */
namespace Velvet.Ui;

/// <summary>One of several things to choose from. The chosen one is green, hops and gets its tick.</summary>
public sealed class Choice : Part
{
    private const float MarkSize = 68;
    private const float TickTime = 0.25f;

    private readonly PushButton button;
    private readonly Icon mark = new("Mark", "kit/mark", RectTransform.Pinned(Alignment.MiddleLeft, 32, 2, MarkSize, MarkSize));
    private readonly Icon tick = new("Tick", "kit/glyph-check", RectTransform.At(0, 0, 46, 46)) { Image = { Color = Tint.Green.Lip(), Fill = 0 } };
    private bool isChosen;

    public Choice(string name, RectTransform place) : base(name, place)
    {
        mark.Add(tick);
        button = new("Button", ButtonLook.Choice(isChosen: false), new RectTransform().Fill()) { Sound = "select", Inside = { mark } };
        (button.Label.Align, button.Label.FollowsReading) = (Alignment.MiddleLeft, false);
        // The mark ends at 32 + 68 = 100, so 122 keeps the text clear of it.
        button.Label.Rect.Fill(left: 122, right: 24);
        Item.Add(button);
    }

    public Handlers Clicked => button.Clicked;
    public TextKey Key { set => button.Key = value; }

    public bool IsChosen
    {
        get => isChosen;
        set
        {
            // Setting the same value again must not replay the hop.
            if (isChosen == value) return;
            isChosen = value;
            button.Look = ButtonLook.Choice(value);
            mark.Image.Sprite = Resources.Picture(value ? "kit/mark-on" : "kit/mark");
            // A fill still running would overwrite the 0 set next.
            Tween.KillOf(tick.Image);
            tick.Image.Fill = 0;
            if (!value) return;
            Tween.Fill(tick.Image, 1, TickTime);
            // Finishes a running hop, so that the next starts from full size.
            Tween.KillOf(Rect, toEnd: true);
            Tween.Sequence()
                .Append(Tween.Scale(Rect, new Vector3(1.05f, 0.92f, 1), 0.08f))
                .Append(Tween.Scale(Rect, 1, 0.3f).Ease(Ease.OutBack));
        }
    }
}
