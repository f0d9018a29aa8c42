/*
 * Sets the height anew in each frame, around the one found at the first frame, and passes clicks
 * on to an action that may be missing.
 */
namespace Velvet.Extras;

/// <summary>An icon of the world that bobs and can be clicked.</summary>
public sealed class IconTouchHandler : Component, IClickHandler
{
    private const float Height = 0.06f;

    private float idlePositionY;

    public Action? OnPointerClickAction;

    public void OnClick(PointerEvent e) => OnPointerClickAction?.Invoke();

    protected override void OnFirstFrame() => idlePositionY = Transform.LocalPosition.Y;

    protected override void OnFrame()
    {
        var place = Transform.LocalPosition;
        // X shifts the phase, so icons at different X bob out of step.
        Transform.LocalPosition = place.WithY(idlePositionY + MathF.Sin(place.X + 2 * Clock.Now) * Height);
    }
}
