/*
 * Sends the trail from where it is to the pointer's place along a Bézier curve with a random bend.
 * OnFrame starts RunTo when the pointer goes down, and in every frame turns the trail to face the
 * step it made since the last one. RunTo draws an angle and a distance, makes one control point
 * from them and leaves the movement to a JxBezierTo action.
 */
using JxCore.Effects;
using Velvet.Actions;

namespace Velvet.Developer;

/// <summary>Sends a trail to wherever the pointer goes down, on a way that bends by chance.</summary>
public sealed class TrailTest : Component
{
    private const float FlightTime = 0.6f;

    private static readonly TrailConfig Bend = new(30, 100, 0.3f, 1);

    private Vector3 lastPos;

    public Transform? trail;

    /// <summary>Shows what pulls at the way.</summary>
    public Transform? controllerPoint;

    /// <summary>
    /// Needs trail to be set, which OnFrame checks before it calls.
    /// </summary>
    public void RunTo(Vector3 startPos, Vector3 endPos, float showTime, TrailConfig config)
    {
        var offset = RandomSource.Range(config.MinAngle, config.MaxAngle) * (JxRandom.GetRandomInt(1, 2) == 2 ? -1 : 1);
        var way = endPos - startPos;
        var posAngle = MathF.Atan2(way.Y, way.X) * Numbers.Degrees;
        JxDebug.LogFormat("angle:   {0},  posAngle:  {1}", offset, posAngle);
        var ratio = Numbers.Clamp01(RandomSource.Range(config.MinDistRatio, config.MaxDistRatio));
        var (sin, cos) = MathF.SinCos((offset + (int)posAngle) * Numbers.Radians);
        // The bend is measured from the start: for a way of (4, 0), an offset of 90 degrees and a
        // ratio of 0.5 it lies at start + (0, 2).
        var bend = (startPos + new Vector3(cos, sin, 0) * (ratio * way.Length)).WithZ(0);
        if (controllerPoint != null) controllerPoint.LocalPosition = bend;
        // The same point serves as both control points, so a single mark is enough to show it.
        trail!.Owner.RunAction(new JxBezierTo(showTime, new(bend, bend, endPos)));
    }

    protected override void OnFrame()
    {
        if (trail == null) return;
        if (Pointer.WentDown && Camera.Main is { } camera) RunTo(trail.LocalPosition, camera.ScreenToWorld(Pointer.Position).WithZ(0), FlightTime, Bend);
        var way = trail.LocalPosition - lastPos;
        if (way != Vector3.Zero) trail.LocalRotation = Quaternion.AboutZ(MathF.Atan2(way.Y, way.X) * Numbers.Degrees);
        lastPos = trail.LocalPosition;
    }
}
