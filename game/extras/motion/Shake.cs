/*
 * Enabling starts a routine that moves the object about the place noted at creation, and both its
 * end and disabling put it back there.
 */
using System.Collections;

namespace Velvet.Extras;

/// <summary>Shakes its object for a moment when it is switched on.</summary>
public sealed class Shake : Component
{
    private const float Time = 1.2f;
    private const float Power = 2;

    private Vector3 place;

    protected override void OnCreate() => place = Transform.LocalPosition;
    protected override void OnEnabled() => StartRoutine(Tremble());

    protected override void OnDisabled()
    {
        StopAllRoutines();
        Transform.LocalPosition = place;
    }

    private IEnumerator Tremble()
    {
        for (var elapsed = Clock.Delta; elapsed <= Time; elapsed += Clock.Delta)
        {
            // Measured from the resting place, not the last one, so the offsets don't add up.
            Transform.LocalPosition = place + new Vector3(Offset(), Offset());
            yield return null;
        }
        Transform.LocalPosition = place;
    }

    /// <summary>
    /// Between 1 and 2 units either way, so no frame shows it at rest.
    /// </summary>
    private static float Offset() => RandomSource.Range(1, Power) * (RandomSource.Range(0, 2) == 0 ? 1 : -1);
}
