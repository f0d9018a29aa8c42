/*
 * Hands out the pieces of a configured list one after the other and starts again at the front
 * until the cycles are used up. IsConditionMet looks only at the cycles left, while
 * GenerateElementPrototype moves the index on and counts a cycle down at the end of the list.
 */
namespace Velvet.GridCore;

/// <summary>Pieces in a fixed order, some times over.</summary>
public sealed class GenerateConditionItemQueue : IGenerateCondition
{
    private readonly List<ElementPrototype> prototypeQueue;
    private readonly ElementPrototypeHelper epHelper;
    private int cycles;
    private int index;

    internal GenerateConditionItemQueue(ItemGenerateConditionPresetQueueConfig conf, ElementPrototypeHelper epHelper)
    {
        this.epHelper = epHelper;
        prototypeQueue = [.. conf.elements.Select(epHelper.GetSharedPrototype)];
        cycles = conf.cycleTimes;
    }

    public bool Setup(bool startDone, bool basedOnSwap) => true;

    public bool IsConditionMet() => cycles > 0;

    public ElementPrototype? GenerateElementPrototype(GridPosition pos)
    {
        // Keeps the index from reaching into an empty list.
        if (prototypeQueue.Count == 0) return null;
        // The index moves on even when Spawnable gives null, so a piece that cannot come is
        // skipped and not tried again.
        var next = epHelper.Spawnable(prototypeQueue[index++]);
        // With 3 pieces and 2 cycles, the third call leaves index 0 and one cycle, and the sixth
        // leaves none, which ends the condition.
        if (index == prototypeQueue.Count) (index, cycles) = (0, cycles - 1);
        if (next is null) JxDebug.LogError("this happended!!");
        return next;
    }

    public int GetPriority() => ItemGenerator.CON_ITEM_QUEUE;

    public void OnDestroy() { }
}
