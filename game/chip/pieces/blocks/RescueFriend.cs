/*
 * Frees the friend once and takes him off the board. Rescue guards the single run of Leave, which
 * plays his jump, hands him to the goal, lowers the board's count of friends and only then empties
 * the cell.
 */
using System.Collections;

namespace Velvet.ChipCore;

/// <summary>A gingerman in a cell, who is freed when the road reaches him.</summary>
public sealed class RescueFriend : BlockInterface
{
    private const float ThrowDelay = 0.1f;
    private const float JumpTime = 1;

    public override void Initialize()
    {
        base.Initialize();
        slot.RockCandyRemove();
        aniType = AnimationController.IdleAnimationType.RescueFriend;
    }

    public void Rescue()
    {
        // A second call while he is leaving would count him twice, both for the goal and in the
        // board's remaining number.
        if (destroying) return;
        destroying = true;
        StartRoutine(Leave());
    }

    private IEnumerator Leave()
    {
        var game = GameMain.main;
        game.PrevThrowCollectItem(CollectBlockType.RescueFriend);
        // The owner lives on until the end of the routine, so its own picture is hidden while the
        // effects stand in for it.
        Utils.DisableAllSpriteRenderer(Owner);
        SoundSFX.Play(SFXIndex.RescueBlockRemove, false, 0);
        ShowEffect(SpawnStringEffectType.RescueFriendCrush, Transform.Position, JumpTime);
        if (ShowEffect(SpawnStringEffectType.RescueFriendCollect, Transform.Position) is { } friend)
        {
            yield return Wait.Seconds(JumpTime);
            game.ThrowCollectItem(friend, CollectBlockType.RescueFriend, ThrowDelay);
        }
        // Without a picture that flies to the goal he counts at once.
        else game.DecreaseCollect(CollectBlockType.RescueFriend, false);
        BoardManager.main.remainRescueFriendInBoard--;
        LeaveCell();
        World.Destroy(Owner);
    }
}
