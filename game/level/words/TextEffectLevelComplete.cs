/*
 * Plays the words at the end of a won level in two rows, the second a little after the first. Play
 * writes both rows anew, which replaces their letters, and then gives each letter its own
 * sequence: drop, pulse, lift. Nothing is reported back when it ends.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>Two rows of letters that drop in, pulse and lift away.</summary>
public sealed class TextEffectLevelComplete : Part
{
    private const float Interval = 0.05f;
    private const float DropHeight = 260;
    private const float DropDuration = 0.5f;

    /// <summary>The first letter begins to leave, and needs so long for it.</summary>
    public const float LiftDelay = 2, LiftDuration = 0.5f;

    /// <summary>
    /// Counted from the letter's own start, like LiftDelay. The drop is over at 0.5 and the pulse
    /// at 1.45, before the lift at 2, so the two moves of a letter never overlap.
    /// </summary>
    private const float ScaleDelay = 1;
    private const float PulseTime = 0.45f;
    private const float SecondRow = 0.2f;

    private readonly LetterRow levelCharacters = new("Level", Sticker.Pink, 124, At(0, 150, 900, 200));
    private readonly LetterRow completeCharacters = new("Complete", Sticker.Gold, 190, At(0, -40, 1000, 300)) { Sag = 46 };

    public TextEffectLevelComplete(string name, RectTransform place) : base(name, place)
    {
        Add(levelCharacters);
        Add(completeCharacters);
    }

    /// <summary>Begins anew, also in the middle of it.</summary>
    public void Play(TextKey level)
    {
        levelCharacters.Write(Texts.Of(level.Name, level.Arguments));
        completeCharacters.Write(Texts.Of("level.complete"));
        Animate(levelCharacters, 0, 1.25f);
        Animate(completeCharacters, SecondRow, 1.35f);
    }

    private static void Animate(LetterRow row, float delay, float pulse)
    {
        foreach (var (index, place, group, rest) in row.Letters)
        {
            // The fifth letter of the second row starts at 0.2 + 4 * 0.05 = 0.4, lands at 0.9,
            // pulses from 1.4 to 1.85 and is gone at 2.9.
            var start = delay + Interval * index;
            var above = rest + new Vector2(0, DropHeight);
            (place.AnchoredPosition, group.Alpha) = (above, 0);
            Tween.Sequence()
                .Insert(start, Tween.MoveAnchored(place, rest, DropDuration).Ease(Ease.OutBounce))
                .Insert(start, Tween.Fade(group, 1, DropDuration))
                .Insert(start + ScaleDelay, Tween.Scale(place, pulse, PulseTime / 2).Ease(Ease.OutQuad).Loop(2, backAndForth: true))
                .Insert(start + LiftDelay, Tween.MoveAnchored(place, above, LiftDuration).Ease(Ease.InBack))
                .Insert(start + LiftDelay, Tween.Fade(group, 0, LiftDuration))
                .On(place);
        }
    }
}
