using System.Collections;

namespace Velvet.BoardCore;

/// <summary>
/// The way of a butterfly: around a big circle, onto a smaller one inside it, and off along a tangent to its goal.
/// It rises as it circles and sinks on the straight part.
/// </summary>
public partial class ButterFlyItem
{
    private const float Step = 0.02f;
    private const float AngleStep = 10;

    /// <summary>Where on the big circle the small one touches it, in degrees from the take-off.</summary>
    private const float TouchAngle = 180 + 138.11217f;
    private const float SmallShare = 0.6f;
    private const float GoalRadius = 0.001f;

    /// <summary>The least radius of the big circle, which gets smaller the nearer to the middle column a flight begins.</summary>
    private const float LeastRadius = 0.5f;

    /// <summary>After so many seconds any flight has arrived.</summary>
    private const float LongestFlight = 3;

    /// <summary>How it flies.</summary>
    public Settings settings { get; init; } = new();

    /// <summary>A factor for its speed.</summary>
    public float percentVel { get; init; } = 1;

    /// <summary>The parts of its way.</summary>
    public enum State
    {
        BigCircle,
        SmallCircle,
        Line,
    }

    [Copied]
    public sealed class Settings
    {
        public float bigRadiusNormalized = 0.4f;
        public GPUtils.FloatRange altutudeScale = new(1, 1.5f);
        public float maxAltitude = 1;
        public float timeToMaxAltitude = 0.25f;

        /// <summary>In turns of the small circle.</summary>
        public GPUtils.FloatRange smallExitDistanceRange = new(0.3f, 0.7f);

        // Speed gained a step.
        public CurveParameters bigCircleAccelerationCurve = new(), smallCircleAccelerationCurve = new(), lineAccelerationCurve = new();

        // The start, end and chance of the latest flight. A start or chance that is overridden is taken from here; the end is only noted.
        public bool overrideStartPosition, overrideEndPosition, overrideT;
        public Vector3 startPosition, endPosition;
        public float t;

        public float Gain(State state, float time) => (state switch
        {
            State.BigCircle => bigCircleAccelerationCurve,
            State.SmallCircle => smallCircleAccelerationCurve,
            _ => lineAccelerationCurve,
        }).Evaluate(time);
    }

    /// <summary>A number that changes over some seconds within its range.</summary>
    [Copied]
    public sealed class CurveParameters
    {
        public Curve curve = Curve.Through((0, 0), (1, 1));
        public GPUtils.FloatRange range = new(0.25f, 0.25f);
        public float duration = 1;

        public float Evaluate(float time) => range.Lerp(curve.At(time / duration));
    }

    /// <summary>One possible way; angles in degrees.</summary>
    private readonly record struct Trajectory(
        Vector3 BigCenter, Vector3 BigStart, float BigRadius, float BigExitAngle,
        Vector3 SmallCenter, Vector3 SmallStart, float SmallRadius, float SmallExitAngle, Vector3 LineStart);

    /// <summary>Takes off; <paramref name="Complete"/> is called on arrival, whatever comes between.</summary>
    public Routine? InitFly(Vector3 start, Vector3 end, Action Complete) => StartRoutine(Fly(start, end, Complete));

    private IEnumerator Fly(Vector3 start, Vector3 end, Action arrived)
    {
        if (settings.overrideStartPosition) start = settings.startPosition;
        else settings.startPosition = start;
        if (!settings.overrideEndPosition) settings.endPosition = end;
        var latest = Clock.Now + LongestFlight;
        var (speed, height) = (0f, 0f);
        if (ChooseWay(start, end) is { } way)
        {
            foreach (var (state, centre, from, radius, exit) in new[]
            {
                (State.BigCircle, way.BigCenter, way.BigStart, way.BigRadius, way.BigExitAngle),
                (State.SmallCircle, way.SmallCenter, way.SmallStart, way.SmallRadius, way.SmallExitAngle),
            })
            {
                var time = 0f;
                for (var angle = 0f; angle <= exit && Clock.Now < latest; angle += percentVel * speed / radius * Numbers.Degrees * Step)
                {
                    var spoke = Quaternion.AboutZ(angle) * from;
                    Place(centre + spoke * radius, new(-spoke.Y, spoke.X), height += settings.maxAltitude / settings.timeToMaxAltitude * 0.5f);
                    speed += settings.Gain(state, time);
                    time += percentVel * Step;
                    yield return null;
                }
            }
            start = way.LineStart;
        }
        var (line, top, onLine) = (end - start, float.Min(height, settings.maxAltitude), 0f);
        for (var distance = 0f; distance <= line.Length && Clock.Now < latest; distance += percentVel * speed * Step)
        {
            Place(start + line.Normalized * distance, line.XY, top * (1 - distance / line.Length));
            speed += settings.Gain(State.Line, onLine);
            onLine += percentVel * Step;
            yield return null;
        }
        arrived();
    }

    /// <summary>Turns its back to a direction.</summary>
    public void SetDirection(Vector2 direction) => Look.Transform.LocalAngles = new(0, 0, GPUtils.SignedAngle(new(0, -1), direction));

    private void Place(Vector3 position, Vector2 direction, float height)
    {
        var size = settings.altutudeScale.Lerp(height / settings.maxAltitude);
        // It keeps its depth, in front of the pieces that it flies over.
        (Transform.Position, Transform.LocalScale) = (new(position.X, position.Y, Transform.Position.Z), new(size, size, size));
        SetDirection(-direction);
    }

    /// <summary>The way that leaves the small circle nearest to an angle drawn by chance, so that no two flights look alike.</summary>
    private Trajectory? ChooseWay(Vector3 start, Vector3 end)
    {
        if (!settings.overrideT) settings.t = 1 - RandomSource.Range(0f, 1f);
        var wished = settings.smallExitDistanceRange.Lerp(1 - settings.t) * 360;
        Trajectory? best = null;
        for (var angle = 0f; angle < 360; angle += AngleStep)
        {
            if (TrajectoryFromAngle(angle, start, end) is not { } way) continue;
            if (best is null || MathF.Abs(way.SmallExitAngle - wished) < MathF.Abs(best.Value.SmallExitAngle - wished)) best = way;
        }
        return best;
    }

    /// <summary>None when the goal lies within the small circle.</summary>
    private Trajectory? TrajectoryFromAngle(float angle, Vector3 start, Vector3 end)
    {
        var radius = float.Max(MathF.Abs(start.X * settings.bigRadiusNormalized), LeastRadius);
        var direction = Quaternion.AboutZ(angle) * new Vector3(1, 0, 0);
        var centre = start + direction * radius;
        var smallDirection = Quaternion.AboutZ(angle + TouchAngle) * new Vector3(1, 0, 0);
        var small = new Circle { radius = radius * SmallShare, position = centre + smallDirection * (radius * (1 - SmallShare)) };
        if (Vector3.Distance(small.position, end) < small.radius + GoalRadius) return null;

        var exit = GPUtils.FindOuterTangents(small, new Circle { radius = GoalRadius, position = end }).c1Tan1;
        var touch = small.position + smallDirection * small.radius;
        return new(
            centre,
            -direction,
            radius,
            Turn(-direction, touch - centre),
            small.position,
            smallDirection,
            small.radius,
            Turn(smallDirection, exit - small.position),
            exit);
    }

    /// <summary>Degrees from one direction to another, against the clock.</summary>
    private static float Turn(Vector3 from, Vector3 to)
    {
        var angle = GPUtils.SignedAngle(from.XY, to.XY);
        return angle < 0 ? angle + 360 : angle;
    }
}
