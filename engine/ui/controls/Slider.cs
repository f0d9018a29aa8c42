namespace VelvetEngine;

/// <summary>A value that is shown as a filled part of a bar, and can be dragged. Switched off it serves as a progress bar.</summary>
public sealed class Slider : Control, IDragHandler
{
    private float value;

    /// <summary>From 0 to 1; more is shown full.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (this.value == value || float.IsNaN(value)) return;
            SetSilently(value);
            Changed.Call(value);
        }
    }

    /// <summary>Told when the value changes, by a drag or by code.</summary>
    public Handlers<float> Changed { get; } = [];

    /// <summary>Reaches from the left end of its parent to the value.</summary>
    public RectTransform? Filled { get; set; }

    /// <summary>Stands at the value, in the width of its parent.</summary>
    public RectTransform? Knob { get; set; }

    public void SetSilently(float value)
    {
        this.value = value;
        ShowValue();
    }

    public override void OnPress(PointerEvent e)
    {
        base.OnPress(e);
        e.NeedsThreshold = false;
        Follow(e);
    }

    public void OnDrag(PointerEvent e) => Follow(e);

    protected internal override void OnEnabled()
    {
        ShowValue();
        base.OnEnabled();
    }

    private void Follow(PointerEvent e)
    {
        if (!IsUsable) return;
        var track = Knob?.Parent as RectTransform ?? Rect;
        var area = track.Rect;
        if (area.Width > 0) Value = Numbers.Clamp01((track.PointToLocal(e.PointOn(track)).X - area.X) / area.Width);
    }

    private void ShowValue()
    {
        var shown = Numbers.Clamp01(value);
        if (Filled != null) Filled.AnchorMax = Filled.AnchorMax.WithX(shown);
        if (Knob == null) return;
        Knob.AnchorMin = Knob.AnchorMin.WithX(shown);
        Knob.AnchorMax = Knob.AnchorMax.WithX(shown);
    }
}
