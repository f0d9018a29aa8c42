namespace Velvet.Ui;

/// <summary>A bar that fills smoothly to its value.</summary>
public sealed class ProgressBar : Part
{
    private const float FillTime = 0.5f;
    private const float Rim = 9;

    private float value;

    /// <summary>The fill is yellow; "green", "blue" and "pink" are the other colours.</summary>
    public ProgressBar(string name, RectTransform place, float value = 0, [Names<Sprite>("kit/progress-fill-")] string color = "") : base(name, place)
    {
        Fill = new() { Sprite = Resources.Picture(color.Length == 0 ? "kit/progress-fill" : "kit/progress-fill-" + color), TakesTouches = false, Fill = value };
        this.value = value;
        Add(new Image { Sprite = Resources.Picture("kit/progress"), TakesTouches = false });
        Add(new SceneObject("Fill", new RectTransform().Fill(Rim, Rim, Rim, Rim)) { Fill });
    }

    /// <summary>What grows from the left; <see cref="ProgressSteps"/> can move it too.</summary>
    public Image Fill { get; }

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            this.value = Numbers.Clamp01(value);
            Tween.KillOf(Fill);
            Tween.Fill(Fill, this.value, FillTime);
        }
    }
}
