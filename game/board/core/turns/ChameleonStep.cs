/*
 * Starts a routine for each cell with a chameleon: it waits out the animation and a short pause,
 * then gives the piece another colour.
 */
using System.Collections;

namespace Velvet.BoardCore;

/// <summary>Gives chameleons another colour.</summary>
public sealed class ChameleonStep() : AnimatedStep(StepType.MagicColor)
{
    private const float Pause = 0.05f;

    protected override void Start()
    {
        foreach (var cell in MatchMgr.m_ListBoard)
        {
            if (cell.m_Item is ChameleonItem chameleon) Run(Change(cell, chameleon));
        }
    }

    private static IEnumerator Change(Board cell, ChameleonItem chameleon)
    {
        yield return Wait.Seconds(chameleon.Animation_Change() + Pause);
        chameleon.SetColorRandomOther();
        yield return Wait.Seconds(Pause);
        // Set after the recolouring, so that a check meets the new colour.
        cell.m_MatchingCheck = true;
    }
}
