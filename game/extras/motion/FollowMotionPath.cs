namespace Velvet.Extras;

/// <summary>Moves its object along a path, always as fast.</summary>
public sealed class FollowMotionPath : Component
{
    public MotionPath? motionPath { get; set; }

    /// <summary>A share of the length.</summary>
    public float startPosition { get; set; }

    /// <summary>Units a second; below 0 it goes backwards.</summary>
    public float speed { get; set; }
    public bool loop { get; set; }

    /// <summary>The share of the length that lies behind it.</summary>
    [Fresh] public float uv { get; private set; }

    protected override void OnFirstFrame()
    {
        uv = startPosition;
        if (motionPath == null) Enabled = false;
    }

    protected override void OnFixedInterval()
    {
        if (motionPath == null) return;
        uv += speed / motionPath.length * Clock.FixedInterval;
        if (loop) uv -= MathF.Floor(uv);
        else if (uv is < 0 or > 1) Enabled = false;
        Transform.Position = motionPath.PointOnNormalizedPath(uv);
        Transform.LookAt(Transform.Position + motionPath.NormalOnNormalizedPath(uv) * (speed > 0 ? 1 : -1));
    }
}
