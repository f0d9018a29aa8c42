namespace Velvet.ChipCore;

/// <summary>A cell: its neighbours, what stands on it, and what lies under the chip.</summary>
public sealed partial class Slot : Component
{
    /// <summary>Chips fall into and out of it; blocks switch that off while they sit on it.</summary>
    public bool gravity = true;

    /// <summary>Crushes reach it.</summary>
    public bool canBeCrush = true;

    /// <summary>The player may touch it.</summary>
    public bool canBeControl = true;

    /// <summary>It refills the board.</summary>
    [Fresh] public bool generator;

    /// <summary>A teleport sends chips here.</summary>
    [Fresh] public bool teleportTarget;

    /// <summary>It lies on a rail, whose next cell is known.</summary>
    [Fresh] public bool isRailRoad;
    [Fresh] public Slot? railNextSlot;

    /// <summary>Obstacles are never thrown here.</summary>
    [Fresh] public bool isSafeObs;
    [Fresh] public bool IsControlLock;

    /// <summary>Objects that are brought down leave the board here.</summary>
    [Fresh] public bool bringDownEndSlot;
    [Fresh] public bool initialized;
    [Fresh] public int x;
    [Fresh] public int y;

    [Fresh] public BlockInterface? block { get; private set; }
    [Fresh] public SlotForChip slotForChip { get; private set; } = null!;
    [Fresh] public SlotGravity slotGravity { get; private set; } = null!;

    private static BoardManager Board => BoardManager.main;

    public Chip? GetChip() => slotForChip.chip;

    public void SetChip(Chip? chip)
    {
        if (chip != null) slotForChip.SetChip(chip);
        else slotForChip.Clear();
    }

    public BlockInterface? GetBlock() => block;

    public void SetBlock(BlockInterface? block)
    {
        if (block != null && block.Transform.Parent != Transform) block.Transform.SetParent(Transform);
        Board.boardData.blocks[x, y] = block != null ? block.blockType : IBlockType.None;
        this.block = block;
    }

    /// <summary>Finds its neighbours; all cells have to be there.</summary>
    public void Initialize()
    {
        LookUpNeighbours();
        foreach (var side in Utils.straightSides) wallMask[(int)side] = dropWallMask[(int)side] = false;
        if (MapData.main.target is GoalTarget.Lanternway or GoalTarget.CollectCracker) GenerateMilkLayer();
        isPausingGravity = false;
        initialized = true;
    }

    /// <summary>Neighbouring cells differ a little.</summary>
    public void SetSlotBackground(int shade) => Get<SpriteRenderer>()!.Sprite = Resources.Picture(shade == 0 ? "chip/tray-a" : "chip/tray-b");

    public void SetPositionByGrid() => Transform.Position = Board.GetSlotPosition(x, y);

    protected override void OnCreate() => (slotForChip, slotGravity) = (Get<SlotForChip>()!, Get<SlotGravity>()!);
}
