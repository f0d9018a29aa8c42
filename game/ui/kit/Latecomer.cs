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
    private bool isHere, isLate;

    protected override void OnCreate()
    {
        (group, full) = (Owner.GetOrAdd<FadeGroup>(), Transform.LocalScale);
        // It grows from its middle, not from the point by which it hangs.
        ((RectTransform)Transform).ByMiddle();
    }

    protected override void OnEnabled()
    {
        isHere = isLate = false;
        Hide();
    }

    protected override void OnAfterFrame()
    {
        if (isHere) return;
        if (HastyTouches.IsSurprise)
        {
            isLate = true;
            // In every step: something else may let it fade in meanwhile.
            Hide();
            return;
        }
        isHere = true;
        (group.Alpha, group.BlocksTouches, group.CanBeUsed) = (1, !isLate, true);
        if (!isLate) return;
        Transform.LocalScale = full * From;
        Tween.Scale(Transform, full, InTime).Ease(Ease.OutBack).Then(() => group.BlocksTouches = true);
    }

    private void Hide() => (group.Alpha, group.BlocksTouches, group.CanBeUsed) = (0, false, false);
}
