using System;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Dressup;

/// <summary>What all steps of a story share: the picture behind, the dark between two of them, and the sign to go on.</summary>
public sealed class StoryStage : Part
{
    private const float FadeTime = 0.5f;

    private readonly StoryPicture picture = new("Picture");
    private readonly Panel dark = new("Dark", "kit/pixel", new RectTransform().Fill()) { Image = { Color = Color.Black, TakesTouches = false } };

    public StoryStage(string name) : base(name, new RectTransform().Fill())
    {
        Add(picture);
        Add(Players);
        Add(Over);
        Over.Add(Next);
        Add(dark);
        Next.Item.Active = false;
    }

    /// <summary>The players stand over the picture, what is pressed over them.</summary>
    public SceneObject Players { get; } = new("Players", new RectTransform().Fill());
    public SceneObject Over { get; } = new("Over", new RectTransform().Fill());
    public Icon Next { get; } = new("Next", "kit/glyph-down", Pinned(Alignment.LowerRight, -60, 60, 88, 88)) { Image = { Color = Color.Hex("FFC23C") } };

    public void Darken(Action then) => Tween.Fade(dark.Image, 1, FadeTime).Then(then);

    /// <summary>Shows another picture, out of the dark.</summary>
    public void Show([Names<Sprite>] string path)
    {
        picture.Show(path);
        Tween.KillOf(dark.Image);
        Tween.Fade(dark.Image, 0, FadeTime);
    }
}
