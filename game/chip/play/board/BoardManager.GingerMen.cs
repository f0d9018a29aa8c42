/*
 * Spreads each gingerman's size from its anchor over the cells he covers, then places his object
 * at their middle. GenerateRescueGingerMan finds the anchors, and Bury fills the grids and
 * registers the object.
 */
namespace Velvet.ChipCore;

/// <summary>Gingermen that lie below several cells.</summary>
public sealed partial class BoardManager
{
    /// <summary>By the cell at their upper left.</summary>
    [Fresh] public Dictionary<BoardPosition, SceneObject> ObjRescueGingerMan { get; } = [];

    private void GenerateRescueGingerMan()
    {
        // Collected before the first Bury, which writes sizes into the same grid; otherwise
        // covered cells would be taken for anchors.
        List<BoardPosition> anchors = [];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                if (boardData.rescueGinerManSize[x, y] != RescueGingerManSize.Null) anchors.Add(new(x, y));
        foreach (var anchor in anchors) Bury(anchor, boardData.rescueGinerManSize[anchor.x, anchor.y]);
    }

    /// <summary>Marks every cell above him, to the right and below the anchor.</summary>
    private void Bury(BoardPosition anchor, RescueGingerManSize size)
    {
        var (columns, rows) = (Utils.GetRescueGingerManSizeWidth(size), Utils.GetRescueGingerManSizeHeight(size));
        for (var i = 0; i < columns; i++)
        {
            for (var k = 0; k < rows; k++)
            {
                var (x, y) = (anchor.x + i, anchor.y - k);
                // Cells off the board are skipped, but the middle is still that of the full size.
                if (!IsInvalidCoordi(x, y)) continue;
                (boardData.rescueGinerManSize[x, y], boardData.rescueGingerManSubPosX[x, y], boardData.rescueGingerManSubPosY[x, y]) = (size, i, k);
            }
        }
        // Two columns and three rows at (4, 5) reach to (5, 3); the middle lies halfway between.
        var middle = (PlaceOf(anchor.x, anchor.y) + PlaceOf(anchor.x + columns - 1, anchor.y - rows + 1)) / 2;
        // The longer side comes first in the name, so 2 by 3 and 3 by 2 share "32", and the wider
        // one is turned.
        var man = ContentAssistant.main.GetItem($"Eff_Saveginger_{int.Max(columns, rows)}{int.Min(columns, rows)}", slotGroup!.Transform, middle);
        man.Name = $"{anchor.x}x{anchor.y}";
        if (columns > rows) man.Transform.LocalAngles = new(0, 0, 90);
        ObjRescueGingerMan[anchor] = man;
    }
}
