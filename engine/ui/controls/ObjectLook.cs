/*
 * Switches scene objects on and off by control state, without using the progress: the object for
 * the state, or else Normal, becomes active and the others inactive.
 */
namespace VelvetEngine;

/// <summary>Shows one object for each state; a missing one leaves the normal one on.</summary>
public sealed class ObjectLook : ControlLook
{
    public ObjectLook() => FadeTime = 0;

    public SceneObject? Normal { get; set; }
    public SceneObject? Highlighted { get; set; }
    public SceneObject? Pressed { get; set; }
    public SceneObject? Selected { get; set; }
    public SceneObject? Disabled { get; set; }

    protected override void Leave() { }

    protected override void Show(ControlState state, float progress)
    {
        var shown = Of(state);
        if (shown == null) shown = Normal;
        // Compares objects, not states, so one that serves both Normal and Selected stays on for
        // either.
        for (var other = ControlState.Normal; other <= ControlState.Disabled; other++)
            if (Of(other) is { } item && item != null) item.Active = item == shown;
    }

    private SceneObject? Of(ControlState state) => Choose(state, Normal, Highlighted, Pressed, Selected, Disabled);
}
