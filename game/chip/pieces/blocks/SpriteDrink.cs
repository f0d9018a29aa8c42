namespace Velvet.ChipCore;

/// <summary>A drink that is emptied by hits of its colour. An event can hit it once: another colour uses that up and does nothing.</summary>
public sealed class SpriteDrink : OnceHitBlock
{
    /// <summary>The most hits that a drink takes. Each colour has a kind for each number of them.</summary>
    private const int MostHits = 3;

    /// <summary>The colour that opens it.</summary>
    public int DrinkID = 1;

    /// <summary>Hits left.</summary>
    public int Level = MostHits;

    public override bool EnableBoosterHammer => true;
    public override bool EnableBoosterCandyPack => true;
    public override bool CanBeCrushedByNearSlot() => true;

    private IBlockType Kind => IBlockType.SpriteDrink_1_HP1 + MostHits * DrinkID + Level - 1;

    public void Initialize(int id, int level)
    {
        Initialize();
        (DrinkID, Level) = (id, level + 1);
        blockType = Kind;
        spriteRenderer!.Sprite = levelSprites[level];
    }

    /// <summary>Takes a hit whatever its colour and however often this event has hit it.</summary>
    public void CrushByForce() => CrushSpriteDrink();

    public void CrushSpriteDrink()
    {
        if (destroying) return;
        Level--;
        ShowWorn(Level);
        if (Level > 0)
        {
            blockType = Kind;
            return;
        }
        GameMain.main.DecreaseCollect(CollectBlockType.CarbonatedDrink, true);
        LeaveCell();
        World.Destroy(Owner);
        GameMain.main.CheckRescueGingerMan(slot.x, slot.y);
    }

    protected override void Hit(int fromCrushId, int subId)
    {
        if (DrinkID == fromCrushId || DrinkID == subId) CrushSpriteDrink();
    }
}
