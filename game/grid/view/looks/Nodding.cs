namespace Velvet.GridCore;

/// <summary>Moves a sign to and fro along the way that it shows.</summary>
internal sealed class Nodding : Component
{
    /// <summary>The furthest point.</summary>
    public Vector2 Way;

    /// <summary>Seconds for there and back.</summary>
    public float Length = 1.2f;

    public Vector3 Start;

    protected override void OnFrame() => Transform.LocalPosition = Start + Way * (0.5f - 0.5f * MathF.Cos(Clock.Now / Length * MathF.Tau));
}
