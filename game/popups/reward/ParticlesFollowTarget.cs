namespace Velvet.Popups;

/// <summary>
/// Leads particles from where its object stood at first to where the target did. Each bows aside by its own number, so that a stream
/// fans out and closes again.
/// </summary>
public sealed class ParticlesFollowTarget : SteeredParticles
{
    private const float LeastWay = 0.00001f;

    private Vector3 sourcePosition, delta, normal;

    public required SceneObject targetTransform { get; init; }

    protected override void OnCreate()
    {
        sourcePosition = Transform.Position;
        delta = targetTransform.Transform.Position - sourcePosition;
        var length = delta.XY.Length;
        normal = length > LeastWay ? new Vector3(-delta.Y, delta.X) / length : Vector3.Zero;
    }

    protected override void Steer(ref Particle particle)
    {
        var (way, side) = (Numbers.Clamp01(particle.Age), 1 - 2 * particle.Age);
        particle.Position = sourcePosition + delta * way + normal * particle.Custom.X * (1 - side * side);
    }
}
