namespace Velvet.Actions;

/// <summary>Goes round a centre below the parent by an angle, always turned outwards.</summary>
public sealed class JxRotateRoundTo(float duration, float radius, Vector3 center, float startAngle, float angleDuration) : JxFiniteTimeAction(duration)
{
    public float Radius { get; set; } = radius;
    public Vector3 Center { get; set; } = center;

    /// <summary>Where it begins, in degrees.</summary>
    public float StartAngle { get; set; } = startAngle;

    /// <summary>How far it goes, in degrees.</summary>
    public float AngleDuration { get; set; } = angleDuration;

    public override JxActionState? StartAction(SceneObject target) => new State(this, target);

    private sealed class State(JxRotateRoundTo action, SceneObject target) : JxOwnClockState(action, target)
    {
        private readonly JxRoundWay way = new(action.Center, action.StartAngle, action.AngleDuration);
        private readonly float radius = action.Radius;

        protected override void Show(Transform place, float share)
        {
            place.LocalPosition = way.At(share, radius);
            place.LocalRotation = way.Outwards(place.LocalPosition);
        }
    }
}

/// <summary>A way round a centre, in degrees.</summary>
internal readonly record struct JxRoundWay(Vector3 Center, float StartAngle, float AngleDuration)
{
    public Vector3 At(float share, float radius)
    {
        var angle = JxMathHelper.ToRadians(share * AngleDuration + StartAngle);
        return new(Center.X + radius * JxMathHelper.Cos(angle), Center.Y + radius * JxMathHelper.Sin(angle));
    }

    /// <summary>Turned away from the centre.</summary>
    public Quaternion Outwards(Vector3 place) =>
        Quaternion.AboutZ(System.MathF.Atan2(place.Y - Center.Y, place.X - Center.X) * Numbers.Degrees);
}
