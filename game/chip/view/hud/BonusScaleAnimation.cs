namespace Velvet.ChipCore;

/// <summary>Lets a counter swell when something lands in it. What lands while it shrinks makes it grow again from there.</summary>
public sealed class BonusScaleAnimation : Component
{
    private const float BonusScale = 0.25f;

    /// <summary>The share of a pulse in each step.</summary>
    private const float Speed = 0.1f;

    private static readonly Curve Pulse = Curve.Through((0, 0), (0.5f, 1), (1, 0));

    private float animTime = 1;

    public void Trigger()
    {
        if (animTime >= 0.5f) animTime = 1 - animTime;
    }

    protected override void OnFrame()
    {
        if (animTime >= 1) return;
        animTime = MathF.Min(animTime + Speed, 1);
        Transform.LocalScale = Vector3.One * (1 + Pulse.At(animTime) * BonusScale);
    }
}
