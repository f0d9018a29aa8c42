namespace Velvet.Extras;

/// <summary>The corners of a way through a scene, with its goal. Whoever walks it says at which corner.</summary>
public sealed class MoveTo : Component
{
    public Transform? goal;
    public int idx;

    public Vector3[] posArray { get; private set; } = [];

    protected override void OnFirstFrame() => posArray = [new(3, 0, 1.54f), new(2.55f, 0, -9.2f), new(-11.9f, 0, -3.04f)];
}
