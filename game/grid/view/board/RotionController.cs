namespace Velvet.GridCore;

/// <summary>Turns what flies into the direction in which it flies.</summary>
public sealed class RotionController : Component
{
    private const float LeastStep = 0.001f;

    [Fresh] private Vector2 last;

    /// <summary>Begins at the present place, to which the thing may have come without flying.</summary>
    public void InitPosition() => last = PlaceNow();

    protected override void OnFirstFrame() => InitPosition();

    protected override void OnFrame()
    {
        var step = PlaceNow() - last;
        if (step.Length < LeastStep) return;
        Transform.LocalAngles = new(0, 0, Vector2.SignedAngle(Vector2.Up, step));
        InitPosition();
    }

    private Vector2 PlaceNow() => new(Transform.Position.X, Transform.Position.Y);
}
