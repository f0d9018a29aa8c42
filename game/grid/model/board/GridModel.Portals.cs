namespace Velvet.GridCore;

/// <summary>Cells that are joined over a distance.</summary>
public sealed partial class GridModel
{
    /// <summary>By the odd id of their entrance.</summary>
    public Dictionary<int, Portal> portals { get; } = [];

    /// <summary>Joined pieces of belts.</summary>
    public Dictionary<int, Portal> conveyPortals { get; } = [];

    /// <summary>The portal of an entrance or of its exit, whose id is the next one.</summary>
    public Portal GetPortalByTeleId(int teleId) => GetOrMake(portals, teleId % 2 == 0 ? teleId - 1 : teleId);

    public Portal? GetPortalByCell(CellModel? cell) => cell is { isTeleporter: true } ? GetPortalByTeleId(cell.teleporterId) : null;
    public Portal GetConveyPortalByTeleId(int teleId) => GetOrMake(conveyPortals, teleId);

    public bool TwoCellLinkedByPortal(CellModel cell1, CellModel cell2) =>
        GetPortalByCell(cell1) is { } portal && (cell1.isInTeleporter ? portal.teleOut : portal.teleIn) == cell2;

    private static Portal GetOrMake(Dictionary<int, Portal> known, int id)
    {
        if (!known.TryGetValue(id, out var portal)) known[id] = portal = new(id);
        return portal;
    }
}
