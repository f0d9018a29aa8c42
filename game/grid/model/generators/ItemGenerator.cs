/*
 * Holds the conditions of one generator, sorted from high to low priority. Setup asks each of them
 * at the start of a round whether it takes part, and GenerateElementPrototype then walks through
 * those that do until one offers a piece. A condition that is met but returns null just passes the
 * turn to the next one.
 */
namespace Velvet.GridCore;

/// <summary>Asks its conditions in turn for the next piece.</summary>
public sealed class ItemGenerator
{
    public const int CON_DEFAULT = 100;
    public const int CON_ITEM_ELIM = 300;
    public const int CON_ROUND_BASED = 400;
    public const int CON_ITEM_KEEP = 450;
    public const int CON_ITEM_QUEUE = 500;
    public const int CON_RED_CARPET_ROLLS = 600;

    private readonly IGenerateCondition[] generateConditions;
    /// <summary>
    /// Runs parallel to generateConditions. All entries are false until the first Setup, so before
    /// it no piece comes.
    /// </summary>
    private readonly bool[] conditionActive;

    public ItemGenerator(IEnumerable<IGenerateCondition> conditions, int gid)
    {
        ID = gid;
        // The sort is stable: conditions of equal priority keep the order in which they were
        // handed in.
        generateConditions = [.. conditions.OrderByDescending(static condition => condition.GetPriority())];
        conditionActive = new bool[generateConditions.Length];
        conditionDefault = generateConditions.OfType<GenerateConditionDefault>().FirstOrDefault();
    }

    public int ID { get; }
    public GenerateConditionDefault? conditionDefault { get; }

    public void Setup(bool basedOnSwap, bool startDone)
    {
        for (var i = 0; i < generateConditions.Length; i++) conditionActive[i] = generateConditions[i].Setup(startDone, basedOnSwap);
    }

    public ElementPrototype? GenerateElementPrototype(GridPosition pos)
    {
        for (var i = 0; i < generateConditions.Length; i++)
        {
            if (conditionActive[i] && generateConditions[i].IsConditionMet() && generateConditions[i].GenerateElementPrototype(pos) is { } prototype)
                return prototype;
        }
        // Null means that no active condition had a piece; the caller has to cope with it.
        return null;
    }

    public bool HasKeepGenerateCondition() => generateConditions.Any(static condition => condition is GenerateConditionKeep);

    public void OnDestroy()
    {
        foreach (var condition in generateConditions) condition.OnDestroy();
    }

    public override string ToString() => "ItemGenerator:\n" + string.Concat(generateConditions.Select(static condition => condition.GetType().Name + "  "));
}
