namespace Velvet.GridCore;

/// <summary>Two cells that pieces, or a belt, jump between.</summary>
public sealed class Portal(int id)
{
    public int id { get; } = id;
    public CellModel? teleIn { get; set; }
    public CellModel? teleOut { get; set; }
}
