using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>Two rows of letters that drop in, pulse and lift away.</summary>
public sealed class TextEffectLevelComplete : Part
{
    private const float interval = 0.05f;
    private const float dropHeight = 260;
    private const float dropDuration = 0.5f;
    private const float liftDelay = 2.4f;
    private const float liftDuration = 0.5f;
    private const float scaleDelay = 1;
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
    public void Play(int level)
    {
        levelCharacters.Write(Texts.Of("level.title", level));
        completeCharacters.Write(Texts.Of("level.complete"));
        Animate(levelCharacters, 0, 1.25f);
        Animate(completeCharacters, SecondRow, 1.35f);
    }

    private static void Animate(LetterRow row, float delay, float pulse)
    {
        foreach (var (index, place, group, rest) in row.Letters)
        {
            var start = delay + interval * index;
            var above = rest + new Vector2(0, dropHeight);
            (place.AnchoredPosition, group.Alpha) = (above, 0);
            Tween.Sequence()
                .Insert(start, Tween.MoveAnchored(place, rest, dropDuration).Ease(Ease.OutBounce))
                .Insert(start, Tween.Fade(group, 1, dropDuration))
                .Insert(start + scaleDelay, Tween.Scale(place, pulse, PulseTime / 2).Ease(Ease.OutQuad).Loop(2, backAndForth: true))
                .Insert(start + liftDelay, Tween.MoveAnchored(place, above, liftDuration).Ease(Ease.InBack))
                .Insert(start + liftDelay, Tween.Fade(group, 0, liftDuration))
                .On(place);
        }
    }
}
