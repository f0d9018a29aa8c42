/*
 * Builds scale effects and curved flights as actions and returns them without running them. The
 * jelly and notice effects turn a table of steps into a chain of scalings, each worked out from
 * the scale that the target has at the call. The flights draw control points at random in world
 * space, then convert them to the space of the given transform.
 */
namespace Velvet.Actions;

/// <summary>Ready-made actions for effects that come again and again. The caller runs them; sizes count from the target's scale at the call.</summary>
public static class EffectUtil
{
    /// <summary>
    /// Each step gives seconds and the factors for X and Y. The last one is 1, 1, so the target
    /// comes to rest at its own width and height after about 0.66 seconds.
    /// </summary>
    private static readonly Step[] Pop =
        [new(0.2f, 1.1f, 1.05f), new(0.0833f, 0.95f, 0.85f), new(0.0833f, 1, 1.05f), new(0.125f, 0.95f, 0.95f), new(0.167f, 1, 1)];

    private static readonly Step[] Jelly =
        [new(0.2f, 1.03f, 1), new(0.0833f, 0.97f, 0.87f), new(0.0833f, 1, 1.03f), new(0.125f, 0.97f, 0.97f), new(0.167f, 1, 1)];

    /// <summary>
    /// One round takes 2.6 seconds and closes at 1, 1, so the next begins without a jump.
    /// </summary>
    private static readonly Step[] Notice =
    [
        new(0.36666667f, 1.0449501f, 0.95163697f), new(0.36666667f, 1, 1),
        new(0.4f, 1.0449501f, 0.95163697f), new(0.36666667f, 1, 1),
        new(0.2f, 1.0910101f, 0.88392866f), new(0.23333333f, 0.8890122f, 1.0892857f),
        new(0.16666667f, 1.1764706f, 0.79985124f), new(0.16666667f, 0.92119867f, 1.0721728f),
        new(0.2f, 1.0443951f, 0.93526787f), new(0.13333334f, 1, 1),
    ];

    /// <summary>Pops in like jelly; the target is hidden at once.</summary>
    public static JxSequence CreateJellyPopAction(SceneObject target, float delay, JxFiniteTimeAction? endCall = null)
    {
        // Read before the target is hidden, because every step multiplies this scale; taken
        // afterwards it would be zero and the target would never show. The target must therefore
        // have its resting size when this is called.
        var scale = target.Transform.LocalScale;
        target.Transform.LocalScale = Vector3.Zero;
        return After(delay, Eased(Pop, scale, 1), endCall);
    }

    /// <summary>Wobbles like jelly.</summary>
    public static JxSequence CreateJellyAction(SceneObject target, float delay, float timeScale = 1, JxFiniteTimeAction? endCall = null) =>
        After(delay, Eased(Jelly, target.Transform.LocalScale, timeScale), endCall);

    /// <summary>Shrinks away.</summary>
    public static JxSequence CreateJellyPopOutAction(SceneObject target, float delay) => ShrinkAfter(delay, 0.1f);

    public static JxSequence CreateJellySlowPopOutAction(SceneObject target, float delay) => ShrinkAfter(delay, 0.3f);

    /// <summary>Breathes without end: wide and low, then narrow and high.</summary>
    public static JxRepeatForever CreateBreatheEffect(SceneObject target, float scale1, float scale2, float duration)
    {
        var scale = target.Transform.LocalScale;
        // The factors swap axes between the halves: with 1.1 and 0.9 a target of size 1, 1 goes to
        // 1.1, 0.9 and then to 0.9, 1.1. One breath lasts twice the duration, and the resting size
        // is no stop on the way.
        return new JxRepeatForever(
            Even(new JxScaleTo(duration, scale.X * scale1, scale.Y * scale2, scale.Z)),
            Even(new JxScaleTo(duration, scale.X * scale2, scale.Y * scale1, scale.Z)));
    }

    /// <summary>Wobbles for attention without end.</summary>
    public static JxRepeatForever CreateNoticeAction(SceneObject target)
    {
        var scale = target.Transform.LocalScale;
        return new JxRepeatForever([.. Notice.Select(step => step.From(scale, 1))]);
    }

    /// <summary>Draws a control point at random; both places are the same point.</summary>
    public static void BesizeControlPos(Vector3 startPos, Vector3 endPos, BesizeControlConfig config, out Vector3 middlePos1, out Vector3 middlePos2, bool left)
    {
        var offset = RandomSource.Range(config.MinAngle, config.MaxAngle);
        var (dx, dy) = (endPos.X - startPos.X, endPos.Y - startPos.Y);
        // Direction of the straight line in whole degrees, the fraction cut off towards zero: 44.9
        // becomes 44. Equal places give 0 here and a distance of 0, so the control point falls on
        // the start.
        var angle = (int)(MathF.Atan2(dy, dx) * 180 / MathF.PI);
        var ratio = RandomSource.Range(config.MinDistRatio, config.MaxDistRatio);
        // The share is capped at the whole way but keeps its sign: on a way of 10, a ratio of 0.5
        // gives 5 and one of -1.5 gives -10.
        var dist = MathF.Sqrt(dx * dx + dy * dy) * MathF.Min(MathF.Abs(ratio), 1) * (ratio < 0 ? -1 : 1);
        // From 0, 0 to 10, 0 with an offset of 30 and a distance of 5, left gives about 4.33, 2.5
        // and right 4.33, -2.5.
        var (sin, cos) = MathF.SinCos((left ? angle + offset : angle - offset) * Numbers.Radians);
        middlePos1 = middlePos2 = new(startPos.X + cos * dist, startPos.Y + sin * dist);
    }

    /// <summary>A flight with one bend, from and to places of the world, for a child of <paramref name="targetTF"/>.</summary>
    public static JxBezierTo CreateBesizeAction(Transform targetTF, Vector3 startPos, Vector3 endPos, float showTime, BesizeControlConfig config)
    {
        BesizeControlPos(startPos, endPos, config, out var middle, out _, IsLeft());
        return Flight(targetTF, middle, middle, endPos, showTime);
    }

    /// <summary>A flight with two bends on the same side.</summary>
    public static JxBezierTo CreateBesizeAction(
        Transform targetTF, Vector3 startPos, Vector3 endPos, float showTime, BesizeControlConfig config, BesizeControlConfig config2)
    {
        // Drawn once for both points; a draw for each could put them on opposite sides and bend
        // the flight like an S.
        var left = IsLeft();
        BesizeControlPos(startPos, endPos, config, out var first, out _, left);
        BesizeControlPos(startPos, endPos, config2, out var second, out _, left);
        return Flight(targetTF, first, second, endPos, showTime);
    }

    private static bool IsLeft() => JxRandom.GetRandomInt(1, 2) > 1;

    private static JxBezierTo Flight(Transform space, Vector3 first, Vector3 second, Vector3 end, float seconds) =>
        new(seconds, new(Flat(space, first), Flat(space, second), Flat(space, end)));

    /// <summary>
    /// Z is dropped after the conversion, so the path is flat in the space of the parent, even when
    /// that is turned in the world.
    /// </summary>
    private static Vector3 Flat(Transform space, Vector3 place) => space.PointToLocal(place).WithZ(0);

    /// <summary>
    /// The end size is fixed and does not depend on the target's scale.
    /// </summary>
    private static JxSequence ShrinkAfter(float delay, float seconds) => new(new JxDelayTime(delay), new JxScaleTo(seconds, 0.1f, 0, 0));

    private static JxSequence After(float delay, IEnumerable<JxFiniteTimeAction> steps, JxFiniteTimeAction? endCall) =>
        new([new JxDelayTime(delay), .. steps, .. endCall is null ? Array.Empty<JxFiniteTimeAction>() : [endCall]]);

    private static IEnumerable<JxFiniteTimeAction> Eased(Step[] steps, Vector3 scale, float timeScale) =>
        steps.Select(step => Even(step.From(scale, timeScale)));

    private static JxEaseIn Even(JxScaleTo action) => new(action, 1);

    /// <summary>One size on the way, as factors of the target's own.</summary>
    private readonly record struct Step(float Seconds, float X, float Y)
    {
        /// <summary>
        /// A larger time scale makes the step slower: 0.2 seconds at 2 take 0.4. For a scale of 2,
        /// 2 the factors 1.1 and 1.05 give 2.2 and 2.1, while Z goes to 1 whatever it was.
        /// </summary>
        public JxScaleTo From(Vector3 scale, float timeScale) => new(Seconds * timeScale, scale.X * X, scale.Y * Y, 1);
    }
}
