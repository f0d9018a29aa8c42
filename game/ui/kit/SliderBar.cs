/*
 * Builds the groove, fill and knob of a slider and hands the places of the last two to the Slider
 * component, through which callers read the value and hear of changes.
 */
namespace Velvet.Ui;

/// <summary>A value to drag, such as a volume.</summary>
public sealed class SliderBar : Part
{
    private const float Rim = 4;

    public SliderBar(string name, RectTransform place, float value = 0) : base(name, place)
    {
        var filled = new RectTransform().Fill();
        var knob = new RectTransform { AnchorMin = new(0, 0.5f), AnchorMax = new(0, 0.5f), SizeDelta = new(68, 68) };
        var group = new FadeGroup();
        // The look works on the group of the bar's own object, so groove, fill and knob dim
        // together.
        Slider = new() { Filled = filled, Knob = knob, Looks = { new DimLook { Target = group } } };
        Slider.SetSilently(value);
        Add(group);
        Add(new Image { Sprite = Resources.Picture("kit/slider") });
        Add(Slider);
        // Fill and knob share this inset of 4 a side; the knob comes second to lie over the fill.
        Add(new SceneObject("Track", new RectTransform().Fill(Rim, Rim, Rim, Rim))
        {
            new SceneObject("Fill", filled) { new Image { Sprite = Resources.Picture("kit/slider-fill"), TakesTouches = false } },
            new SceneObject("Knob", knob) { new Image { Sprite = Resources.Picture("kit/knob") } },
        });
    }

    public Slider Slider { get; }
    public Handlers<float> Changed => Slider.Changed;
}
