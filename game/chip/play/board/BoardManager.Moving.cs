namespace Velvet.ChipCore;

/// <summary>Cells that change their place on the board.</summary>
public sealed partial class BoardManager
{
    /// <summary>Moves a cell with all that is on it, and tells how long that takes. Its new place has to be free.</summary>
    public float MoveSlot(int fromX, int fromY, int targetX, int targetY, float movingTime, Ease ease)
    {
        if (GetSlot(fromX, fromY) is not { } cell) return movingTime;
        (slots[KeyOf(targetX, targetY)], slots[KeyOf(fromX, fromY)]) = (cell, null);
        (boardData.slots[targetX, targetY], boardData.slots[fromX, fromY]) = (true, false);
        Carry(boardData.chips);
        Carry(boardData.blocks);
        Carry(boardData.tunnel);
        boardData.safeObsSlot[targetX, targetY] = boardData.safeObsSlot[fromX, fromY];
        (cell.x, cell.y) = (targetX, targetY);
        var time = movingTime * MathF.Cbrt(Vector3.Distance(cell.Transform.LocalPosition, PlaceOf(targetX, targetY)) / slotoffset);
        Tween.MoveLocal(cell.Transform, PlaceOf(targetX, targetY), time).Ease(ease);
        return time;

        void Carry<T>(T[,] grid) where T : struct => (grid[targetX, targetY], grid[fromX, fromY]) = (grid[fromX, fromY], default);
    }

    /// <summary>Cells have moved: they meet new neighbours, and walls part them again.</summary>
    public void RefreshNearSlots()
    {
        foreach (var cell in Cells()) cell.LookUpNeighbours();
        RefreshTunnelWall();
        RefreshWall();
        SlotGravity.Reshading();
    }
}
