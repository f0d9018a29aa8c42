namespace Velvet.ChipCore;

/// <summary>A box that is cleared by drawing a line over boxes and chips of one colour.</summary>
public sealed class FruitsBox : BlockInterface
{
    /// <summary>Stands on a cell in the place of its chip. No level brings boxes by itself.</summary>
    public static void LayOn(Slot cell)
    {
        if (cell.GetBlock() != null) return;
        cell.GetChip()?.HideChip(false);
        var box = BoardManager.NewBlock<FruitsBox>("FruitsBox", "FruitsBox_", cell);
        box.Initialize();
        cell.SetBlock(box);
    }

    public override void Initialize()
    {
        base.Initialize();
        SlotGravity.Reshading();
    }

    public void RemoveBlock()
    {
        ContentAssistant.main.GetItem("BlockCrush", Transform.Position);
        LeaveCell();
        World.Destroy(Owner);
    }
}
