/*
 * Adds hops to a straight move: a state knows the whole way and gives the offset for any t.
 * JxJumpBy takes the way as given, JxJumpTo works it out when it starts.
 */
using Velvet.Actions;

namespace Velvet.Extras;

/// <summary>Moves by a way in a number of hops, each so much higher than the straight line.</summary>
public class JxJumpBy(float duration, Vector3 position, float height, int jumps) : JxFiniteTimeAction(duration)
{
    public Vector3 Position { get; set; } = position;
    public float Height { get; set; } = height;
    public int Jumps { get; set; } = jumps;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target, Position);
    public override JxFiniteTimeAction Reverse() => new JxJumpBy(Duration, -Position, Height, Jumps);

    protected sealed class State(JxJumpBy action, SceneObject target, Vector3 way) : JxRelativeMoveState(action, target)
    {
        private readonly float height = action.Height;
        private readonly int jumps = action.Jumps;

        protected override Vector3 OffsetAt(float t)
        {
            // The parabola is 0 at share 0 and 1 and reaches height at 0.5. With two jumps of 50,
            // t = 0.25 is 50 above the line, while t = 0.5 and t = 1 are on it.
            var share = jumps * t % 1;
            return way * t + new Vector3(0, 4 * height * share * (1 - share));
        }
    }
}

/// <summary>Hops to a place below the parent.</summary>
public sealed class JxJumpTo(float duration, Vector3 position, float height, int jumps) : JxJumpBy(duration, position, height, jumps)
{
    /// <summary>
    /// Measured at the start: from x = 10 to x = 30 the way is 20.
    /// </summary>
    public override JxActionState? StartAction(SceneObject target) => new State(this, target, Position - target.Transform.LocalPosition);
}
