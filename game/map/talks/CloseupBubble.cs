using System.Collections;
using static VelvetEngine.RectTransform;

namespace Velvet.HomeMap;

/// <summary>What one side of a talk says: a name, and a line that is written before the player's eyes.</summary>
public sealed class CloseupBubble : Part
{
    private const float OpenTime = 0.24f, CloseTime = 0.12f;
    private const float Touched = 0.97f;

    /// <summary>So many letters come at once, after so many seconds.</summary>
    private const int LettersAtOnce = 2;
    private const float Interval = 0.02f;

    private readonly Caption name = new("Name", TextLook.WhiteNumber with { Size = 44 }, new RectTransform().Fill(24, 6, 24, 10));
    private readonly Caption text = new("Text", TextLook.Words with { Size = 46, Color = Palette.Plum }, new RectTransform().Fill(48, 28, 48, 44));
    private readonly Icon next = new("Next", "kit/glyph-down", Pinned(Alignment.LowerRight, -26, 20, 54, 54)) { Image = { Color = Color.Hex("FFC23C") } };

    /// <param name="side">Where the speaker stands: -1 left, 1 right.</param>
    public CloseupBubble(int side) : base(side < 0 ? "Left line" : "Right line", At(0, -716, 980, 300))
    {
        Add(new Image { Sprite = Resources.Picture("kit/tooltip"), TakesTouches = false });
        Add(text);
        Add(new Panel("Plate", "kit/label", At(side * 290, 150, 330, 82)) { Image = { TakesTouches = false }, Inside = { name } });
        Add(next);
        Item.Active = false;
    }

    public IEnumerator Open(string speaker)
    {
        (name.Label.Text, text.Label.Text) = (speaker, "");
        (next.Item.Active, Item.Active) = (false, true);
        Tween.KillOf(Rect);
        Rect.LocalScale = Vector3.Zero;
        yield return Tween.Scale(Rect, 1, OpenTime).Ease(Ease.OutBack);
    }

    /// <summary>It gives way to the touch at once, and leaves with its words.</summary>
    public Tween Close()
    {
        if (!Item.Active) return default;
        next.Item.Active = false;
        Rect.LocalScale = new(Touched, Touched, 1);
        return Tween.Scale(Rect, 0, CloseTime).Ease(Ease.InQuad).Then(() => Item.Active = false);
    }

    /// <summary>Writes a line, and then shows that it goes on.</summary>
    public IEnumerator Write(string line)
    {
        next.Item.Active = false;
        text.Label.Text = line;
        for (var shown = 0; shown < text.Label.LetterCount; shown += LettersAtOnce)
        {
            text.Label.LettersShown = shown;
            yield return Wait.Seconds(Interval);
        }
        text.Label.LettersShown = int.MaxValue;
        next.Item.Active = true;
        Tween.KillOf(next.Rect);
        next.Rect.AnchoredPosition = new(-26, 20);
        Tween.MoveAnchoredY(next.Rect, 32, 0.45f).Ease(Ease.InOutSine).Loop(backAndForth: true);
    }
}
