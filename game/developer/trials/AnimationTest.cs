namespace Velvet.Developer;

/// <summary>Moves its object up and down as a curve says.</summary>
public sealed class AnimationTest : Component
{
    public required Curve aniCurve { get; init; }
    public int distance { get; init; } = 500;

    protected override void OnFrame() => Transform.LocalPosition = new(0, aniCurve.At(Clock.Now) * distance);
}
