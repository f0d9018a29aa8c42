/*
 * Builds two kinds of barrier from boardData. GenerateWalls hangs Wall objects in their cells and
 * keeps them in listWall, while GenerateDropWalls makes no objects and marks the shared side on
 * both cells. RefreshWall has to run after cells have moved, since it takes a wall's coordinates
 * from the cell it hangs in before initializing it again.
 */
namespace Velvet.ChipCore;

/// <summary>Walls between cells.</summary>
public sealed partial class BoardManager
{
    [Fresh] public List<Wall> listWall { get; } = [];

    /// <summary>Parts the cells again after their neighbours were looked up. Walls go where their cells go.</summary>
    public void RefreshWall()
    {
        listWall.RemoveAll(static wall => wall == null);
        // Runs over a copy, so a change to listWall during Initialize would not break the loop.
        foreach (var wall in listWall.ToArray())
        {
            if (wall.Transform.Parent?.Owner.Get<Slot>() is { } cell) (wall.x, wall.y) = (cell.x, cell.y);
            wall.Initialize();
        }
    }

    private void GenerateWalls()
    {
        listWall.Clear();
        foreach (var cell in Cells())
        {
            // A wall belongs to the right or upper edge of its cell, so the last column gets no
            // upright wall and the top row no lying one.
            if (boardData.wallsV[cell.x, cell.y] && cell.x < width - 1) AddWall(cell, isLying: false);
            if (boardData.wallsH[cell.x, cell.y] && cell.y < height - 1) AddWall(cell, isLying: true);
        }
        RefreshWall();
    }

    private void AddWall(Slot cell, bool isLying)
    {
        // Half of 68 puts the wall 34 units from the middle of its cell.
        Vector3 edge = isLying ? new(0, slotoffset / 2, 0) : new(slotoffset / 2, 0, 0);
        var item = ContentAssistant.main.GetItem("Wall", cell.Transform, edge);
        item.Name = $"Wall{(isLying ? "H" : "V")}_{cell.x}x{cell.y}";
        if (isLying) item.Transform.LocalAngles = new(0, 0, -90);
        var wall = item.Get<Wall>()!;
        (wall.h, wall.x, wall.y) = (isLying, cell.x, cell.y);
        listWall.Add(wall);
    }

    /// <summary>Those without a cell on both sides are taken out of the record.</summary>
    private void GenerateDropWalls()
    {
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++)
            {
                if (boardData.dropWallsH[x, y]) boardData.dropWallsH[x, y] = AddDropWall(x, y, Side.Top);
                if (boardData.dropWallsV[x, y]) boardData.dropWallsV[x, y] = AddDropWall(x, y, Side.Right);
            }
        }
    }

    private bool AddDropWall(int x, int y, Side side)
    {
        if (GetSlot(x, y) is not { } near || GetNearSlot(x, y, side) is not { } far) return false;
        near.SetDropWall(side);
        far.SetDropWall(Utils.MirrorSide(side));
        return true;
    }
}
