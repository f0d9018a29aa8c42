namespace Velvet.GridCore;

/// <summary>A rug that colours the piece over it at the end of a round.</summary>
public sealed class DyeRug(DyeRugConfig config)
{
    public GridPosition pos { get; private set; }
    public ElementColor color { get; } = config.color;

    public void SetPosition(int row, int col) => pos = new(row, col);

    public override string ToString() => $"[DyeRug pos:{pos} color:{color}]";
}
