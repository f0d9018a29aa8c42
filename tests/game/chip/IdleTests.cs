/*
 * Checks the idle animations: what AnimationController queues for the goals, which effects run
 * unasked and how a repeated movement is timed. The queue is read straight from the controller,
 * while the other tests start a board with Play and count steps after it.
 */
using Velvet.ChipCore;
using static Velvet.ChipCore.AnimationController;

namespace Velvet.Tests.Chip;

/// <summary>What stirs on a board while the player thinks.</summary>
public sealed class IdleTests : ChipTest
{
    [Fact]
    public void EachGoalHasItsMovementAndTwoPauses()
    {
        var controller = AnimationController.Instance!;
        controller.RegistGoalAnimation([CollectBlockType.ChocolateJail, CollectBlockType.NormalRed]);
        // ChocolateJail brings the one movement. NormalRed brings none, so that four pauses of
        // three seconds are all that follows.
        Assert.Equal(
            [
                (IdleAnimationType.ChocolateJail, 3f),
                (IdleAnimationType.Pause, 3f),
                (IdleAnimationType.Pause, 3f),
                (IdleAnimationType.Pause, 3f),
                (IdleAnimationType.Pause, 3f),
            ],
            controller.GetQueueByOrder(QueueType.Goal).Select(static entry => (entry.Type, entry.Property.time)));
    }

    [Fact]
    public void TheFrameGleamsByItselfAndAPortalWhenItIsTold()
    {
        Play([[.. "r y r r b".Split(' ')], [.. "g r p o y".Split(' ')]]);
        var frame = Board.slotGroup!.GetBelow<AnimationBoardLine>()!.Owner.GetBelow<ParticleSystem>()!;
        Assert.True(frame.Loops && frame.IsAlive);
        var portal = ContentAssistant.main.GetItem("EffPotalR")!.Get<AnimationRailPortal>()!;
        var sparkle = portal.Owner.GetBelow<ParticleSystem>()!;
        // Ten steps give the sparkle time to start by mistake before it is asked for.
        Steps(10);
        Assert.False(sparkle.IsAlive);
        portal.PlayIdleAnimation(portal.aniType, new());
        Steps(2);
        Assert.True(sparkle.IsAlive);
    }

    [Fact]
    public void WhatStirsTwiceEndsTheFirstTimeBeforeTheSecond()
    {
        Play([[.. "r y r r b".Split(' ')], [.. "g r p o y".Split(' ')]]);
        var look = new LookAnimator();
        var gingerman = new AnimationGingermanUnderTile();
        _ = new SceneObject("Gingerman") { new SceneObject("Look") { look }, gingerman };
        Steps(2);
        gingerman.PlayIdleAnimation(gingerman.aniType, new() { numOfAni = 2, numOfAniObj = 5 });
        var moving = 0;
        for (var i = 0; i < 180; i++)
        {
            Steps(1);
            if (look.Plays(IdleAnimationName)) moving++;
        }
        // Two plays that follow each other fill about 100 of the 180 steps, some 50 each. If the
        // second began while the first was running, they would overlap and the count would fall
        // below 90.
        Assert.InRange(moving, 90, 110);
    }
}
