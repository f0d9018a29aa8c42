using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>What all steps of a story share: the picture behind, who wears what, and the dark between two pictures.</summary>
public sealed class StoryStage : Part
{
    public const float FadeTime = 0.5f;

    private readonly Panel dark = new("Dark", "kit/pixel", new RectTransform().Fill()) { Image = { Color = Color.Black, TakesTouches = false } };

    public StoryStage(string name) : base(name, new RectTransform().Fill())
    {
        Add(Picture);
        Add(Players);
        Add(dark);
        Camera = new(Picture.Rect);
    }

    public StoryPicture Picture { get; } = new("Picture");
    public StoryCamera Camera { get; }

    /// <summary>The players stand over the picture.</summary>
    public SceneObject Players { get; } = new("Players", new RectTransform().Fill());

    /// <summary>The clothes of those who are dressed by the player.</summary>
    public Dictionary<string, IReadOnlyList<string>> Worn { get; } = new() { ["nerys"] = Cast.NerysEveryday };

    /// <summary>Says that it goes on.</summary>
    public static Icon NewSign(float x = -60, float y = 60) =>
        new("Next", "kit/glyph-down", Pinned(Alignment.LowerRight, x, y, 88, 88)) { Image = { Color = Color.Hex("FFC23C") } };

    /// <summary>The place for answers at the foot of the screen.</summary>
    public static AnswerRow NewAnswers() => new("Options", Pinned(Alignment.LowerCenter, 0, 62, 996, 168));

    public IReadOnlyList<string> WornBy(string name) => Worn.GetValueOrDefault(name, []);

    public void Darken(Action then, float seconds = FadeTime) => Tween.Fade(dark.Image, 1, seconds).Then(then);

    /// <summary>Shows another picture out of the dark, or at once.</summary>
    public Tween Show(Sprite? picture, float seconds = FadeTime, bool groundOnly = false)
    {
        Camera.Reset();
        Picture.Show(picture, groundOnly);
        Tween.KillOf(dark.Image);
        return Tween.Fade(dark.Image, 0, seconds);
    }
}
