namespace Velvet.Ui;

/// <summary>
/// Holds back a control that costs the player something, such as "Buy": when the screen has come by itself, the control follows once the player could see the
/// rest and no longer taps for what was there before. On a screen that the player has asked for, it is there at once.
/// </summary>
public sealed class Latecomer : Component
{
    private const float From = 0.25f, FromPale = 0.85f, InTime = 0.25f, Pale = 0.4f;

    private FadeGroup group = null!;
    private Vector3 full;
    private bool isHere, isLate;

    /// <summary>Before it comes it lies pale in its place, which would be bare without it.</summary>
    public bool IsPaleBefore { get; set; }

    /// <summary>The face of the card whose lower end it is. The card ends above it at first, and unfolds when it comes.</summary>
    public RectTransform? Card { get; init; }

    protected override void OnCreate()
    {
        (group, full) = (Owner.GetOrAdd<FadeGroup>(), Transform.LocalScale);
        // It grows from its middle, not from the point by which it hangs.
        ((RectTransform)Transform).ByMiddle();
    }

    protected override void OnEnabled()
    {
        isHere = isLate = false;
        Wait();
    }

    protected override void OnAfterFrame()
    {
        if (isHere) return;
        if (HastyTouches.IsSurprise)
        {
            isLate = true;
            // In every step: something else may let it fade in meanwhile.
            Wait();
            return;
        }
        isHere = true;
        // What was not to be seen yet takes touches only once it has come. What lay there pale takes them as soon as it is bright.
        (group.Alpha, group.BlocksTouches, group.CanBeUsed) = (1, IsPaleBefore || !isLate, true);
        if (isLate) Tween.Run(InTime, Come).Ease(Ease.OutBack).On(this).Then(() => group.BlocksTouches = true);
        else if (Card is not null) Come(1);
    }

    private void Wait()
    {
        (group.Alpha, group.BlocksTouches, group.CanBeUsed) = (IsPaleBefore ? Pale : 0, false, IsPaleBefore);
        if (Card is not null) Come(0);
    }

    /// <summary>Shows how far it has come: at 0 the card ends above it, at 1 it is all there.</summary>
    private void Come(float share)
    {
        if (Card is null)
        {
            Transform.LocalScale = full * Numbers.LerpUnclamped(IsPaleBefore ? FromPale : From, 1, share);
            return;
        }
        group.Alpha = Math.Clamp(share, 0, 1);
        Card.OffsetMin = new(0, (1 - share) * (((RectTransform)Transform).Height + PopupWindow.Spacing));
    }
}
