using Velvet.Actions;

namespace Velvet.Extras;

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
