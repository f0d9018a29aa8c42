using VelvetEngine;

namespace Velvet.ChipCore;

/// <summary>A box that is cleared by drawing a line over boxes and chips of one colour.</summary>
public sealed class FruitsBox : BlockInterface
{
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
