using System.Collections;
using System.Runtime.CompilerServices;

namespace Velvet.ChipCore;

/// <summary>Movements that no level plays: two that draw the eye, and one that follows a push.</summary>
public partial class Chip
{
    private const string Hint = "isHint";
    private const float LeanWay = 14;

    private Vector3 push;
    private Routine? pushed;

    /// <summary>World units a second by which it is knocked out of its cell; it swings back by itself.</summary>
    [Fresh]
    public Vector3 impulse
    {
        get => push;
        set
        {
            // Setting no push does not stop a chip that is on its way: it swings home by itself.
            push = value;
            if (push == Vector3.Zero || parentSlot == null) return;
            pushed?.Stop();
            pushed = StartRoutine(KnockBack(parentSlot.Transform.Position));
        }
    }

    [ModuleInitializer]
    internal static void TeachHint() =>
        LookAnimator.Teach(Hint, static look => Tween.Scale(look, 1.12f, 0.3f).Ease(Ease.InOutSine).Loop(backAndForth: true));

    /// <summary>Pulses until something happens on the board.</summary>
    public void Flashing(int eventCount) => StartRoutine(Flash(eventCount));

    /// <summary>Leans to a side, again and again, until something happens on the board. Nothing falls meanwhile, so the level ends it, also when the chip goes.</summary>
    public void CloseToYou(int eventCount, Vector3 dir) => GameMain.main.StartRoutine(Lean(eventCount, dir));

    private IEnumerator Flash(int eventCount)
    {
        aniController?.SetTrigger(Hint);
        while (GameMain.main.eventCount == eventCount) yield return null;
        aniController?.Stop(Hint);
    }

    private IEnumerator Lean(int eventCount, Vector3 dir)
    {
        var (cell, scale, angles, place) = (parentSlot, Transform.LocalScale, Transform.LocalAngles, Transform.LocalPosition);
        GameMain.main.isLockDrop = true;
        var lean = Tween.Sequence()
            .Append(Tween.Scale(Transform, 1.3f, 0.3f))
            .Append(Tween.MoveLocal(Transform, place + dir * LeanWay, 0.5f).Loop(6, backAndForth: true))
            .Append(Tween.Scale(Transform, scale, 0.3f));
        while (GameMain.main.eventCount == eventCount && parentSlot == cell) yield return null;
        lean.Kill();
        GameMain.main.isLockDrop = false;
        if (parentSlot == cell) (Transform.LocalScale, Transform.LocalAngles, Transform.LocalPosition) = (scale, angles, place);
    }

    private IEnumerator KnockBack(Vector3 home)
    {
        StopBounceEffect();
        BeginFall();
        // It does not fall home meanwhile.
        canMove = false;
        var away = Vector3.Zero;
        do
        {
            yield return null;
            var step = Clock.Delta;
            away = (away + push * step) * (1 - step);
            push = (push * (1 - step) - away) * (1 - 6 * step);
            Transform.Position = home + away;
        }
        while (away.Length >= 2 * Clock.Delta || push.Length >= 2);
        push = Vector3.Zero;
        (Transform.Position, Transform.LocalScale, canMove) = (home, baseScale, true);
        EndFall();
    }
}
