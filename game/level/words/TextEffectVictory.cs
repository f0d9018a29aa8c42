/*
 * Writes a word and lets its letters grow one after another while they move outwards from the arc.
 * Play can be called again, as it replaces the letters before it animates them.
 */
namespace Velvet.Levels;

/// <summary>A word whose letters grow out of nothing and fan out upwards, where they stay.</summary>
public sealed class TextEffectVictory : Part
{
    private const float AnimInterval = 0.05f;
    private const float LiftDuration = 0.5f;
    private const float ScaleDuration = 0.5f;
    private const float LiftMagnitude = 60;

    /// <summary>Degrees between two letters.</summary>
    private const float Fan = 5;

    private readonly LetterRow characters;

    public TextEffectVictory(string name, Color color, float size, RectTransform place) : base(name, place) =>
        Add(characters = new("Letters", color, size, new RectTransform().Fill()) { Sag = size / 4 });

    public void Play(string text, float delay = 0)
    {
        characters.Write(text);
        foreach (var (index, place, _, rest) in characters.Letters)
        {
            // The middle letter goes straight up at 90 degrees. With five letters the first goes
            // at 100, leaning left, and the last at 80, leaning right.
            var angle = float.DegreesToRadians((index - (characters.Count - 1) * 0.5f) * -Fan + 90);
            var start = delay + AnimInterval * index;
            // Hides the letter until its delayed growth begins.
            place.LocalScale = Vector3.Zero;
            Tween.Scale(place, 1, ScaleDuration).Ease(Ease.OutBack).Delay(start);
            Tween.MoveAnchored(place, rest + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * LiftMagnitude, LiftDuration).Ease(Ease.OutBack).Delay(start);
        }
    }
}
