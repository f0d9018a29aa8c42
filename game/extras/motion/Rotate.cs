namespace Velvet.Extras;

/// <summary>Turns its object all the time, from wherever it stands.</summary>
public sealed class Rotate : Component
{
    /// <summary>Degrees a second.</summary>
    public float Speed { get; set; } = 1;

    protected override void OnFrame() => Transform.LocalRotation *= Quaternion.AboutZ(Speed * Clock.Delta);
}
