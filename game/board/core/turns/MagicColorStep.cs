/*
 * Runs a routine for each listed magic cell whose piece has a colour. The piece spins and shrinks
 * to nothing, takes its new colour while it has no size, and spins back. The cell's panel, if it
 * has one, is marked as rotating meanwhile.
 */
using System.Collections;

namespace Velvet.BoardCore;

/// <summary>Turns the pieces on magic cells until they have another colour.</summary>
public sealed class MagicColorStep() : AnimatedStep(StepType.BearJump)
{
    private const float HalfTime = 0.3f;

    protected override void Start()
    {
        foreach (var cell in Board.m_ListMagicColorBoard)
        {
            if (cell.m_Item is { } item && item.m_Color != ColorType.None) Run(Change(cell, item));
        }
    }

    private static IEnumerator Change(Board cell, Item item)
    {
        var panel = cell.GetPanel<MagicColorPanel>();
        if (panel is not null) panel.IsRotate = true;
        EffectManager.Instance.MagicColorEffect(cell.GetBoardPos());
        yield return Turn(item, size: 0, angle: -360);
        gemRound.SoundManager.PlayEffect("mcolor", false, 1);
        item.SetColorRandomOther();
        yield return Turn(item, size: 1, angle: 360);
        if (panel is not null) panel.IsRotate = false;
        (item.Transform.LocalScale, item.Transform.LocalAngles) = (Vector3.One, Vector3.Zero);
        // Comes last, when the piece has its new colour and full size again.
        cell.m_MatchingCheck = true;
    }

    /// <summary>
    /// Scaling and spinning run side by side, so one turn lasts 0.3 seconds and the pair 0.6.
    /// </summary>
    private static Tween Turn(Item item, float size, float angle) => Tween.Sequence()
        .Append(Tween.Scale(item.Transform, size, HalfTime).Ease(Ease.Linear))
        .Join(Tween.RotateLocal(item.Transform, angle, HalfTime).Ease(Ease.Linear).FullTurn()).On(item);
}
