namespace Velvet.ChipCore;

/// <summary>Parts two cells, but not those that touch across its corners.</summary>
public sealed class DropWall : Component
{
    /// <summary>It lies between (x, y) and the cell above, else between (x, y) and the cell to the right.</summary>
    public bool h { get; set; }
    public int x { get; set; } = 4;
    public int y { get; set; } = 3;

    /// <summary>Removes itself when one of its cells is missing.</summary>
    public void Initialize()
    {
        var board = BoardManager.main;
        if (board.GetSlot(x, y) is { } near && (h ? board.GetSlot(x, y + 1) : board.GetSlot(x + 1, y)) is { } far)
        {
            near.SetWall(h ? Side.Top : Side.Right);
            far.SetWall(h ? Side.Bottom : Side.Left);
        }
        else World.Destroy(Owner);
    }
}
