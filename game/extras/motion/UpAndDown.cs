using Velvet.Developer;

namespace Velvet.Extras;

/// <summary>A movement between two heights. It keeps count of where it has come to, so that no cycle carries its object away.</summary>
public abstract class UpAndDown : WorldObjectAnimation
{
    private Vector3 start;
    private float height;
    private Tween motion;

    /// <summary>Moves by whole units only.</summary>
    public bool Snapping { get; set; }

    protected void MoveBy(float distance, float seconds)
    {
        height += distance;
        motion.Kill();
        motion = Tween.MoveLocalY(Transform, height, seconds);
        if (Snapping) motion.Snap();
    }

    protected override void OnCreate()
    {
        start = Transform.LocalPosition;
        height = start.Y;
    }

    protected override void PutBack()
    {
        motion.Kill();
        Transform.LocalPosition = start;
        height = start.Y;
    }
}
