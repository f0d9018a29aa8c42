/*
 * Fly never moves this object: it makes a copy beside it, and the copy goes through JumpOut and
 * then FlyOn, which starts the base flight. The copy belongs to that one flight and is destroyed
 * when it ends, so several calls can overlap.
 */
using System.Collections;

namespace Velvet.Extras;

/// <summary>A copy of the icon first jumps out to a place where it is well seen, and flies from there.</summary>
public sealed class FlyPropJumpOut : FlyProp
{
    public required Transform jumpOutTarget { get; init; }
    public Vector3 jumpOutTargetScale = Vector3.One;

    /// <summary>Seconds.</summary>
    public float jumpOutTime = 0.6f;
    public float stillTimeBeforeFly = 1;

    public required Curve _jumpCurve { get; init; }
    public required Curve _scaleCurve { get; init; }

    public override void Fly(
        Action? flyItemGenerateOver = null, Action? flyOver = null, [Names<SceneObject>] string particlePath = "", bool addDelayInfo = true)
    {
        var jumping = Templates.Copy(this, Transform.Parent);
        jumping.item = item;
        // The routine runs on the copy, so switching this object off does not stop a jump under
        // way.
        jumping.StartRoutine(jumping.JumpOut(() => jumping.FlyOn(flyItemGenerateOver, flyOver, particlePath, addDelayInfo)));
    }

    private void FlyOn(Action? flyItemGenerateOver, Action? flyOver, [Names<SceneObject>] string particlePath, bool addDelayInfo)
    {
        base.Fly(flyItemGenerateOver, End, particlePath, addDelayInfo);
        Owner.Active = false;

        void End()
        {
            // The copy is gone before flyOver is called, or is at least marked for it.
            World.Destroy(Owner);
            flyOver?.Invoke();
        }
    }

    private IEnumerator JumpOut(Action then)
    {
        var (place, scale) = (Transform.Position, Transform.LocalScale);
        for (var time = 0f; time < jumpOutTime; time += Clock.Delta)
        {
            Show(time / jumpOutTime);
            yield return null;
        }
        // The loop ends short of a share of 1, and doesn't run at all if jumpOutTime is 0, so the
        // last place is set here.
        Show(1);
        yield return Wait.Seconds(stillTimeBeforeFly);
        then();

        void Show(float share)
        {
            Transform.Position = place + (jumpOutTarget.Position - place) * _jumpCurve.At(share);
            // The target scale multiplies the starting one: a target of 2 with the curve at 0.5
            // gives 1 + (2 - 1) * 0.5 = 1.5 times the start.
            Transform.LocalScale = scale * (Vector3.One + (jumpOutTargetScale - Vector3.One) * _scaleCurve.At(share));
        }
    }
}
