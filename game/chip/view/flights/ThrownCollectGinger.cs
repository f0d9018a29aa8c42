/*
 * Sets up a bend and two sizes, the present one and the one that fits the goal, and blends between
 * them in flight.
 */
namespace Velvet.ChipCore;

/// <summary>A gingerman swells on his way and arrives as large as his goal.</summary>
public sealed class ThrownCollectGinger : ThrowCollectItem
{
    private const float GoalHeight = 60;

    private float size;
    private float goalSize;

    public override void SetupAnimation(Vector3 begin, Vector3 target, float duration, float delayTime)
    {
        controlPosition = (target + (begin - target) * 0.7f + new Vector3(0, 150, 0)).WithZ(begin.Z);
        // Read before the flight starts, as the flight overwrites the scale.
        size = Transform.LocalScale.X;
        var height = GetBelow<SpriteRenderer>()?.Bounds.Size.Y ?? GoalHeight;
        goalSize = GoalHeight / height * size;
        base.SetupAnimation(begin, target, duration, delayTime);
    }

    /// <summary>
    /// Both halves give 1.25 times size at 0.5, so nothing jumps. With size 1 and a height of 120,
    /// goalSize is 0.5, the scale on arrival.
    /// </summary>
    protected override float? SizeAt(float way) => way < 0.5f ? size + Arc(way) * 0.25f * size : goalSize + Arc(way) * (1.25f * size - goalSize);
}
