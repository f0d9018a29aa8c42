/*
 * Plays the arrival of a candy in the hole and sends a picture of it flying to the goal counter.
 * GoalIn only starts Swallow, which announces the collected candy, shows it dropping in, throws it
 * and marks its landing. Swallow keeps its data in locals, so candies that arrive close together
 * run side by side.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A hole that rolling candies go into. It stays.</summary>
public sealed class Pocket : BlockInterface
{
    private const float ThrowDelay = 0.1f;

    public override bool EnableBoosterCandyPack => true;
    public override bool CanBeCrushedByNearSlot() => true;

    /// <summary>A candy has rolled in, in this direction.</summary>
    public void GoalIn(Side direction) => StartRoutine(Swallow(direction));

    protected override void OnCreate()
    {
        base.OnCreate();
        // Set after the base call, so that nothing done there can replace it.
        blockType = IBlockType.Pocket;
    }

    private IEnumerator Swallow(Side direction)
    {
        var game = GameMain.main;
        game.PrevThrowCollectItem(CollectBlockType.PocketCandy);
        ShowEffect(EntranceOf(direction), Transform.Position, 1.667f);
        var target = Match3GameUI.Instance.GetCollectObjectGameCameraPosition(CollectBlockType.PocketCandy);
        SoundSFX.PlayCap(SFXIndex.PocketballGoalIn);
        // With no picture to fly, the goal is counted here at once, and the landing sound and
        // effect are left out.
        if (ShowPlay(SpawnStringGamePlayingType.PocketCollect, Transform.Position) is not { } candy)
        {
            game.DecreaseCollect(CollectBlockType.PocketCandy, false);
            yield break;
        }
        candy.Transform.LocalScale = Vector3.One;
        var time = GameMain.CalculateThrowingTime(Transform.Position, target);
        // Starts 0.15 seconds before the flight time is over: for a flight of 1 second, at 0.85.
        SoundSFX.PlayCapDelay(this, time - 0.15f, SFXIndex.PocketballReachedTarget);
        game.ThrowCollectItem(candy, CollectBlockType.PocketCandy, ThrowDelay);
        yield return Wait.Seconds(time);
        ShowEffect(SpawnStringEffectType.PocketCollectFinish, target, 0.8f);
    }

    /// <summary>A candy enters by the side that it comes from.</summary>
    private static SpawnStringEffectType EntranceOf(Side direction) => direction switch
    {
        Side.Top => SpawnStringEffectType.PocketGoalInBottom,
        Side.Bottom => SpawnStringEffectType.PocketGoalInTop,
        Side.Right => SpawnStringEffectType.PocketGoalInLeft,
        _ => SpawnStringEffectType.PocketGoalInRight,
    };
}
