/*
 * Moves an object from one local position to another in an arc and destroys it at the end.
 * CreateRender places the object below its parent, makes sure that it has a Trail and calls RunTo,
 * which starts CurveAction and sets the time of destruction. Apart from that, OnFrame turns the
 * transform in trail by comparing its position with that of the frame before.
 */
using System.Collections;

namespace JxCore.Effects;

/// <summary>Flies in an arc, faces the way it goes, and is gone when it has arrived.</summary>
public sealed class Trail : Component
{
    private const float FlightTime = 0.6f;

    private Vector3 lastPos;

    /// <summary>What is turned along the way.</summary>
    public Transform? trail;

    /// <summary>Sends an object from one place below a parent to another.</summary>
    public static void CreateRender(Transform parent, Vector3 startPos, Vector3 endPos, SceneObject go) =>
        CreateRender(parent, startPos, endPos, 0, FlightTime, default, go);

    public static void CreateRender(Transform parent, Vector3 startPos, Vector3 endPos, float delayTime, float showTime, TrailConfig config, SceneObject go)
    {
        go.Transform.LocalPosition = startPos;
        // The local position is kept, so startPos and endPos both count in the parent's space.
        go.Transform.SetParent(parent, keepWorld: false);
        go.GetOrAdd<Trail>().RunTo(startPos, endPos, delayTime, showTime, config);
    }

    public static Vector3 interpolatePoint(Vector3 startPos, Vector3 endPos, float ratio) => startPos + (endPos - startPos) * ratio;

    public void RunTo(Vector3 startPos, Vector3 endPos, float delayTime, float showTime, TrailConfig config)
    {
        StartRoutine(CurveAction(startPos, endPos, Vector2.Up, delayTime, showTime));
        // Delay and flight together, so the object goes when the routine has run out. The caller
        // must not need it afterwards.
        World.Destroy(Owner, delayTime + showTime);
    }

    public IEnumerator CurveAction(Vector3 startPosition, Vector3 endPosition, Vector3 bending, float delayTime, float timeToTravel)
    {
        yield return Wait.Seconds(delayTime);
        // With a travel time of zero the body never runs, so the division below is never by zero.
        for (var passed = 0f; passed < timeToTravel; passed += Clock.Delta)
        {
            var share = passed / timeToTravel;
            // The sine is 0 at both ends and 1 halfway: from (0, 0) to (4, 0) with a bend of one
            // unit up, the middle is (2, 1).
            Transform.LocalPosition = interpolatePoint(startPosition, endPosition, share) + bending * MathF.Sin(share * MathF.PI);
            yield return null;
        }
    }

    protected override void OnFrame()
    {
        if (trail == null) return;
        var way = trail.LocalPosition - lastPos;
        // Standing still keeps the last heading; the angle of a zero vector is 0 and would turn
        // the object back to the right.
        if (way != Vector3.Zero) trail.LocalRotation = Quaternion.AboutZ(MathF.Atan2(way.Y, way.X) * Numbers.Degrees);
        lastPos = trail.LocalPosition;
    }
}
