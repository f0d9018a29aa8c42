namespace VelvetEngine;

/// <summary>The one thing that falls by itself: held until it is released, then it flies up in a push, spins, and comes down. It meets nothing.</summary>
public sealed class FallingBody : Component
{
    /// <summary>Speed that gravity adds each second, in world units.</summary>
    public const float Gravity = 9.81f;

    private bool isHeld = true;

    /// <summary>Divides a push: a push of 50 on a body of 5 lifts it by about five units.</summary>
    public float Mass { get; set; } = 5;

    public float GravityScale { get; set; } = 1;

    /// <summary>Stands still, whatever pushes it. A falling body that is held again loses its speed.</summary>
    public bool IsHeld
    {
        get => isHeld;
        set
        {
            isHeld = value;
            if (isHeld) Velocity = default;
        }
    }

    /// <summary>World units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float Spin { get; set; }

    /// <summary>Changes the speed at once.</summary>
    public void Push(Vector2 push)
    {
        if (!IsHeld) Velocity += push / Mass;
    }

    protected internal override void OnFixedInterval()
    {
        if (IsHeld) return;
        Velocity -= new Vector2(0, Gravity * GravityScale * Clock.FixedInterval);
        Transform.Position += (Vector3)(Velocity * Clock.FixedInterval);
        Transform.LocalRotation = Quaternion.AboutZ(Spin * Clock.FixedInterval) * Transform.LocalRotation;
    }
}
