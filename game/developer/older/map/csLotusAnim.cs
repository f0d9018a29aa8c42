/*
 * Moves its object sideways around a resting place in an endless routine, with a new time, width
 * and first side for each round. The routine runs while the component is enabled; switching it off
 * ends the movement and restores the resting X.
 */
using System.Collections;

namespace Velvet.Developer;

/// <summary>Sways on the water, now more, now less.</summary>
public sealed class csLotusAnim : Component
{
    /// <summary>
    /// Taken once at creation. Both ends of each sway are measured from it, so the object does not
    /// drift away over many rounds.
    /// </summary>
    private float defaultLocalPosition;

    public float delay { get; init; } = 0.6f;
    public float minMoveRange { get; init; } = 3;
    public float maxMoveRange { get; init; } = 6;
    public float minTime { get; init; } = 1.6f;
    public float maxTime { get; init; } = 2.4f;

    protected override void OnCreate() => defaultLocalPosition = Transform.LocalPosition.X;
    protected override void OnEnabled() => StartRoutine(Sway());

    protected override void OnDisabled()
    {
        StopAllRoutines();
        Tween.KillOf(Transform);
        Transform.LocalPosition = Transform.LocalPosition.WithX(defaultLocalPosition);
    }

    private IEnumerator Sway()
    {
        while (true)
        {
            var time = RandomSource.Range(minTime, maxTime);
            // The sign chooses the first side. With a resting X of 100 and a range of 4 it goes to
            // 104, then to 96; with -4 the other way round. The next round starts from there,
            // without a stop in the middle.
            var range = RandomSource.Range(minMoveRange, maxMoveRange) * (RandomSource.Range(0, 2) == 0 ? 1 : -1);
            yield return Tween.Sequence()
                .Append(Tween.MoveLocalX(Transform, defaultLocalPosition + range, time).Ease(Ease.InOutQuad))
                .Append(Tween.MoveLocalX(Transform, defaultLocalPosition - range, time).Ease(Ease.InOutQuad));
            yield return Wait.Seconds(delay * RandomSource.Range(0.5f, 1.5f));
        }
    }
}
