/*
 * Brings pieces of one kind for an element goal, depending on how many are still missing, how many
 * lie on the board and how far the moves have run down. Setup has to come first in a round: it
 * resets the spawn threshold and looks for the goal, without which IsConditionMet stays false.
 * Each generated piece then pushes the threshold further on.
 */
namespace Velvet.GridCore;

/// <summary>Keeps some pieces of a goal on the board, and brings more when the player falls behind.</summary>
public sealed class GenerateConditionKeep : IGenerateCondition
{
    private readonly ElementPrototype prototype;
    private readonly int minCountsOnBoard;
    private readonly int maxCountsOnBoard;
    private readonly int spawnFlag;
    private readonly int expectedMoves;
    private readonly ElementPrototypeHelper epHelper;
    private readonly ItemGenerateCounter counter;
    private readonly IReadOnlyList<TargetModel> targets;

    private TargetModel? targetBond;

    /// <summary>Pieces that have to come in this round before the next one.</summary>
    private int spawnFlagCounter;

    internal GenerateConditionKeep(
        ItemGenerateConditionKeepConfig conf, ElementPrototypeHelper epHelper, ItemGenerateCounter counter, IReadOnlyList<TargetModel> targets)
    {
        JxDebug.LogError("Keep conditions are not expected in this game");
        (this.epHelper, this.counter, this.targets) = (epHelper, counter, targets);
        prototype = epHelper.GetSharedPrototype(conf.element);
        counter.RegisterCountsOnBoard(prototype);
        // Drawn once, so the pace towards the goal stays the same for the life of this condition.
        expectedMoves = conf.expectedMoves.RandomMember();
        (minCountsOnBoard, maxCountsOnBoard, spawnFlag) = (conf.minOnBoard, conf.maxOnBoard, conf.startSpawn);
    }

    public bool Setup(bool startDone, bool basedOnSwap)
    {
        SetupPerRound();
        return true;
    }

    public void SetupPerRound()
    {
        spawnFlagCounter = spawnFlag;
        if (targetBond is not null) return;
        foreach (var target in targets)
        {
            // Only the element type is compared, not the colour; of several fitting goals, ??=
            // keeps the first.
            if (target.TypeN is ItemType_N.Element && (ElementType)target.subType == prototype.Type) targetBond ??= target;
        }
        if (targetBond is null) JxDebug.LogError("Cant find model to bind!!");
    }

    public bool IsConditionMet()
    {
        if (targetBond is not { } target || LevelController.Current?.level is not { } level) return false;
        var onBoard = counter.BoardCount(prototype.CountedEp ?? prototype);
        // Pieces already on the board count as if they were collected: with 40 required, 15
        // eliminated and 5 on the board, 20 are missing.
        var missing = target.numReq - target.numElim - onBoard;
        if (missing <= 0) return false;
        // Comes before the other checks, so too few on the board brings one whatever the threshold
        // and the pace say.
        if (onBoard < minCountsOnBoard) return true;
        if (onBoard >= maxCountsOnBoard || counter.SpawnTotalThisRound < spawnFlagCounter) return false;
        var movesToGoal = level.originalMoves - expectedMoves;
        // The allowed rest shrinks from the whole goal at originalMoves to 0 at expectedMoves.
        // With 40 required, 30 original and 10 expected moves, 20 moves left allow 40 * 10 / 20 =
        // 20 missing, and a piece comes from 21 on. The test for 0 avoids a division by zero.
        return missing > (movesToGoal == 0 ? 0 : target.numReq * (level.moves - expectedMoves) / movesToGoal);
    }

    public ElementPrototype? GenerateElementPrototype(GridPosition pos)
    {
        // With a spawnFlag of 5 and 7 pieces spawned so far, the next one waits until the round's
        // total is 12, unless the board falls below its minimum.
        spawnFlagCounter = counter.SpawnTotalThisRound + spawnFlag;
        return epHelper.Spawnable(prototype);
    }

    public int GetPriority() => ItemGenerator.CON_ITEM_KEEP;

    public void OnDestroy() { }
}
