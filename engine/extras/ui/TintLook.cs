/*
 * Fades a graphic from the color that Leave stored in From to the color of the state given to
 * Show, so Leave must run before each new fade.
 */
namespace VelvetEngine;

/// <summary>Tints a graphic.</summary>
public sealed class TintLook : ControlLook
{
    public Graphic? Target { get; set; }
    public Color Normal { get; set; } = Color.White;
    public Color Highlighted { get; set; } = Color.White;
    public Color Pressed { get; set; } = new(0.85f, 0.85f, 0.85f);
    public Color Selected { get; set; } = Color.White;
    public Color Disabled { get; set; } = new(0.78f, 0.78f, 0.78f, 0.5f);
    public Color From { get; set; }

    /// <summary>
    /// Starts from the color shown now, so a fade broken off halfway goes on without a jump.
    /// </summary>
    protected override void Leave() => From = Target == null ? Color.White : Target!.Color;

    protected override void Show(ControlState state, float progress)
    {
        if (Target != null) Target!.Color = Color.Lerp(From, Choose(state, Normal, Highlighted, Pressed, Selected, Disabled), progress);
    }
}
