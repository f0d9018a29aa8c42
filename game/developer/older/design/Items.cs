namespace Velvet.Developer;

/// <summary>Pieces that were given together.</summary>
public sealed class Items
{
    public List<ItemData> listinfo { get; init; } = [];
}
