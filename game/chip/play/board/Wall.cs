namespace Velvet.ChipCore;

/// <summary>Parts two cells, and those at its ends that would touch across its corner.</summary>
public sealed class Wall : Component
{
    /// <summary>It lies between (x, y) and the cell above, else between (x, y) and the cell to the right.</summary>
    [Fresh] public bool h;
    [Fresh] public int x;
    [Fresh] public int y;

    /// <summary>Removes itself when one of its cells is missing.</summary>
    public void Initialize()
    {
        var board = BoardManager.main;
        var (near, far) = (board.GetSlot(x, y), h ? board.GetSlot(x, y + 1) : board.GetSlot(x + 1, y));
        if (near is null || far is null)
        {
            board.listWall.Remove(this);
            World.Destroy(Owner);
            return;
        }
        if (h)
        {
            near.SetWall(Side.Top);
            far.SetWall(Side.Bottom);
            board.GetSlot(x - 1, y + 1)?.SetWall(Side.BottomRight);
            board.GetSlot(x + 1, y + 1)?.SetWall(Side.BottomLeft);
        }
        else
        {
            near.SetWall(Side.Right);
            far.SetWall(Side.Left);
            board.GetSlot(x, y + 1)?.SetWall(Side.BottomRight);
            board.GetSlot(x, y - 1)?.SetWall(Side.TopRight);
        }
    }
}
