/*
 * Each event takes one level off; the hit that reaches 0 counts the goal and frees the cell at
 * once, while the object stays a second longer for its crumbs.
 */
namespace Velvet.ChipCore;

/// <summary>A cracker that takes up to three hits.</summary>
public sealed class Crunky : OnceHitBlock
{
    private const float CrumbleTime = 1;

    /// <summary>Hits left.</summary>
    public int level = 1;

    public override bool EnableBoosterHammer => true;
    public override bool EnableBoosterCandyPack => true;
    public override bool CanBeCrushedByNearSlot() => true;

    protected override void Hit(int fromCrushId, int subId)
    {
        level--;
        SoundSFX.PlayCap(SFXIndex.CrackerRemove);
        ShowWorn(level);
        // From level 2, the first hit shows levelSprites[0] and stops here; the second hides the
        // picture and goes on.
        if (level > 0) return;
        GameMain.main.DecreaseCollect(CollectBlockType.Crunky, true);
        LeaveCell();
        World.Destroy(Owner, CrumbleTime);
    }
}
