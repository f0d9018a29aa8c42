namespace Velvet.Actions;

/// <summary>Moves by a way below the parent. It adds up with other moves by a way.</summary>
public class JxMoveBy(float duration, Vector3 position) : JxFiniteTimeAction(duration)
{
    public JxMoveBy(float duration, float x, float y, float z) : this(duration, new(x, y, z)) { }

    public Vector3 Position { get; set; } = position;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);
    public override JxFiniteTimeAction Reverse() => new JxMoveBy(Duration, -Position);

    private sealed class State(JxMoveBy action, SceneObject target) : JxRelativeMoveState(action, target)
    {
        private readonly Vector3 way = action.Position;

        protected override Vector3 OffsetAt(float t) => way * t;
    }
}
