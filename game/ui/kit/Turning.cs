namespace Velvet.Ui;

/// <summary>Turns its object all the time.</summary>
public sealed class Turning : Component
{
    /// <summary>Degrees a second.</summary>
    public float Speed { get; init; } = 6;

    protected override void OnFrame() => Transform.LocalAngles = new(0, 0, Clock.Now * Speed % 360);
}
