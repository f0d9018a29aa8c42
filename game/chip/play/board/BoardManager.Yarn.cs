namespace Velvet.ChipCore;

/// <summary>Lines of yarn between cloth buttons, and tunnels.</summary>
public sealed partial class BoardManager
{
    /// <summary>By the number of a tunnel's picture: the sides that it closes. Its corners are always closed.</summary>
    private static readonly Side[][] TunnelWalls =
    [
        [],
        [Side.Top, Side.Bottom],
        [Side.Left, Side.Right],
        [Side.Top, Side.Right],
        [Side.Top, Side.Left],
        [Side.Left, Side.Bottom],
        [Side.Right, Side.Bottom],
    ];

    public void RefreshTunnelWall()
    {
        foreach (var cell in Cells())
        {
            var tunnel = boardData.tunnel[cell.x, cell.y];
            if (tunnel == 0) continue;
            foreach (var side in Utils.slantedSides) cell.SetWall(side);
            foreach (var side in tunnel < TunnelWalls.Length ? TunnelWalls[tunnel] : []) cell.SetWall(side);
        }
    }

    /// <summary>Lays every line first and links the pieces then, since a button may hold several lines.</summary>
    private void SetYarnBlocks()
    {
        foreach (var cell in Cells())
        {
            if (boardData.clothButton[cell.x, cell.y] <= 0 || !boardData.yarn[cell.x, cell.y]) continue;
            foreach (var side in Utils.straightSides)
            {
                var length = FindYarnPath(side, cell.x + Utils.SideOffsetX(side), cell.y + Utils.SideOffsetY(side), 1);
                if (length > 0) CreateYarnAndClothButton(side, cell.x, cell.y, length);
            }
        }
        foreach (var cell in Cells())
        {
            if (boardData.clothButton[cell.x, cell.y] <= 0 || cell.GetBlock() is not Yarn start) continue;
            foreach (var side in Utils.straightSides) LinkYarns(start, side, cell.x, cell.y);
        }
    }

    /// <summary>Steps to the next button along a line; -1 when it ends before.</summary>
    private int FindYarnPath(Side side, int x, int y, int distance)
    {
        while (IsInvalidCoordi(x, y) && boardData.yarn[x, y])
        {
            if (boardData.clothButton[x, y] > 0) return distance;
            (x, y, distance) = (x + Utils.SideOffsetX(side), y + Utils.SideOffsetY(side), distance + 1);
        }
        return -1;
    }

    private void CreateYarnAndClothButton(Side side, int x, int y, int length)
    {
        for (var i = 0; i < length; i++, x += Utils.SideOffsetX(side), y += Utils.SideOffsetY(side))
        {
            if (GetSlot(x, y) is not { } cell) continue;
            ((cell.GetBlock() as Yarn) ?? AddYarn(cell))?.CreateYarn(side);
        }
    }

    private Yarn? AddYarn(Slot cell)
    {
        if (cell.GetBlock() != null) return null;
        var yarn = NewBlock<Yarn>("Yarn", "Yarn_", cell);
        yarn.Initialize();
        cell.SetBlock(yarn);
        if (boardData.clothButton[cell.x, cell.y] is > 0 and var level) yarn.CreateClothButton(level);
        return yarn;
    }

    /// <summary>Ties the pieces of a line together, up to the next button.</summary>
    private void LinkYarns(Yarn yarn, Side side, int x, int y)
    {
        while (GetNearSlotOfYarn(ref x, ref y, side) is { } next)
        {
            yarn.SetSideYarn(side, next);
            if (next.clothButtonLevel > 0) return;
            yarn = next;
        }
    }

    private Yarn? GetNearSlotOfYarn(ref int x, ref int y, Side side)
    {
        (x, y) = (x + Utils.SideOffsetX(side), y + Utils.SideOffsetY(side));
        return GetBlock(x, y) as Yarn;
    }
}
