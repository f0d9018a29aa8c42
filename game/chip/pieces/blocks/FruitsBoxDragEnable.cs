using VelvetEngine;

namespace Velvet.ChipCore;

/// <summary>What a line can be drawn over: a box or a chip.</summary>
public sealed class FruitsBoxDragEnable : Component
{
    public enum PutType
    {
        None,
        FruitsBox,
        Chip,
    }

    /// <summary>The cell below it.</summary>
    public Slot? parentSlot;
    public PutType putType;

    public void SetParentSlot() => parentSlot = putType switch
    {
        PutType.Chip => Get<Chip>()?.parentSlot?.slot,
        PutType.FruitsBox => Get<FruitsBox>()?.slot,
        _ => parentSlot,
    };

    protected override void OnFirstFrame() => putType = Get<FruitsBox>() is not null ? PutType.FruitsBox : Get<Chip>() is not null ? PutType.Chip : PutType.None;
}
