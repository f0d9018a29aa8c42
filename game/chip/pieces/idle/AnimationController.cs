using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Velvet.Foundation;
using VelvetEngine;

namespace Velvet.ChipCore;

/// <summary>Keeps the board lively while the player thinks: what the goals are about stirs, one kind after another, in a circle.</summary>
public sealed class AnimationController : StagehandSingleton<AnimationController>
{
    public enum IdleAnimationType
    {
        None,
        Pause,
        Crow,
        MagicalCrow,
        ChocolateJail,
        PastryBag,
        RescueFriend,
        Chameleon,
        ColorHVBomb,
        SimpleBomb,
        Rainbow,
        SmallCandy,
        GingermanUnderTile,
        MIlk,
        LanternwayExit,
        BringdownEntryExit,
        RailPortal,
        BoardLine,
        Hint,
    }

    /// <summary>What the goals are about: which kind stirs, how often, and how long one time takes.</summary>
    private readonly record struct Stirring(IdleAnimationType Type, int Times, float Seconds);

    /// <summary>The movements that looks know.</summary>
    public const string IdleAnimationName = "SetIdle";
    public const string IdleStopAnimationName = "StopIdle";

    /// <summary>Seconds between two objects of a kind.</summary>
    public const float AnimationTerm = 0.1f;

    private const float RestTime = 1;
    private const float waitingNextAnimationTime = 3;
    private const int MostObjects = 5;

    private static readonly Dictionary<CollectBlockType, Stirring> Stirrings = new()
    {
        [CollectBlockType.RescueGingerMan] = new(IdleAnimationType.GingermanUnderTile, 2, 2),
        [CollectBlockType.Crow] = new(IdleAnimationType.Crow, 1, 10.767f),
        [CollectBlockType.RescueFriend] = new(IdleAnimationType.RescueFriend, 2, 2),
        [CollectBlockType.ChocolateJail] = new(IdleAnimationType.ChocolateJail, 2, 1.5f),
        [CollectBlockType.MagicalCrow] = new(IdleAnimationType.MagicalCrow, 1, 11.15f),
    };

    private readonly List<(IdleAnimationType Type, AnimationProperty Property)> animationQueueGoal = [];

    /// <summary>Adds what the level's goals are about; each is followed by a pause.</summary>
    public void RegistGoalAnimation(IEnumerable<CollectBlockType> goals)
    {
        foreach (var goal in goals)
        {
            if (Stirrings.TryGetValue(goal, out var stirring))
                animationQueueGoal.Add((stirring.Type, new() { numOfAni = stirring.Times, numOfAniObj = MostObjects, time = stirring.Times * stirring.Seconds }));
            animationQueueGoal.Add((IdleAnimationType.Pause, new() { time = 2 * waitingNextAnimationTime }));
        }
    }

    /// <summary>Starts the circle.</summary>
    public void ProcessAnimation() => StartRoutine(PlayInTurn());

    public void ClearAnimationQueueGoalAndStopAllCoroutines()
    {
        StopAllRoutines();
        animationQueueGoal.Clear();
    }

    private IEnumerator PlayInTurn()
    {
        yield return Utils.WaitFor(static () => GameMain.main != null && GameMain.main.CanIWait(), RestTime);
        while (true)
        {
            foreach (var (type, property) in animationQueueGoal.ToArray())
            {
                if (type != IdleAnimationType.Pause) PlayAnimation(type, property);
                yield return Wait.Seconds(property.time);
                property.aniCount = 0;
            }
            yield return Wait.Seconds(AnimationTerm);
        }
    }

    /// <summary>Lets some objects of a kind stir, chosen by chance.</summary>
    private static void PlayAnimation(IdleAnimationType type, AnimationProperty property)
    {
        if (GameMain.main == null || GameMain.main.isGameResult || BoardManager.main.slotGroup is not { } cells || cells == null) return;
        var objects = cells.GetAllBelow<AnimationObject>().Where(item => item.aniType == type).ToList();
        Utils.Shuffle(objects);
        foreach (var item in objects.Take(property.numOfAniObj < 0 ? int.MaxValue : property.numOfAniObj)) item.PlayIdleAnimation(type, property);
    }
}
