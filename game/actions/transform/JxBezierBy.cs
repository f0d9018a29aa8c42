namespace Velvet.Actions;

/// <summary>The bend of a flight: two points that pull at it, and its end.</summary>
public readonly record struct JxBezierConfig(Vector3 ControlPoint1, Vector3 ControlPoint2, Vector3 EndPosition)
{
    public JxBezierConfig From(Vector3 start) => new(ControlPoint1 - start, ControlPoint2 - start, EndPosition - start);
}

/// <summary>Flies along a curve whose points count from the start.</summary>
public class JxBezierBy(float duration, JxBezierConfig config) : JxFiniteTimeAction(duration)
{
    public JxBezierConfig Config { get; set; } = config;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target, Config);

    public override JxFiniteTimeAction Reverse()
    {
        var end = Config.EndPosition;
        return new JxBezierBy(Duration, new(Config.ControlPoint2 - end, Config.ControlPoint1 - end, -end));
    }

    protected sealed class State(JxBezierBy action, SceneObject target, JxBezierConfig curve) : JxRelativeMoveState(action, target)
    {
        protected override Vector3 OffsetAt(float t) =>
            JxSplineMath.CubicBezier(Vector3.Zero, curve.ControlPoint1, curve.ControlPoint2, curve.EndPosition, t);
    }
}

/// <summary>Flies along a curve whose points lie below the target's parent.</summary>
public sealed class JxBezierTo(float duration, JxBezierConfig config) : JxBezierBy(duration, config)
{
    public override JxActionState? StartAction(SceneObject target) => new State(this, target, Config.From(target.Transform.LocalPosition));
}
