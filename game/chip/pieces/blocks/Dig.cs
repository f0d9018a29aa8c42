using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A piece of cake to dig through. The last hit brings out what lies in it.</summary>
public sealed partial class Dig : OnceHitBlock
{
    private const float CrumbleTime = 2;

    /// <summary>By the hits that are left; as long as there are more, hits are silent.</summary>
    private static readonly SFXIndex[] HitSounds = [SFXIndex.DigLastBlock, SFXIndex.DigBlock, SFXIndex.DigBlock];

    /// <summary>Hits left.</summary>
    public int level = 1;

    public override bool EnableBoosterHammer => true;
    public override bool CanBeCrushedByNearSlot() => true;

    protected override void Hit(int fromCrushId, int subId)
    {
        level--;
        if (level == 2 && blockType == IBlockType.Digging_HP3_Bomb2) SoundSFX.PlayCap(SFXIndex.Dig5Move);
        else if (level < HitSounds.Length) SoundSFX.PlayCap(HitSounds[level]);
        ShowWorn(level);
        if (level > 0) return;
        destroying = true;
        StartRoutine(BringOut());
    }

    private IEnumerator BringOut()
    {
        if (Blasts.TryGetValue(Content, out var blast)) blast(this);
        else if (Treasures.TryGetValue(Content, out var treasure)) yield return Collect(treasure.Look, treasure.Goal);
        LeaveCell();
        World.Destroy(Owner, CrumbleTime);
    }
}
