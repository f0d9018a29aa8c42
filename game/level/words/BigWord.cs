namespace Velvet.Levels;

/// <summary>A golden word, bent over the board. Whenever it is switched on, its letters jump in one after another; later it leaves upwards.</summary>
public sealed class BigWord : Part
{
    /// <summary>How high above the middle of the screen it stands.</summary>
    public const float Height = 312;

    private const float Stay = 1.4f;
    private const float LeaveTime = 0.3f;
    private const float FadeTime = 0.15f;

    private static readonly TextLook Look = new(true, 186, Color.White);

    public BigWord(string name, TextKey key, float stay = Stay) : base(name, RectTransform.At(0, Height, 1000, 320))
    {
        Add(new FadeGroup { Alpha = 0, BlocksTouches = false });
        Add(new PresetTween
        {
            Make = word => Tween.Sequence().Append(Tween.Fade(word.Get<FadeGroup>()!, 1, FadeTime)).Pause(stay - FadeTime)
                .Append(Tween.MoveAnchoredY((RectTransform)word.Transform, 560, LeaveTime).Ease(Ease.InQuad))
                .Join(Tween.Fade(word.Get<FadeGroup>()!, 0, LeaveTime)),
        });
        // It comes with the letters: before them it would be a smudge.
        Add(new SceneObject("Shade", RectTransform.At(0, 0, 1500, 560))
        {
            new FadeGroup { Alpha = 0, BlocksTouches = false },
            new PresetTween { Make = static shade => Tween.Fade(shade.Get<FadeGroup>()!, 1, JumpingLetters.Length).Ease(Ease.InQuad) },
            new Image { Sprite = Resources.Picture("effects/glow"), Color = Color.Hex("2A0A48D0"), TakesTouches = false },
        });
        Add(NewLayer("Rim", key, Color.Hex("C92A75"), 28, Color.Hex("8A1256"), 14));
        Add(NewLayer("Edge", key, Color.White, 18, default, 0));
        Add(NewLayer("Face", key, Color.White, 0, Color.Hex("C2460C"), 6, new() { Upper = Color.Hex("FFF27A"), Lower = Color.Hex("FF7A1E") }));
        Item.Active = false;
    }

    private static SceneObject NewLayer(string name, TextKey key, Color color, float outline, Color lip, float lipHeight, JumpingLetters? letters = null)
    {
        var label = (Look with { Color = color, Lip = lipHeight, LipColor = lip }).NewLabel();
        (label.OutlineColor, label.OutlineWidth) = (color, outline);
        label.Wraps = false;
        var layer = new SceneObject(name, new RectTransform().Fill()) { label, letters ?? new() };
        label.Show(key);
        return layer;
    }
}
