namespace Velvet.ChipCore;

/// <summary>Fills the cells of a digging level that hold nothing; nothing moves it but the scrolling of the board.</summary>
public sealed class DigBlank : BlockInterface
{
    public override bool CanBeCrushedByNearSlot() => true;
}
