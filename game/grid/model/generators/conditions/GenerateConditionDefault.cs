/*
 * Draws a piece at random from the generator's weights. For each request it collects the
 * candidates whose limits are not reached, adjusts their weights and lets Draw pick one; in a
 * multi-drop round the last jelly may be repeated instead. Limits come from the configuration, and
 * the counts to compare them with from the common counter. Reached goals and the event for few
 * moves lower weights while the level runs, so OnDestroy must be called to unbind those handlers.
 */
using JxCore;

namespace Velvet.GridCore;

/// <summary>Pieces by chance, each up to its limits.</summary>
public sealed class GenerateConditionDefault : IGenerateCondition
{
    /// <summary>A total limit above this number is none.</summary>
    private const int LargestLimit = 99998;

    private readonly Dictionary<ElementPrototype, int> maxCountsOnBoard = [];
    private readonly Dictionary<ElementPrototype, int> maxGenerateCountsPerRound = [];
    private readonly Dictionary<ElementPrototype, int> maxGenerateCountsTotal = [];

    /// <summary>What is left of the weight of a piece once its goal is reached.</summary>
    private readonly Dictionary<ElementPrototype, float> elemReductionRate = [];
    /// <summary>
    /// Rates in force now. They are copied from elemReductionRate when a goal is reached, or set to
    /// 0 for clocks.
    /// </summary>
    private readonly Dictionary<ElementPrototype, float> activeReductionRate = [];

    private readonly List<(ElementPrototype Prototype, int Weight)> selfElementWeights;
    /// <summary>
    /// One limiter for each position, made at its first request and then kept, so each position has
    /// its own run of colours.
    /// </summary>
    private readonly Dictionary<GridPosition, ContinuedDropLimiter> colorLimiter = [];
    /// <summary>
    /// Parallel to validElementsWeight: equal indexes belong together. Both are refilled for every
    /// draw.
    /// </summary>
    private readonly List<ElementPrototype> validElements = [];
    private readonly List<int> validElementsWeight = [];
    private readonly ElementPrototypeHelper epHelper;
    private readonly ItemGenerateCounter counter;
    private readonly MultiDropMode? multiDropMode;

    internal GenerateConditionDefault(
        ItemGenerateConditionDefaultConfig conf, List<(ElementPrototype Prototype, int Weight)> weights,
        ElementPrototypeHelper epHelper, ItemGenerateCounter counter, MultiDropMode? multiDropMode, IReadOnlyList<TargetModel> targets)
    {
        (selfElementWeights, this.epHelper, this.counter, this.multiDropMode) = (weights, epHelper, counter, multiDropMode);
        // The limits must be known before the next loop, because IsUnlimitedJelly reads the total
        // limits.
        foreach (var (element, limits) in conf.entries) Limit(epHelper.GetSharedPrototype(element), limits, targets);
        foreach (var (prototype, weight) in selfElementWeights)
        {
            if (weight > 0 && IsUnlimitedJelly(prototype)) countUnlimitedJelly.Add(prototype.Color);
        }
        multiDropMode?.BindGenerateCondition(this);
        ModelBinder.BindProp(nameof(ModelPropKey.LevelTargetSatisfied), OnTargetSatisfied);
        EventManager.RegisterEvent(LevelModel.MOVES_LESSTHAN_CLOCK, StopClocks);
    }

    public HashSet<ElementColor> countUnlimitedJelly { get; } = [];

    public bool Setup(bool startDone, bool basedOnSwap) => true;

    public bool IsConditionMet() => true;

    /// <summary>
    /// The other conditions of a generator are asked earlier if their priority is above 100.
    /// </summary>
    public int GetPriority() => ItemGenerator.CON_DEFAULT;

    public ElementPrototype? GenerateElementPrototype(GridPosition pos)
    {
        if (selfElementWeights.Count == 0) return null;
        // A repeated piece returns before candidates are collected, so neither limits nor weights
        // play a part, and the colour limiter does not count it.
        if (multiDropMode?.TryGetElementPrototype(this) is { } repeated) return repeated;
        if (!colorLimiter.TryGetValue(pos, out var limiter)) colorLimiter.Add(pos, limiter = new());
        CollectCandidates(limiter);
        if (validElements.Count == 0 || Draw() is not { } drawn) return null;
        multiDropMode?.RegisterElementPrototype(this, drawn);
        limiter.CountColor(drawn.Color);
        return drawn;
    }

    public void OnDestroy()
    {
        ModelBinder.UnbindProp(nameof(ModelPropKey.LevelTargetSatisfied), OnTargetSatisfied);
        EventManager.UnregisterEvent(LevelModel.MOVES_LESSTHAN_CLOCK, StopClocks);
    }

    private void Limit(ElementPrototype prototype, ItemGenerateConditionDefaultConfig.DefaultConditionData limits, IReadOnlyList<TargetModel> targets)
    {
        if (limits.maxLimit > 0)
        {
            // The limit needs a registered prototype: without that the board count would not be
            // refreshed each round.
            maxCountsOnBoard[prototype] = limits.maxLimit;
            counter.RegisterCountsOnBoard(prototype);
        }
        if (limits.maxSpawnPerRound > 0) maxGenerateCountsPerRound[prototype] = limits.maxSpawnPerRound;
        // Here 0 is a real limit, which keeps the piece from ever being a candidate, and a
        // negative number means none. For the two limits above, 0 already means none.
        if (limits.maxSpawnTotal >= 0) maxGenerateCountsTotal[prototype] = ItemGeneratorFactory.CorrectData(prototype, limits.maxSpawnTotal, targets);
        // The rate is a percentage: 30 is stored as 0.3 and takes effect when the goal is reached.
        // 100 would change nothing and is left out.
        if (limits.reductionRate != 100) elemReductionRate[prototype] = limits.reductionRate / 100f;
    }

    /// <summary>
    /// A jelly is unlimited without a total limit or with one of 99999 and more; 99998 still counts
    /// as a limit.
    /// </summary>
    private bool IsUnlimitedJelly(ElementPrototype prototype) =>
        prototype is { Type: ElementType.Jelly or ElementType.MarkedJelly, Color: >= ElementColor.Red and <= ElementColor.MagicMirror }
        && (!maxGenerateCountsTotal.TryGetValue(prototype, out var limit) || limit > LargestLimit);

    private void CollectCandidates(ContinuedDropLimiter limiter)
    {
        validElements.Clear();
        validElementsWeight.Clear();
        foreach (var (entry, weight) in selfElementWeights)
        {
            // A key entry may stand for several pieces, so one that can spawn is chosen before the
            // limits are checked; if there is none, the entry is skipped.
            var prototype = entry.Type is ElementType.Key ? epHelper.Spawnable(entry) : entry;
            // 0 means that what the piece needs is missing on the board. A piece that needs
            // nothing gives -1 and passes.
            if (prototype is null || counter.GetBoardRelyOnCounts(prototype) == 0) continue;
            // The limits of CountedEp bind the piece, too, as its count rises with each such
            // piece.
            if (ReachedLimit(prototype) || prototype.CountedEp is { } whole && ReachedLimit(whole)) continue;
            validElements.Add(prototype);
            // A colour that came too often in a row drops to weight 1 rather than out, so a draw
            // is still possible when no other colour is left.
            validElementsWeight.Add(limiter.ReachLimit(prototype.Color) ? 1 : ActualWeight(prototype, weight));
        }
    }

    private bool ReachedLimit(ElementPrototype prototype) =>
        maxGenerateCountsPerRound.TryGetValue(prototype, out var perRound) && counter.RoundCount(prototype) >= perRound
        || maxGenerateCountsTotal.TryGetValue(prototype, out var total) && counter.TotalCount(prototype) >= total
        || maxCountsOnBoard.TryGetValue(prototype, out var onBoard) && counter.BoardCount(prototype) >= onBoard;

    private int ActualWeight(ElementPrototype prototype, int weight)
    {
        if (activeReductionRate.Count == 0) return weight;
        // The fraction is cut off: 25 at a rate of 0.3 gives 7, and 1 at 0.5 gives 0, so it is no
        // longer drawn. The piece's own rate goes before that of its CountedEp.
        if (activeReductionRate.TryGetValue(prototype, out var rate)) return (int)(weight * rate);
        return prototype.CountedEp is { } whole && activeReductionRate.TryGetValue(whole, out rate) ? (int)(weight * rate) : weight;
    }

    private ElementPrototype? Draw()
    {
        var sum = 0;
        foreach (var weight in validElementsWeight) sum += weight;
        if (sum > 0)
        {
            // With weights 3, 5 and 2 the number lies between 0 and 9. A 7 is not below 3, so 4 is
            // left, which is below 5: the second piece wins. Weight 0 can never win.
            var left = RandomSource.Range(0, sum);
            for (var i = 0; i < validElements.Count; i++)
            {
                if (left < validElementsWeight[i]) return validElements[i];
                left -= validElementsWeight[i];
            }
        }
        // Reached when all candidates weigh 0. The null lets ItemGenerator go on to its next
        // condition.
        JxDebug.LogError("should never be there? GetRandomElementModelByWeights");
        return null;
    }

    private void OnTargetSatisfied(object? change)
    {
        // Goals for anything but elements leave the weights alone.
        if (change is not TargetModel { TypeN: ItemType_N.Element } target) return;
        foreach (var (prototype, rate) in elemReductionRate)
        {
            if (IsCounted(prototype, target)) activeReductionRate[prototype] = rate;
        }
    }

    /// <summary>A goal for notes counts each of them, whatever its shape.</summary>
    private static bool IsCounted(ElementPrototype prototype, TargetModel target)
    {
        var type = (ElementType)target.subType;
        return type is ElementType.MusicNote ? prototype.Type == type : prototype.ShallowMatches(type, target.color, 0);
    }

    /// <summary>A clock that comes now would run longer than the level.</summary>
    private void StopClocks()
    {
        foreach (var (prototype, _) in selfElementWeights)
        {
            // Rate 0 makes the weight 0. It is set straight away, so it also works for clocks
            // without a configured rate.
            if (prototype.Type is ElementType.Clock) activeReductionRate[prototype] = 0;
        }
    }
}
