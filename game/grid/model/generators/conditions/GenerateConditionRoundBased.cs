/*
 * Counts successful swaps down and opens a round for one kind of piece when the count runs out.
 * The constructor draws the first countdown, and SpawnWhenDue draws a new one whenever a spawn is
 * due. The condition stays met until the next successful swap, so it is GenerateElementPrototype
 * that enforces the limits on how many come.
 */
using JxCore;

namespace Velvet.GridCore;

/// <summary>A piece that comes every few swaps.</summary>
public sealed class GenerateConditionRoundBased : IGenerateCondition
{
    private readonly ElementPrototype prototype;
    private readonly int minInterval;
    private readonly int maxInterval;
    private readonly int maxGenerateCountPerRound;
    private readonly int maxGenerateCountTotal;
    private readonly ElementPrototypeHelper epHelper;
    private readonly ItemGenerateCounter counter;

    /// <summary>Swaps until the next one.</summary>
    private int count;
    private bool willSpawnThisRound;

    internal GenerateConditionRoundBased(ItemGenerateConditionRoundConfig conf, ElementPrototypeHelper epHelper, ItemGenerateCounter counter)
    {
        (this.epHelper, this.counter) = (epHelper, counter);
        prototype = epHelper.GetSharedPrototype(conf.element);
        (minInterval, maxInterval) = (conf.minInterval, conf.maxInterval);
        (maxGenerateCountPerRound, maxGenerateCountTotal) = (conf.maxGenePerRound, conf.maxGeneTotal);
        count = conf.initCountDown.RandomMember();
        // A first countdown below 1 makes the piece due before any swap.
        SpawnWhenDue(count < 1);
        ModelBinder.BindProp(nameof(ModelPropKey.SuccessfulSwitch), OnSuccessfulSwitch);
    }

    /// <summary>
    /// Allowed while the start is not done; after that, only rounds based on a swap qualify.
    /// </summary>
    public bool Setup(bool startDone, bool basedOnSwap) => !startDone || basedOnSwap;

    public bool IsConditionMet() => willSpawnThisRound;

    /// <summary>
    /// Gives null at a limit although the condition is still met, so a caller has to expect no
    /// piece.
    /// </summary>
    public ElementPrototype? GenerateElementPrototype(GridPosition pos) =>
        counter.RoundCount(prototype) >= maxGenerateCountPerRound || counter.TotalCount(prototype) >= maxGenerateCountTotal ? null : epHelper.Spawnable(prototype);

    public int GetPriority() => ItemGenerator.CON_ROUND_BASED;

    public void OnDestroy() => ModelBinder.UnbindProp(nameof(ModelPropKey.SuccessfulSwitch), OnSuccessfulSwitch);

    /// <summary>
    /// From a count of 2, the first swap leaves 1 and closes the round, and the second leaves 0 and
    /// opens it.
    /// </summary>
    private void OnSuccessfulSwitch(object? change) => SpawnWhenDue(--count <= 0);

    private void SpawnWhenDue(bool due)
    {
        willSpawnThisRound = due;
        if (due) count = RandomSource.RangeWithEnd(minInterval, maxInterval);
    }
}
