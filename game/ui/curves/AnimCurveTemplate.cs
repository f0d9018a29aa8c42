/*
 * Advances the flights that AddInfo puts in the list and moves their objects. Once a frame OnFrame
 * adds the passed time to each flight, then hands it to Move or takes it off the list. The curves
 * serve all flights, while time, distances and callback lie in each AnimCurveInfo, so an info that
 * is listed twice would age twice as fast.
 */
using Velvet.Skeletons;

namespace Velvet.Ui;

/// <summary>Flies any number of objects along one set of curves, which run from 0 to 1 in the time of each flight.</summary>
public sealed class AnimCurveTemplate : Component
{
    public Curve? animX, animY, animScaleX, animScaleY, animRotationZ;

    /// <summary>Added to the way of each flight.</summary>
    public Vector2 targetOffset;

    private readonly List<AnimCurveInfo> curveInfos = [];

    public void AddInfo(AnimCurveInfo info) => curveInfos.Add(info);

    protected override void OnFrame()
    {
        // Going backwards, RemoveAt shifts only flights already visited, and one that a callback
        // adds waits for the next frame.
        for (var i = curveInfos.Count - 1; i >= 0; i--)
        {
            var flight = curveInfos[i];
            flight.timeCount += Clock.Delta;
            var hasArrived = flight.timeCount >= flight.duration;
            // Arrival is tested first, so a duration of 0 never reaches the division.
            if (!hasArrived && flight.curveObj != null) Move(flight, flight.timeCount / flight.duration);
            else curveInfos.RemoveAt(i);
            if (hasArrived) flight.endCallBack?.Invoke();
        }
    }

    private void Move(AnimCurveInfo flight, float t)
    {
        var at = flight.curveObj.Transform;
        var (position, scale) = (at.LocalPosition, at.LocalScale);
        at.LocalPosition = new(
            Value(animX, t, flight.startPos.X, flight.distanceX + targetOffset.X, position.X),
            Value(animY, t, flight.startPos.Y, flight.distanceY + targetOffset.Y, position.Y),
            position.Z);
        at.LocalScale = new(
            Value(animScaleX, t, flight.startScale.X, flight.scaleX, scale.X),
            Value(animScaleY, t, flight.startScale.Y, flight.scaleY, scale.Y),
            scale.Z);
        if (animRotationZ is { Count: > 0 }) at.LocalAngles = at.LocalAngles.WithZ(animRotationZ.At(t) * flight.rotationZ);
        // With 0.2, t = 0.9 gives 0.1 / 0.2 = 0.5; with 0 nothing fades, as t stays below 1.
        if (1 - t < flight.fadeOutTimePercentage) flight.curveObj.SetAlpha((1 - t) / flight.fadeOutTimePercentage);
    }

    /// <summary>A channel without keys stays as it is.</summary>
    private static float Value(Curve? curve, float t, float start, float change, float present) =>
        curve is { Count: > 0 } ? start + curve.At(t) * change : present;
}
