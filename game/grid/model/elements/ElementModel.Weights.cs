namespace Velvet.GridCore;

/// <summary>How far along each stream of the board a piece has come: it never falls back to where it was.</summary>
public sealed partial class ElementModel
{
    /// <summary>By the cell in which a stream begins.</summary>
    public Dictionary<CellModel, int>? MinPosWeight { get; set; }

    public Dictionary<CellModel, int>? minPosWeights => MinPosWeight;

    public void InitMinPosWeights(CellModel? owner)
    {
        if (!base.isMovable) return;
        if (MinPosWeight is null) MinPosWeight = [];
        else MinPosWeight.Clear();
        if (owner is not null) Remember(owner);
    }

    public void UpdateMinPosWeight(CellModel owner)
    {
        if (MinPosWeight is null) InitMinPosWeights(owner);
        else Remember(owner);
    }

    public void SwapMinPosWeights(ElementModel other) => (MinPosWeight, other.MinPosWeight) = (other.MinPosWeight, MinPosWeight);

    /// <summary>The weight in the stream of a cell; -1 when it never was in that one.</summary>
    public int GetMinPosWeight(CellModel cell)
    {
        if (cell.root is { } root) return MinPosWeight is { } weights && weights.TryGetValue(root, out var weight) ? weight : -1;
        JxDebug.LogError(cell.pos);
        return -1;
    }

    private void Remember(CellModel owner)
    {
        if (owner.root is { } root) MinPosWeight![root] = owner.posWeight;
    }
}
