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
    [Fresh] public Slot? parentSlot;
    [Fresh] public PutType putType;

    public void SetParentSlot() => parentSlot = putType switch
    {
        PutType.Chip => Get<Chip>()?.parentSlot?.slot,
        PutType.FruitsBox => Get<FruitsBox>()?.slot,
        _ => parentSlot,
    };

    /// <summary>Boxes go with everything, chips with those of their colour.</summary>
    public bool Fits(FruitsBoxDragEnable other) =>
        putType == PutType.FruitsBox || other.putType == PutType.FruitsBox || Get<Chip>()?.id == other.Get<Chip>()?.id;

    protected override void OnFirstFrame() =>
        putType = Get<FruitsBox>() is not null ? PutType.FruitsBox : Get<Chip>() is not null ? PutType.Chip : PutType.None;
}
