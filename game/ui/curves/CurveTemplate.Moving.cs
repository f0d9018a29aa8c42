/*
 * Turns a time on the curves into position, scale and turn of the target. Animation calls Move and
 * only then stores lastTime, which Change needs to still hold the time of the step before. Start
 * has to fill originalPos, originalScale and pathDir first.
 */
namespace Velvet.Ui;

/// <summary>Where the target is at a time of the curves. A channel without keys is left alone.</summary>
public sealed partial class CurveTemplate
{
    private Vector3 Way => new(info.distanceX, info.distanceY, info.distanceZ);

    private void Move(Transform target, float now)
    {
        var (position, scale) = (target.LocalPosition, target.LocalScale);
        if (info.moveTo)
        {
            // Start makes pathDir the way turned by 90 degrees at equal length: (3, 4) gives (-4,
            // 3), so path = 0.5 swings out by half the way's length.
            target.LocalPosition = info.path < 0 ? PlaceAt(now, position) : originalPos + pathDir * At(path, now) * info.pathRate + Way * At(dir, now);
            target.LocalScale = new(
                HasKeys(animScaleX) ? At(animScaleX, now) * info.scaleX * originalScale.X : scale.X,
                HasKeys(animScaleY) ? At(animScaleY, now) * info.scaleY * originalScale.Y : scale.Y,
                scale.Z);
        }
        else
        {
            target.LocalPosition = position + (info.path < 0
                ? new Vector3(Change(animX, now), Change(animY, now), Change(animZ, now)) * Way
                : pathDir * Change(path, now) * info.pathRate + Way * Change(dir, now));
            target.LocalScale = scale + new Vector3(Change(animScaleX, now) * info.scaleX, Change(animScaleY, now) * info.scaleY);
        }
        // The turn is set outright even when moveTo is off, so other turns about z are
        // overwritten.
        if (HasKeys(animRotationZ)) target.LocalAngles = target.LocalAngles.WithZ(At(animRotationZ, now) * info.rotationZ);
    }

    private Vector3 PlaceAt(float now, Vector3 position) => new(
        HasKeys(animX) ? originalPos.X + At(animX, now) * info.distanceX : position.X,
        HasKeys(animY) ? originalPos.Y + At(animY, now) * info.distanceY : position.Y,
        HasKeys(animZ) ? originalPos.Z + At(animZ, now) * info.distanceZ : position.Z);

    /// <summary>
    /// Going from 0.3 to 0.5 on a straight curve adds 0.2 of the way.
    /// </summary>
    private float Change(Curve? curve, float now) => At(curve, now) - At(curve, lastTime);

    private static bool HasKeys(Curve? curve) => curve is { Count: > 0 };
    private static float At(Curve? curve, float time) => curve?.At(time) ?? 0;
}
