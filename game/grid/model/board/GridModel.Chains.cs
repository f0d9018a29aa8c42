namespace Velvet.GridCore;

/// <summary>Chains run from locks of their colour over the cells. One bears as many hits as locks hold it, and falls when all are open.</summary>
public sealed partial class GridModel
{
    private readonly Dictionary<ElementModel, HashSet<CellModel>> chainsOfLocks = [];

    /// <summary>The way of the chains from cell to cell, beginning at their locks.</summary>
    public List<ChainLink> chainLinks { get; } = [];

    /// <summary>The cells whose chains a lock holds.</summary>
    public IReadOnlyCollection<CellModel> GetConnectedObstacles(ElementModel lockElement) =>
        chainsOfLocks.TryGetValue(lockElement, out var chains) ? chains : [];

    private void InitChains()
    {
        var locks = new List<CellModel>();
        foreach (var cell in CellsIn(range))
        {
            if (cell.element is { type: ElementType.Lock }) locks.Add(cell);
        }
        if (locks.Count == 0) return;
        foreach (var cell in CellsIn(range))
        {
            if (cell.HasChain) cell.obstacle!.hp = 0;
        }
        foreach (var cell in locks)
        {
            var held = chainsOfLocks[cell.element!] = [];
            FollowChain(cell, cell.element!.color, held);
            foreach (var chain in held) chain.obstacle!.hp++;
        }
        foreach (var cell in CellsIn(range))
        {
            if (cell is { HasChain: true, obstacle.isDead: true }) JxDebug.LogError($"Invalid Chain found at{cell.pos}");
        }
    }

    private void FollowChain(CellModel cell, ElementColor color, HashSet<CellModel> held)
    {
        foreach (var way in Engine.SIDE_DIRECTIONS)
        {
            if (GetCellByDirection(cell.row, cell.col, way) is not { HasChain: true } next || next.obstacle!.color != color) continue;
            if (!chainLinks.Exists(link => link.Joins(cell.pos, next.pos))) chainLinks.Add(new(cell.pos, next.pos, color));
            if (held.Add(next)) FollowChain(next, color, held);
        }
    }
}
