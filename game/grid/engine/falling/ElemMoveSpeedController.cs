namespace Velvet.GridCore;

/// <summary>How fast pieces fall, in cells and seconds. Long cascades make it faster.</summary>
public sealed class ElemMoveSpeedController
{
    private const float StartVelocity = 3.3f;
    private const float HighestVelocity = 18;
    private const float BaseAcceleration = 28;

    public ElemMoveSpeedController() => Reset();

    public float InitialVelocity { get; private set; }
    public float MaxVelocity { get; private set; }
    public float Acceleration { get; private set; }

    public void Reset() => UpdateSpeed(1);

    /// <param name="scale">Of the speed at the start of a round.</param>
    public void UpdateSpeed(float scale)
    {
        InitialVelocity = StartVelocity * scale;
        MaxVelocity = HighestVelocity * scale;
        Acceleration = BaseAcceleration * scale;
    }
}
