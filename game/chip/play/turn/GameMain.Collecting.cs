using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Pieces of goals fly from the board to where they are counted.</summary>
public sealed partial class GameMain
{
    /// <summary>Seconds for the way of one cell.</summary>
    public const float throwFlyingTime = 0.5f;

    /// <summary>Seconds that chips fly, whatever the way.</summary>
    private const float ChipFlight = 0.7f;

    public static float CalculateThrowingTime(Vector3 from, Vector3 to) => throwFlyingTime * MathF.Cbrt(Vector3.Distance(from, to) / BoardManager.slotoffset);

    /// <summary>Flies an object to its goal and counts it there. What no goal asks for any more just goes.</summary>
    public void ThrowCollectItem(SceneObject objThrowItem, CollectBlockType type, float startDelay)
    {
        throwingCollectItemCount++;
        var (start, target) = (objThrowItem.Transform.Position, Match3GameUI.Instance.GetCollectObjectGameCameraPosition(type));
        var duration = type is >= CollectBlockType.NormalRed and <= CollectBlockType.NormalBlue ? ChipFlight : CalculateThrowingTime(start, target);
        var isCounted = type == CollectBlockType.LanternwayConnect || countOfEachTargetCount[(int)type] != 0;
        if (isCounted)
        {
            if (type != CollectBlockType.PocketCandy) SoundSFX.PlayCapDelay(this, duration, SFXIndex.CollectGet, "");
            if (objThrowItem.Get<ThrowCollectItem>() is { } flight) flight.SetupAnimation(start, target, duration, startDelay);
            else Tween.Move(objThrowItem.Transform, target, duration).Ease(Ease.InOutCubic).Delay(startDelay);
            duration += startDelay;
        }
        StartRoutine(WaitCompleteThrowCollectItem(duration, objThrowItem, type, isCounted));
    }

    /// <summary>A chip of a colour that is asked for.</summary>
    public void DecreaseCollectCandy(Vector3 startPos, int id, float delayTime)
    {
        if (!IdNeedCollected(id)) return;
        PrevThrowCollectItem((CollectBlockType)id);
        Throw((CollectBlockType)id, SpawnStringEffectType.CandyCollectTailBlockRed + id, startPos, delayTime);
    }

    /// <summary>A power that was made, where making it is the goal.</summary>
    public void DecreaseCollectMakeSpecialBlock(CollectBlockType type, Vector3 startPos, int id)
    {
        if (!IdNeedCollected((int)type)) return;
        PrevThrowCollectItem(type);
        Throw(type, type switch
        {
            CollectBlockType.MakeCandyChip => SpawnStringEffectType.CollectMakeCandyBlock,
            CollectBlockType.MakeRainbowChip => SpawnStringEffectType.CollectMakeRainbowBlock,
            _ => SpawnStringEffectType.CandyCollectTailRed + id,
        }, startPos, 0);
    }

    /// <summary>Without a picture to fly the goal is counted at once.</summary>
    private void Throw(CollectBlockType type, SpawnStringEffectType picture, Vector3 from, float delay)
    {
        if (SpawnStringEffect.GetSpawnEffectObject(picture) is not { } item)
        {
            DecreaseCollect(type, false);
            return;
        }
        (item.Transform.Position, item.Transform.LocalScale) = (from, Vector3.One);
        if (item.GetBelow<SpriteRenderer>() is { Sprite: { } usual } look) look.Sprite = JewelPack.Dress(usual);
        ThrowCollectItem(item, type, delay);
    }

    private IEnumerator WaitCompleteThrowCollectItem(float duration, SceneObject item, CollectBlockType type, bool isCounted)
    {
        yield return Wait.Seconds(duration);
        throwingCollectItemCount--;
        Remove(item);
        if (isCounted) DecreaseCollect(type, false);
    }

    /// <summary>Pooled objects go back, others end here.</summary>
    private static void Remove(SceneObject item)
    {
        if (SpawnPool.Of(item) is null) World.Destroy(item);
        else SpawnPool.Despawn(item);
    }
}
