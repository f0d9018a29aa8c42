/*
 * Runs an endless round over the goal queue: each entry lets some objects of its kind stir, then
 * the round waits for the entry's time. OnCreate registers the loop kinds, which the round does
 * not play. RegistGoalAnimation fills the goal queue, ProcessAnimation starts the round, and
 * ClearAnimationQueueGoalAndStopAllCoroutines ends it and empties the queue. Clear before filling
 * again for another level, or the old goals stay in the round.
 */
using System.Collections;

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

    /// <summary>Goals play in turn; loops are always in motion, by themselves.</summary>
    public enum QueueType
    {
        Loop,
        Goal,
    }

    /// <summary>The movements that looks know.</summary>
    public const string IdleAnimationName = "SetIdle";
    public const string IdleStopAnimationName = "StopIdle";

    /// <summary>Seconds between two objects of a kind.</summary>
    public const float AnimationTerm = 0.1f;

    private const float RestTime = 1;
    /// <summary>
    /// Length of one pause. Two follow each goal, which makes 6 seconds of rest.
    /// </summary>
    private const float WaitingNextAnimationTime = 3;
    /// <summary>
    /// At most this many objects stir for a goal at once, however many are on the board.
    /// </summary>
    private const int MostObjects = 5;

    /// <summary>Seconds that each kind plays.</summary>
    private static readonly Dictionary<IdleAnimationType, float> DicAnimationTimeOfType = new()
    {
        [IdleAnimationType.Crow] = 10.767f,
        [IdleAnimationType.MagicalCrow] = 11.15f,
        [IdleAnimationType.ChocolateJail] = 1.5f,
        [IdleAnimationType.PastryBag] = 1,
        [IdleAnimationType.RescueFriend] = 2,
        [IdleAnimationType.Chameleon] = 1,
        [IdleAnimationType.ColorHVBomb] = 1.5f,
        [IdleAnimationType.SimpleBomb] = 1,
        [IdleAnimationType.Rainbow] = 3,
        [IdleAnimationType.SmallCandy] = 5,
        [IdleAnimationType.GingermanUnderTile] = 2,
        [IdleAnimationType.MIlk] = 2,
        [IdleAnimationType.LanternwayExit] = 2.483f,
        [IdleAnimationType.BringdownEntryExit] = 1,
        [IdleAnimationType.RailPortal] = 1,
        [IdleAnimationType.BoardLine] = 2,
    };

    /// <summary>What stirs for a goal, and how often.</summary>
    private static readonly Dictionary<CollectBlockType, (IdleAnimationType Type, int Times)> Stirrings = new()
    {
        [CollectBlockType.RescueGingerMan] = (IdleAnimationType.GingermanUnderTile, 2),
        [CollectBlockType.Crow] = (IdleAnimationType.Crow, 1),
        [CollectBlockType.RescueFriend] = (IdleAnimationType.RescueFriend, 2),
        [CollectBlockType.ChocolateJail] = (IdleAnimationType.ChocolateJail, 2),
        [CollectBlockType.MagicalCrow] = (IdleAnimationType.MagicalCrow, 1),
    };

    private readonly List<(IdleAnimationType Type, AnimationProperty Property)> animationQueueGoal = [];
    private readonly List<(IdleAnimationType Type, AnimationProperty Property)> animationQueueLoop = [];
    /// <summary>
    /// Holds the kinds registered as loops, for a quick answer in IsRegistedLoopAnimation.
    /// </summary>
    private readonly HashSet<IdleAnimationType> listLoopAnimation = [];

    /// <summary>
    /// Hands out the list itself, not a copy: what a caller changes in it changes the queue.
    /// </summary>
    public List<(IdleAnimationType Type, AnimationProperty Property)> GetQueueByOrder(QueueType type) =>
        type == QueueType.Goal ? animationQueueGoal : animationQueueLoop;

    public bool IsRegistedLoopAnimation(IdleAnimationType type) => listLoopAnimation.Contains(type);

    /// <summary>Adds a kind that stirs <paramref name="count"/> times, or a pause of some seconds.</summary>
    public void RegistAnimation(IdleAnimationType aniType, QueueType queuetype, int count = 1, float pauseTIme = 0, int numOfAniObj = -1)
    {
        var isLoop = queuetype == QueueType.Loop;
        if (isLoop) listLoopAnimation.Add(aniType);
        // A gingerman that stirs twice takes 2 * 2 = 4 seconds. A pause takes its time from the
        // caller. Other kinds need an entry in the table, or the lookup throws.
        var time = aniType == IdleAnimationType.Pause ? pauseTIme : DicAnimationTimeOfType[aniType] * count;
        GetQueueByOrder(queuetype).Add((aniType, new() { isLoop = isLoop, numOfAni = count, numOfAniObj = numOfAniObj, time = time }));
    }

    /// <summary>Adds what the level's goals are about; each is followed by two pauses.</summary>
    public void RegistGoalAnimation(IEnumerable<CollectBlockType> goals)
    {
        foreach (var goal in goals)
        {
            // Goals that nothing stirs for are passed over here, but still add their two pauses.
            if (Stirrings.TryGetValue(goal, out var stirring)) RegistAnimation(stirring.Type, QueueType.Goal, stirring.Times, numOfAniObj: MostObjects);
            for (var i = 0; i < 2; i++) RegistAnimation(IdleAnimationType.Pause, QueueType.Goal, pauseTIme: WaitingNextAnimationTime);
        }
    }

    /// <summary>Starts the circle.</summary>
    public void ProcessAnimation() => StartRoutine(PlayInTurn());

    public void ClearAnimationQueueGoalAndStopAllCoroutines()
    {
        // Stopped before the queue is emptied; the loop queue and its set stay as they are.
        StopAllRoutines();
        animationQueueGoal.Clear();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var type in new[]
        {
            IdleAnimationType.ColorHVBomb,
            IdleAnimationType.SimpleBomb,
            IdleAnimationType.SmallCandy,
            IdleAnimationType.Rainbow,
            IdleAnimationType.Chameleon,
            IdleAnimationType.BoardLine,
        })
            RegistAnimation(type, QueueType.Loop);
    }

    private IEnumerator PlayInTurn()
    {
        // Nothing stirs until the level exists and can wait.
        yield return Utils.WaitFor(static () => GameMain.main != null && GameMain.main.CanIWait(), RestTime);
        while (true)
        {
            // Goes over a copy, since the queue may change while the routine waits. Such changes
            // count from the next round.
            foreach (var (type, property) in animationQueueGoal.ToArray())
            {
                if (type != IdleAnimationType.Pause) PlayAnimation(type, property);
                yield return Wait.Seconds(property.time);
                // The same property object is used in every round, so its count has to begin at
                // zero again.
                property.aniCount = 0;
            }
            // Also needed when the queue is empty: without this wait the loop would never yield
            // and the game would hang.
            yield return Wait.Seconds(AnimationTerm);
        }
    }

    /// <summary>Lets some objects of a kind stir, chosen by chance.</summary>
    private static void PlayAnimation(IdleAnimationType type, AnimationProperty property)
    {
        // Once the result is shown the round goes on keeping time, but nothing stirs.
        if (GameMain.main == null || GameMain.main.isGameResult || BoardManager.main.slotGroup is not { } cells || cells == null) return;
        var objects = cells.GetAllBelow<AnimationObject>().Where(item => item.aniType == type).ToList();
        // Shuffled before the first few are taken, so that different objects get their turn in
        // each round.
        Utils.Shuffle(objects);
        // A negative number means all of them. The chosen objects share one property.
        foreach (var item in objects.Take(property.numOfAniObj < 0 ? int.MaxValue : property.numOfAniObj)) item.PlayIdleAnimation(type, property);
    }
}
