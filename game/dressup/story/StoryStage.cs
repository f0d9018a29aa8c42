using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>What all steps of a story share: the picture behind, the dark between two of them, and the sign to go on.</summary>
public sealed class StoryStage : Part
{
    public const float FadeTime = 0.5f;

    private readonly Panel dark = new("Dark", "kit/pixel", new RectTransform().Fill()) { Image = { Color = Color.Black, TakesTouches = false } };

    public StoryStage(string name) : base(name, new RectTransform().Fill())
    {
        Add(Picture);
        Add(Players);
        Add(Over);
        Over.Add(Next);
        Add(dark);
        Next.Item.Active = false;
    }

    public StoryPicture Picture { get; } = new("Picture");

    /// <summary>The players stand over the picture, what is pressed over them.</summary>
    public SceneObject Players { get; } = new("Players", new RectTransform().Fill());
    public SceneObject Over { get; } = new("Over", new RectTransform().Fill());
    public Icon Next { get; } = new("Next", "kit/glyph-down", Pinned(Alignment.LowerRight, -60, 60, 88, 88)) { Image = { Color = Color.Hex("FFC23C") } };

    public void Darken(Action then, float seconds = FadeTime) => Tween.Fade(dark.Image, 1, seconds).Then(then);

    /// <summary>Shows another picture, out of the dark or at once.</summary>
    public void Show([Names<Sprite>] string path, bool atOnce = false)
    {
        Picture.Show(path);
        Brighten(atOnce ? 0 : FadeTime);
    }

    /// <summary>Shows a picture without what stands before it.</summary>
    public void ShowGround([Names<Sprite>] string path)
    {
        Picture.Show(path, groundOnly: true);
        Brighten(FadeTime);
    }

    private void Brighten(float seconds)
    {
        Tween.KillOf(dark.Image);
        Tween.Fade(dark.Image, 0, seconds);
    }
}
