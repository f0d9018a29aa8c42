/*
 * Leave keeps the current alpha in From, and Show blends from there: from 1 to disabled, half way
 * gives 0.725. Without a Target nothing fades.
 */
namespace Velvet.Ui;

/// <summary>Fades a control that cannot be used.</summary>
public sealed class DimLook : ControlLook
{
    private const float Dimmed = 0.45f;

    public FadeGroup? Target { get; set; }
    public float From { get; set; } = 1;

    protected override void Leave() => From = Target == null ? 1 : Target!.Alpha;

    protected override void Show(ControlState state, float progress)
    {
        if (Target != null) Target!.Alpha = Numbers.Lerp(From, state is ControlState.Disabled ? Dimmed : 1, progress);
    }
}
