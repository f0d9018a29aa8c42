namespace Velvet.ChipCore;

/// <summary>Chains of ribbons.</summary>
public sealed partial class BoardManager
{
    /// <summary>Whether no other knot is left in the chain of a ribbon.</summary>
    public static bool CheckCanRemoveRibbonBlock(Ribbon? startRibbon) =>
        startRibbon != null && IsFreeOfKnots(startRibbon, startRibbon.prevRibbon) && IsFreeOfKnots(startRibbon, startRibbon.nextRibbon);

    /// <summary>
    /// Ties a chain anew, so that on both sides the way back to a ribbon is "next" or "previous" throughout. A ring is cut where its ends meet.
    /// </summary>
    public static void ReplaceRibbonLink(Ribbon? startRibbon)
    {
        if (startRibbon == null) return;
        var (before, after) = (startRibbon, startRibbon);
        var (previous, next) = (startRibbon.prevRibbon, startRibbon.nextRibbon);
        while ((previous != null || next != null) && previous is not { knotLevel: > 0 } && next is not { knotLevel: > 0 })
        {
            if (previous == next)
            {
                previous!.prevRibbon = previous.nextRibbon = null;
                return;
            }
            if (previous != null)
            {
                var beyond = previous.GetOtherRibbon(before);
                (previous.nextRibbon, previous.prevRibbon) = (before, beyond);
                (before, previous) = (previous, beyond);
            }
            if (next != null)
            {
                var beyond = next.GetOtherRibbon(after);
                (next.prevRibbon, next.nextRibbon) = (after, beyond);
                (after, next) = (next, beyond);
            }
        }
    }

    private static bool IsFreeOfKnots(Ribbon start, Ribbon? first)
    {
        for (var (from, at) = (start, first); at != null && at != start; (from, at) = (at, at.GetOtherRibbon(from)))
            if (at.knotLevel > 0) return false;
        return true;
    }
}
