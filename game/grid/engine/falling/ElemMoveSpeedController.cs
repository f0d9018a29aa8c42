namespace Velvet.GridCore;

/// <summary>How fast pieces fall, in cells and seconds. Long cascades make it faster.</summary>
public sealed class ElemMoveSpeedController
{
    public ElemMoveSpeedController() => Reset();

    public float InitialVelocity { get; private set; }
    public float MaxVelocity { get; private set; }
    public float Acceleration { get; private set; }

    public void Reset() => UpdateSpeed(1);

    /// <param name="scale">Of the speed at the start of a round.</param>
    public void UpdateSpeed(float scale)
    {
        InitialVelocity = GameConfig.MOVE_SPEED * scale;
        MaxVelocity = GameConfig.MOVE_SPEED_MAX * scale;
        Acceleration = GameConfig.MOVE_ACCELERATION * scale;
    }
}
