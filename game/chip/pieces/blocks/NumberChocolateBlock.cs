namespace Velvet.ChipCore;

/// <summary>A closed chocolate. It opens when its number is called, and the chip in it can be matched.</summary>
public sealed class NumberChocolateBlock : BlockInterface
{
    public const int Highest = 9;

    public int colorID = 4;
    public SpriteRenderer spriteRenderer = null!;

    /// <summary>One for each number.</summary>
    public List<Sprite> deactiveBlockSprites = [];

    /// <summary>Its number, from 1.</summary>
    public int inOrder;

    public override bool EnableBoosterCandyPack => true;
    public override bool CanBeCrushedByNearSlot() => true;

    public void Initialize(int id, int inOrder)
    {
        Initialize();
        (colorID, this.inOrder) = (id, inOrder);
        blockType = IBlockType.NumberChocolate_1 + id;
        spriteRenderer.Sprite = deactiveBlockSprites[inOrder - 1];
    }

    public void ActiveNumberChocolate(int inOrder)
    {
        if (destroying || this.inOrder != inOrder) return;
        LeaveCell();
        if (SpawnStringBlock.GetSpawnBlockObject(SpawnStringBlockType.NumberChocolate)?.Get<NumberChocolateChip>() is { } chip)
        {
            chip.Owner.Name = $"NumberChocolate_{slot.x}x{slot.y}";
            chip.Transform.Position = Transform.Position;
            chip.Initialize(colorID, inOrder);
            slot.SetChip(chip);
        }
        World.Destroy(Owner);
    }
}
