using System.Collections;

namespace Velvet.ChipCore;

/// <summary>How a chip is hit, and how it leaves the board.</summary>
public partial class Chip
{
    private float mutekiDurationTime;
    private float mutekiSetTime;

    /// <summary>Flew to a goal instead of breaking.</summary>
    protected bool isCollected { get; set; }

    /// <summary>Nothing harms it for now.</summary>
    [Fresh] public bool IsMuteki { get; private set; }

    public void SetMutekiTime(float seconds) => (mutekiDurationTime, mutekiSetTime, IsMuteki) = (0, seconds, true);

    /// <summary>The one way in for every hit. A block over it takes the hit; bombs go off in the kinds' own ways.</summary>
    public void DestroyChip(int fromCrushId, Side crushDir, bool ignoreBlockCrush)
    {
        if (!destroyable || destroying || parentSlot == null) return;
        StopBounceEffect();
        if (!ignoreBlockCrush && parentSlot.slot.GetBlock() is { destroying: false } block && block != null)
        {
            block.BlockCrush(fromCrushId, -1);
            return;
        }
        if (GoOff(fromCrushId, crushDir)) return;
        destroying = true;
        CommonCrush(true);
        StartRoutine(DestroyChipFunction());
        SoundSFX.PlayCap(SFXIndex.BlockRemove);
    }

    /// <summary>Is crushed with the next step, by something that is not a match.</summary>
    public void DestroyChip(bool showScoreEffect) => StartRoutine(DestroyNext(showScoreEffect));

    /// <summary>Goes without an effect.</summary>
    public void HideChip(bool enableCollect)
    {
        if (destroying) return;
        destroying = true;
        CommonCrush(enableCollect);
        ParentRemove();
        SpawnPool.Despawn(Owner);
    }

    /// <summary>Flies into the power that its match becomes.</summary>
    public void CombineBomb(int toX, int toY)
    {
        isCombineBomb = true;
        Tween.Move(Transform, BoardManager.main.GetSlotPosition(toX, toY), combineBombDuration);
        StartRoutine(WaitCombineBomb());
    }

    /// <summary>Plays how it goes and gives it back to its pool.</summary>
    public virtual IEnumerator DestroyChipFunction()
    {
        yield break;
    }

    /// <summary>Swells and flashes until its effect begins, which is first seen a step later.</summary>
    private protected void Burst(float seconds)
    {
        aniController?.Swell();
        CallLater(Hide, seconds + Clock.Delta);
    }

    private void Hide() => Utils.DisableAllSpriteRenderer(Owner);

    /// <summary>Called when it is hit. True for pieces whose place something else takes: they are not crushed.</summary>
    protected virtual bool GoOff(int fromCrushId, Side crushDir) => false;

    /// <summary>Sends it to its goal when its colour is asked for.</summary>
    protected void CommonCrush(bool enableCollect)
    {
        if (enableCollect && chipType is ChipType.SimpleChip) PlayerData.current?.collectorData.CollectItem(ChipColours.Colours[id]);
        if (!enableCollect || !GameMain.main.IdNeedCollected(id)) return;
        GameMain.main.DecreaseCollectCandy(Transform.Position, id, collectDelayTime);
        isCollected = true;
    }

    private IEnumerator DestroyNext(bool showScoreEffect)
    {
        yield return null;
        if (parentSlot == null) yield break;
        if (showScoreEffect) BoardManager.main.SetScore(parentSlot.slot.x, parentSlot.slot.y, ScoreType.ChipCrushByItemBlock, id, 0);
        DestroyChip(-1, Side.Null, false);
    }

    private IEnumerator WaitCombineBomb()
    {
        ParentRemove();
        yield return Wait.Seconds(CombineBombDuration);
        HideChip(true);
    }

    /// <summary>The time runs only while the board is busy.</summary>
    private void RunMuteki()
    {
        if (!IsMuteki) return;
        if (mutekiDurationTime < mutekiSetTime && !GameMain.main.CanIMatch()) mutekiDurationTime += Clock.Delta;
        else IsMuteki = false;
    }
}
