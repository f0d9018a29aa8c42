using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A chip that changes its colour with every turn.</summary>
public partial class SimpleChip
{
    /// <summary>Length of the effect behind which the colour changes, and how long before its end it does.</summary>
    private const float ChameleonChangeDelay = 1;
    private const float ChangeBeforeEnd = 0.4f;

    /// <summary>It is smaller within its ring.</summary>
    private const float ShareInRing = 0.74f;

    private static readonly Vector3 ActionOffset = new(0, -22, 0);

    [Fresh] public SceneObject? ObjChameleonIdle { get; private set; }

    public void SetPowerupChameleon()
    {
        subType = SimpleChipSubType.Chameleon;
        aniType = AnimationController.IdleAnimationType.Chameleon;
        ObjChameleonIdle = SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.ChameleonChipIdle);
        if (ObjChameleonIdle is null) return;
        ObjChameleonIdle.Transform.HangIn(Transform);
        animator.Transform.GetChild(0).LocalScale *= ShareInRing;
    }

    /// <summary>Acts between two moves; false for chips that don't.</summary>
    public bool DoDynamic() => subType == SimpleChipSubType.Chameleon && StartRoutine(ChameleonChangeRandomColor()) is not null;

    /// <summary>Another chameleon takes its place: the effect below it must not go into its pool with it.</summary>
    private void EndChameleon()
    {
        subType = SimpleChipSubType.None;
        SpawnPool.Despawn(ObjChameleonIdle);
        ObjChameleonIdle = null;
    }

    private IEnumerator ChameleonChangeRandomColor()
    {
        SpawnStringEffect.GetSpawnEffectObject(SpawnStringEffectType.ChameleonChipAction).ShowAt(Transform.Position + ActionOffset, ChameleonChangeDelay);
        SoundSFX.PlayCap(SFXIndex.ChameleonChangeColor);
        yield return Wait.Seconds(ChameleonChangeDelay - ChangeBeforeEnd);
        var color = BoardManager.main.boardData.GetRandomChipExceptOneColor(id);
        if (parentSlot != null) BoardManager.main.AddPowerup(parentSlot.slot.x, parentSlot.slot.y, Powerup.Chameleon, color);
    }
}
