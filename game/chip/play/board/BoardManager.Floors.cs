namespace Velvet.ChipCore;

/// <summary>Jam and milk on the floor.</summary>
public sealed partial class BoardManager
{
    /// <summary>Throws the jam that the level begins with. Without any there is nothing to wait for.</summary>
    public void GenerateJellyFirst()
    {
        var isThrown = false;
        foreach (var cell in Cells())
        {
            if (!boardData.jellyTile[cell.x, cell.y] || cell.isRailRoad) continue;
            cell.PaintJellyFirst();
            isThrown = true;
        }
        if (!isThrown) Slot.isFirstJellyComplete = true;
    }

    /// <summary>Marks the floor below candy factories and pastry bags, if at all.</summary>
    public void GenerateEmptyTile()
    {
        if (Slot.jellyModeTileTestLogicIndex == 0) return;
        foreach (var cell in Cells())
        {
            cell.GenerateEmptyLayer();
            if (cell.block?.blockType is (>= IBlockType.CandyFactory_1 and <= IBlockType.CandyFactory_6) or IBlockType.PastryBag) cell.EnableEmptyLayer();
        }
    }

    /// <summary>Lets milk rise by a row.</summary>
    public void GenerateMilkTileRow(int row)
    {
        for (var x = 0; x < width; x++) GetSlot(x, row)?.RaiseMilkTile();
    }

    private void GenerateJelly()
    {
        Slot.isFirstJellyComplete = false;
        foreach (var cell in Cells()) cell.GenerateJellyLayer();
    }

    private void GenerateMilkTileFirst()
    {
        GameMain.main.curCreamMilkHeight = 0;
        foreach (var cell in Cells())
        {
            if (!boardData.milkTile[cell.x, cell.y]) continue;
            GameMain.main.curCreamMilkHeight = int.Max(GameMain.main.curCreamMilkHeight, cell.y);
            cell.FillMilkTile();
        }
    }
}
