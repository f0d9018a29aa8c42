namespace Velvet.BoardCore;

/// <summary>A spark that flickers at the end of a fuse.</summary>
public sealed class Fuse : Component
{
    private const float Flickers = 11;

    private float phase;

    public float Size { get; init; } = 1;

    protected override void OnCreate() => phase = 10 * Rhythm.Next();

    protected override void OnFrame()
    {
        var time = phase + Clock.Now * Flickers;
        // The two beats hardly ever coincide, so the spark flickers as irregularly as fire.
        var size = Size * (1 + 0.22f * float.Sin(time * 2.1f) + 0.16f * float.Sin(time * 5.3f));
        Transform.LocalScale = new(size, size, 1);
        Transform.LocalAngles = new(0, 0, 25 * float.Sin(time));
    }
}
