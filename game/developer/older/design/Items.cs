namespace Velvet.Developer;

/// <summary>Pieces that are given together.</summary>
public sealed class Items
{
    public List<ItemData> listinfo { get; init; } = [];
}
