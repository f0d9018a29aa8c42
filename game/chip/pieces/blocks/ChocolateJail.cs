/*
 * One hit is enough to end the cover: Hit books the goal, hides the picture and starts the crush
 * effect at once, and Leave frees the chip half a second later.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Holds a chip until something hits it.</summary>
public sealed class ChocolateJail : ChipCover
{
    private const float LeaveTime = 0.5f;
    /// <summary>
    /// Longer than LeaveTime, so the effect plays on after the chip has been uncovered.
    /// </summary>
    private const float EffectTime = 3;

    public override bool EnableBoosterHammer => true;
    public override bool EnableBoosterCandyPack => true;

    public override void Initialize()
    {
        base.Initialize();
        aniType = AnimationController.IdleAnimationType.ChocolateJail;
    }

    protected override void Hit(int fromCrushId, int subId)
    {
        destroying = true;
        GameMain.main.PrevThrowCollectItem(CollectBlockType.ChocolateJail);
        SoundSFX.PlayCap(SFXIndex.ChocolateJailRemove);
        // Hides the picture only; the cover keeps its chip until Leave has waited and calls
        // Uncover.
        Utils.DisableAllSpriteRenderer(Owner);
        if (GetCrushPoolObject() is { } effect)
        {
            effect.Transform.Position = Transform.Position + new Vector3(0, 0, -1);
            DespawnCrushPoolObject(effect, EffectTime);
        }
        GameMain.main.DecreaseCollect(CollectBlockType.ChocolateJail, false);
        StartRoutine(Leave());
    }

    private IEnumerator Leave()
    {
        yield return Wait.Seconds(LeaveTime);
        Uncover();
    }
}
