namespace Velvet.Developer;

/// <summary>Drifts slowly over its place, and begins again on the other side.</summary>
public sealed class Cloud : Component
{
    /// <summary>Units a frame, and the whole way.</summary>
    private const float Pace = 0.2f, Way = 700;

    private float start, passed, movegab;

    protected override void OnCreate()
    {
        start = Transform.LocalPosition.X;
        movegab = RandomSource.Range(0, 2) == 0 ? -Pace : Pace;
        passed = Way / 2;
    }

    protected override void OnFrame()
    {
        passed = (passed + Pace) % Way;
        Transform.LocalPosition = Transform.LocalPosition.WithX(start + (passed - Way / 2) * float.Sign(movegab));
    }
}
