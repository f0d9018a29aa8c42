/*
 * Counts successful switches down and, when the count runs out, makes one round in which jellies
 * come in pairs. A bound condition first calls TryGetElementPrototype; if that gives null, it
 * draws a piece itself and reports it through RegisterElementPrototype. Each condition has its own
 * spawn counter and last jelly, but the active flag and the countdown are common to all.
 */
using JxCore;

namespace Velvet.GridCore;

/// <summary>In some rounds each jelly is followed by another one like it.</summary>
public sealed class MultiDropMode
{
    public const int MAX_CONTINUOUS_DROP = 2;

    private readonly int initCount;
    private readonly int minInterval;
    private readonly int maxInterval;
    private readonly int maxLimit;
    private readonly List<IGenerateCondition> conditions = [];
    private readonly Dictionary<IGenerateCondition, int> spawnCounters = [];
    private readonly Dictionary<IGenerateCondition, ElementPrototype?> registeredElements = [];

    private int count;
    private bool activeThisRound;

    public MultiDropMode(IReadOnlyList<int> initCounts, int minInterval, int maxInterval, int maxLimit)
    {
        (this.minInterval, this.maxInterval) = RecordList.Interval(minInterval, maxInterval);
        this.maxLimit = maxLimit;
        count = initCount = initCounts.RandomMember();
        // An empty list of counts gives 0, so the mode is active from the start. No condition is
        // bound yet; each gets its counter when it binds.
        if (count < 1) Begin();
        ModelBinder.BindProp(nameof(ModelPropKey.SuccessfulSwitch), OnSuccessfulSwitch);
    }

    public void Reset()
    {
        foreach (var condition in conditions) (spawnCounters[condition], registeredElements[condition]) = (0, null);
        count = RandomSource.RangeWithEnd(minInterval, maxInterval);
    }

    public void BindGenerateCondition(IGenerateCondition igc)
    {
        conditions.Add(igc);
        (spawnCounters[igc], registeredElements[igc]) = (0, null);
    }

    /// <summary>The piece to repeat; none when a new one is due.</summary>
    public ElementPrototype? TryGetElementPrototype(IGenerateCondition igc)
    {
        // An even counter means that a pair is complete. The first jelly makes it 1, the next call
        // repeats that jelly and makes it 2, and then a new one is due.
        if (!activeThisRound || spawnCounters[igc] % MAX_CONTINUOUS_DROP == 0) return null;
        CountSpawn(igc);
        return registeredElements[igc];
    }

    public void RegisterElementPrototype(IGenerateCondition igc, ElementPrototype ep)
    {
        // Other pieces are not counted, so they do not upset the rhythm of the pairs.
        if (!activeThisRound || ep.Type is not ElementType.Jelly) return;
        CountSpawn(igc);
        registeredElements[igc] = ep;
    }

    public void CountSpawn(IGenerateCondition igc)
    {
        // With a limit of 4, the fifth spawn of one condition ends the mode for all of them until
        // it begins again.
        if (++spawnCounters[igc] > maxLimit) activeThisRound = false;
    }

    public void OnDestroy() => ModelBinder.UnbindProp(nameof(ModelPropKey.SuccessfulSwitch), OnSuccessfulSwitch);

    public string GetDebugInfo() =>
        $"initCount:{initCount} minInterval:{minInterval} maxInterval:{maxInterval} maxDropPerRound:{maxLimit} countDown:{count}";

    private void OnSuccessfulSwitch(object? change)
    {
        activeThisRound = false;
        // With a count of 3, two switches pass without effect and the third begins the mode, which
        // the next switch ends unless the new count is already used up.
        if (--count <= 0) Begin();
    }

    private void Begin()
    {
        activeThisRound = true;
        Reset();
    }
}
