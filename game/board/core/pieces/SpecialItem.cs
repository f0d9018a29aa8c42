namespace Velvet.BoardCore;

/// <summary>A special that goes off with an effect of its own and counts twice when it goes off with another one: as itself and as the pair.</summary>
public abstract class SpecialItem : Item
{
    private static readonly Dictionary<(MissionKind, ItemType), MissionKind> Pairs = new()
    {
        [(MissionKind.Line, ItemType.Line_X)] = MissionKind.Line_Line,
        [(MissionKind.Line, ItemType.Line_Y)] = MissionKind.Line_Line,
        [(MissionKind.Cross, ItemType.Line_X)] = MissionKind.Cross_Line,
        [(MissionKind.Cross, ItemType.Line_Y)] = MissionKind.Cross_Line,
        [(MissionKind.Cross, ItemType.Line_C)] = MissionKind.Cross_Cross,
        [(MissionKind.Bomb, ItemType.Line_X)] = MissionKind.Bomb_Line,
        [(MissionKind.Bomb, ItemType.Line_Y)] = MissionKind.Bomb_Line,
        [(MissionKind.Bomb, ItemType.Line_C)] = MissionKind.Bomb_Cross,
        [(MissionKind.Bomb, ItemType.Bomb)] = MissionKind.Bomb_Bomb,
        [(MissionKind.Rainbow, ItemType.Line_X)] = MissionKind.Rainbow_Line,
        [(MissionKind.Rainbow, ItemType.Line_Y)] = MissionKind.Rainbow_Line,
        [(MissionKind.Rainbow, ItemType.Line_C)] = MissionKind.Rainbow_Cross,
        [(MissionKind.Rainbow, ItemType.Bomb)] = MissionKind.Rainbow_Bomb,
        [(MissionKind.Rainbow, ItemType.Rainbow)] = MissionKind.Rainbow_Rainbow,
    };

    protected abstract MissionKind Kind { get; }

    /// <summary>What it counts as when it goes off together with another one.</summary>
    public MissionKind? PairWith(ItemType partner) => Pairs.TryGetValue((Kind, partner), out var pair) ? pair : null;

    public sealed override void CombineBrust(ItemType combinetype, Action Complete)
    {
        base.CombineBrust(combinetype, Complete);
        if (!CheckCombine(combinetype) || !GoOffWith(combinetype, Complete)) Complete();
    }

    public override void MissionApply()
    {
        Report(MissionType.OrderS, Kind);
        if (PairWith(m_Conbinetype) is { } pair) Report(MissionType.OrderS, pair);
    }

    /// <summary>Starts the effect of a pair; true when that tells by itself when it is over.</summary>
    protected abstract bool GoOffWith(ItemType partner, Action complete);

    /// <summary>Tells with the next step that a pair is done, while its effect runs on without the two pieces.</summary>
    protected bool CompleteNextStep(Action complete)
    {
        StartRoutine(Later());
        return true;

        System.Collections.IEnumerator Later()
        {
            yield return null;
            complete();
        }
    }
}
