namespace Velvet.ChipCore;

/// <summary>How a chip comes to the cell that owns it. It lives below that cell, so its way is measured from there.</summary>
public partial class Chip
{
    /// <summary>World units a second, and by how many a fall gets faster each second.</summary>
    private const float VelocityLimit = 1000;
    private const float Acceleration = 2000;
    private const float FirstVelocity = 2;

    /// <summary>Nearer than this it does not begin to fall.</summary>
    private const float LeastFall = 0.1f;

    /// <summary>Its size as it falls and at rest.</summary>
    private static readonly Vector3 DropScale = new(1.05f, 1.2f, 1);
    internal static readonly Vector3 baseScale = new(1.1f, 1.1f, 1);

    /// <summary>On its way to its cell.</summary>
    [Fresh] public bool move { get; private set; }
    [Fresh] public float velocity;

    private bool isComingIn;

    /// <summary>Rests exactly in the middle of its cell.</summary>
    public bool IsHome => parentSlot != null && Way == Vector2.Zero;

    private Vector2 Way => Transform.LocalPosition.XY;

    /// <summary>Hides what of it is still behind the frame, until it lands.</summary>
    public void ComeIn() => StayInside(true);

    private void StayInside(bool isHidden)
    {
        isComingIn = isHidden;
        foreach (var picture in Owner.GetAllBelow<SpriteRenderer>(inactiveToo: true)) picture.MaskUse = isHidden ? MaskUse.Inside : MaskUse.None;
    }

    private void BeginFall()
    {
        (velocity, canMove) = (1, true);
        if (move) return;
        move = true;
        GameMain.main.gravity++;
    }

    private void EndFall()
    {
        if (!move) return;
        move = false;
        GameMain.main.gravity--;
    }

    private void RunDrop()
    {
        var level = GameMain.main;
        if (destroying || isCombineBomb || !(level.isPlaying || level.isGameResult || level.isFirstBoardSetting) || level.doingStartCameraTween
            || !level.CanIGravity() || !canMove) return;
        if (parentSlot == null || IsHome)
        {
            if (move) Land();
            return;
        }
        if (!move && Way.Length > LeastFall)
        {
            BeginFall();
            (velocity, Transform.LocalScale) = (FirstVelocity, DropScale);
        }
        velocity = MathF.Min(velocity + Acceleration * Clock.Delta, VelocityLimit);
        Fall();
    }

    private void Land()
    {
        EndFall();
        if (isComingIn) StayInside(false);
        (velocity, Transform.LocalScale) = (0, baseScale);
        SetBoundEffect();
    }

    private void Fall()
    {
        var (from, step, cell) = (Transform.Position, velocity * Clock.Delta, parentSlot);
        var (x, y) = (Snap(Way.X, step), Snap(Way.Y, step));
        var direction = new Vector2(-MathF.Sign(x), -MathF.Sign(y)).Normalized;
        Transform.LocalPosition = new(x + direction.X * step, y + direction.Y * step, Transform.LocalPosition.Z);
        if (x != 0 || y != 0) return;
        // The cell may hand it on at once: then it falls through without a stop.
        cell!.slot.slotGravity.GravityReaction();
        if (parentSlot != cell) Transform.Position = from;
    }

    private static float Snap(float distance, float step) => MathF.Abs(distance) < step ? 0 : distance;
}
