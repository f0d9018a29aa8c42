namespace Velvet.Actions;

/// <summary>Goes round a centre below the parent while it comes nearer, and springs back a little in the end. It turns outwards slowly.</summary>
public sealed class JxRotateMoveRoundTo(float duration, float radius, float radiusOri, Vector3 center, float startAngle, float angleDuration)
    : JxFiniteTimeAction(duration)
{
    /// <summary>The share of the time after which it springs back.</summary>
    private const float Turn = 0.85f;

    private const float SpringBack = 1.5f;
    private const float MostDegreesAStep = 0.3f;
    private const float SameTurn = 0.999999f;

    /// <summary>The least distance from the centre.</summary>
    public float Radius { get; set; } = radius;

    /// <summary>The distance at the start.</summary>
    public float RadiusOri { get; set; } = radiusOri;

    public Vector3 Center { get; set; } = center;
    public float StartAngle { get; set; } = startAngle;
    public float AngleDuration { get; set; } = angleDuration;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);

    private sealed class State(JxRotateMoveRoundTo action, SceneObject target) : JxOwnClockState(action, target)
    {
        private readonly JxRoundWay way = new(action.Center, action.StartAngle, action.AngleDuration);
        private readonly float approach = action.RadiusOri - action.Radius;
        private float radius = action.RadiusOri;

        protected override void Show(Transform place, float share)
        {
            var step = approach * Clock.Delta / Duration;
            radius += share < Turn ? -step / Turn : step * SpringBack;
            place.LocalPosition = way.At(share, radius);
            place.Rotation = TurnTowards(place.LocalRotation, way.Outwards(place.LocalPosition));
        }

        private static Quaternion TurnTowards(Quaternion from, Quaternion to)
        {
            if (Quaternion.Dot(from, to) > SameTurn) return to;
            var angle = Quaternion.Angle(from, to);
            return angle > 0 ? Quaternion.Slerp(from, to, MathF.Min(1, MostDegreesAStep / angle)) : to;
        }
    }
}
