using VelvetEngine;

namespace Velvet.Ui;

/// <summary>A switch for "on" and "off" with a knob that slides.</summary>
public sealed class Switch : Part
{
    public static readonly Vector2 Size = new(148, 76);

    private const float Way = 35;
    private const float SlideTime = 0.18f;

    private readonly RectTransform knob;

    public Switch(string name, RectTransform place, bool isOn = false) : base(name, place)
    {
        place.Size = Size;
        knob = RectTransform.At(isOn ? Way : -Way, 2, 68, 68);
        var on = new SceneObject("On", new RectTransform().Fill()) { new Image { Sprite = Resources.Picture("kit/toggle-on"), TakesTouches = false } };
        Toggle = new() { IsChecked = isOn, OnMark = on, Changed = { Slide } };
        Add(new Image { Sprite = Resources.Picture("kit/toggle") });
        Add(Toggle);
        Add(on);
        Add(new SceneObject("Knob", knob) { new Image { Sprite = Resources.Picture("kit/knob"), TakesTouches = false } });
    }

    public Toggle Toggle { get; }

    /// <summary>Told by a click and by code.</summary>
    public Handlers<bool> Changed => Toggle.Changed;

    private void Slide(bool isOn)
    {
        Sounds.Play(isOn ? "toggle_on" : "toggle_off");
        Tween.KillOf(knob);
        Tween.MoveAnchoredX(knob, isOn ? Way : -Way, SlideTime).Ease(Ease.OutBack);
    }
}
