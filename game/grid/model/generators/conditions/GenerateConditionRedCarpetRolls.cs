/*
 * Decides whether another carpet roll may come by adding up the carpet that lies on the board and
 * the carpet still rolled up. The end of a round marks the shared starting count as out of date;
 * the first CarpetTotal after that counts the rolls on the board again, and rolls generated later
 * come in through the round counter. OnDestroy has to be called to give up the engine event.
 */
namespace Velvet.GridCore;

/// <summary>Rolls of carpet, as long as too little of it lies or can still be unrolled.</summary>
public sealed class GenerateConditionRedCarpetRolls : IGenerateCondition
{
    public const int RED_CARPET_COUNT_OF_ROLL = 10;

    /// <summary>The rolls that lay on the board when the round began: all generators share the count.</summary>
    private static int firstCount;
    private static bool firstCalculateInRound;

    private readonly int minRedCarpetOnBoard;
    private readonly bool continuesRedCarpetRollsStop;
    private readonly ElementPrototype epType;
    private readonly ItemGenerateCounter counter;
    private readonly IReadOnlyList<TargetModel> targets;
    /// <summary>
    /// Held from construction on, so that OnDestroy leaves the same engine that the constructor
    /// joined.
    /// </summary>
    private readonly Engine? engine = Engine.Instance;

    /// <summary>
    /// The count is static and outlives each condition, so a reset of the world has to clear it.
    /// </summary>
    static GenerateConditionRedCarpetRolls() => World.OnReset(static () => (firstCount, firstCalculateInRound) = (0, false));

    internal GenerateConditionRedCarpetRolls(
        ItemGeneratorManagerConfig conf, ElementPrototypeHelper epHelper, ItemGenerateCounter counter, IReadOnlyList<TargetModel> targets)
    {
        (minRedCarpetOnBoard, continuesRedCarpetRollsStop) = (conf.MinRedCarpetOnBoard, conf.ContinuesRedCarpetRollsStop);
        (this.counter, this.targets) = (counter, targets);
        epType = epHelper.GetSharedPrototype(ElementType.RedCarpetRolls, ElementColor.None, 0, 1);
        if (engine is not null) engine.StateChangeEvent += OnStateChange;
    }

    public bool Setup(bool startDone, bool basedOnSwap) => true;

    public bool IsConditionMet()
    {
        var total = CarpetTotal();
        // With continuesRedCarpetRollsStop the goal is a second limit: at a minimum of 30 and a
        // total of 20, no roll comes if only 15 are still needed.
        return total < minRedCarpetOnBoard && (!continuesRedCarpetRollsStop || total < StillNeeded());
    }

    public ElementPrototype? GenerateElementPrototype(GridPosition pos) => epType;

    public int GetPriority() => ItemGenerator.CON_RED_CARPET_ROLLS;

    public void OnDestroy()
    {
        if (engine is not null) engine.StateChangeEvent -= OnStateChange;
    }

    private int CarpetTotal()
    {
        if (LevelController.Current?.level?.currGrid is not { } grid) return 0;
        if (firstCalculateInRound)
        {
            // Lowered before counting so that the board is counted once per round. A later count
            // would also find rolls generated since, which RoundCount adds already.
            firstCalculateInRound = false;
            firstCount = Engine.GetActiveCells(grid, ElementModel.VerifyRedCarpetRollsFilter, false, int.MaxValue)?.Length ?? 0;
        }
        var laid = Engine.GetActiveCells(grid, RedCarpetModel.VerifyFilter, false, int.MaxValue)?.Length ?? 0;
        // One roll from the start, one generated in this round and 7 cells laid make (1 + 1) * 10
        // + 7 = 27.
        return (counter.RoundCount(epType) + firstCount) * RED_CARPET_COUNT_OF_ROLL + laid;
    }

    private int StillNeeded()
    {
        foreach (var target in targets)
        {
            if (target.TypeN is ItemType_N.Addition && (AdditionType)target.subType is AdditionType.RedCarpet) return target.numReq - target.numElim;
        }
        // Without a carpet goal nothing is needed, so under continuesRedCarpetRollsStop no roll
        // comes.
        return 0;
    }

    private void OnStateChange(EngineState state)
    {
        if (state == EngineState.RoundEnded) (firstCount, firstCalculateInRound) = (0, true);
    }
}
