namespace Velvet.Ui;

/// <summary>
/// Lets what costs something come last of all that has come by itself: once the player could see the rest, and no longer taps for what was there before.
/// What he has asked for is there at once.
/// </summary>
public sealed class Latecomer : Component
{
    private const float From = 0.25f, InTime = 0.25f;

    private FadeGroup group = null!;
    private Vector3 full;
    private bool isLate;

    protected override void OnCreate() => (group, full) = (Owner.GetOrAdd<FadeGroup>(), Transform.LocalScale);

    protected override void OnEnabled() => (group.Alpha, group.BlocksTouches, group.CanBeUsed, isLate) = (0, false, false, false);

    protected override void OnAfterFrame()
    {
        if (group.CanBeUsed) return;
        if (HastyTouches.IsSurprise)
        {
            isLate = true;
            return;
        }
        (group.Alpha, group.BlocksTouches, group.CanBeUsed) = (1, !isLate, true);
        if (!isLate) return;
        Transform.LocalScale = full * From;
        Tween.Scale(Transform, full, InTime).Ease(Ease.OutBack).Then(() => group.BlocksTouches = true);
    }
}
