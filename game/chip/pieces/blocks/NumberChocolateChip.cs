using System.Collections;

namespace Velvet.ChipCore;

/// <summary>An open chocolate. Matching it calls the next number.</summary>
public sealed class NumberChocolateChip : Chip
{
    private const float CallTime = 0.1f;

    public int colorID = 4;
    public int inOrder;
    public SpriteRenderer spriteRenderer = null!;
    public SpriteRenderer numberRenderer = null!;

    /// <summary>One for each colour, and one for each number.</summary>
    public List<Sprite> activeBlockSprites = [];
    public List<Sprite> numberSprites = [];

    public void Initialize(int id, int inOrder)
    {
        (this.id, colorID, this.inOrder) = (id, id, inOrder);
        (spriteRenderer.Sprite, numberRenderer.Sprite) = (activeBlockSprites[id], numberSprites[inOrder - 1]);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Utils.EnableAllSpriteRenderer(Owner);
        chipType = ChipType.NumberChocolate;
    }

    public override IEnumerator DestroyChipFunction()
    {
        (canMove, IsMatching) = (false, true);
        yield return Wait.Seconds(CallTime);
        GameMain.main.ActiveNumberChocolate(inOrder + 1);
        GameMain.main.DecreaseCollect(CollectBlockType.NumberChocolate, true);
        ParentRemove();
        // The level must not wait for a piece in its pool.
        (canMove, IsMatching) = (true, false);
        SpawnPool.Despawn(Owner);
    }
}
