namespace Velvet.ChipCore;

/// <summary>A block that lies over a chip and keeps it from falling.</summary>
public abstract class ChipCover : OnceHitBlock
{
    /// <summary>What lets the chip fall, switched off while the cover lies over it; none once it is on again.</summary>
    public SlotGravity? gravity;

    public override void Initialize()
    {
        base.Initialize();
        gravity = slot.slotGravity;
        gravity.Enabled = false;
    }

    /// <summary>Leaves the chip to the board, and perhaps frees the gingerman below it.</summary>
    protected void Uncover()
    {
        LetFall();
        LeaveCell();
        World.Destroy(Owner);
        GameMain.main.CheckRescueGingerMan(slot.x, slot.y);
    }

    protected override void OnDestroyed() => LetFall();

    private void LetFall()
    {
        if (gravity != null) gravity.Enabled = true;
        gravity = null;
    }
}
