/*
 * Gives each cell with a generator its next piece. Setup has to run before each round, as it
 * refreshes the counter and then wakes the conditions of all generators. GenerateElementModel asks
 * the common generator if there is one, otherwise the numbered generator, whose prototype is
 * counted and made into an element. OnDestroy passes on to the multi-drop mode and the generators,
 * which release what they bound.
 */
namespace Velvet.GridCore;

/// <summary>All that falls into a level. Cells name their generator by its number, which begins with 1.</summary>
public sealed class ItemGeneratorManager
{
    /// <summary>
    /// Next finds a generator by its place here, while the keep set and InitUnlimiteJelly go by its
    /// ID. The two agree as long as the generator at index 0 has ID 1, the next one ID 2, and so
    /// on.
    /// </summary>
    private readonly List<ItemGenerator> itemGenerators;
    private readonly WeightedItems weightedItems;
    private readonly ItemGenerateCounter itemCounter;
    private readonly MultiDropMode? multiDropMode;
    private readonly HashSet<int> generatorIDwithKeepCondition;

    internal ItemGeneratorManager(List<ItemGenerator> generators, WeightedItems weightedItems, ItemGenerateCounter itemCounter, MultiDropMode? multiDropMode)
    {
        (itemGenerators, this.weightedItems, this.itemCounter, this.multiDropMode) = (generators, weightedItems, itemCounter, multiDropMode);
        generatorIDwithKeepCondition = [.. generators.Where(static generator => generator.HasKeepGenerateCondition()).Select(static generator => generator.ID)];
    }

    /// <summary>Once there, it alone is asked: the level is won.</summary>
    public CommonItemGenerator? CommonGenerator { get; private set; }

    /// <summary>Colours of jellies that come without end. Boosters may replace such pieces although they are a goal.</summary>
    public HashSet<ElementColor> countUnlimitedJelly { get; } = [];

    /// <summary>
    /// Further calls keep the generator that is already there.
    /// </summary>
    public void EnableCommonGenerator() => CommonGenerator ??= new();

    /// <summary>Before each round.</summary>
    public void Setup(bool basedOnSwap, bool startDone)
    {
        // The counter goes first, so that conditions which look at it in their own Setup see the
        // new round.
        itemCounter.Setup(basedOnSwap);
        foreach (var generator in itemGenerators) generator.Setup(basedOnSwap, startDone);
    }

    public void InitUnlimiteJelly(GridModel grid)
    {
        // Generators that no available cell uses must not add colours, since nothing of theirs can
        // fall in.
        var used = new HashSet<int>();
        foreach (var cell in grid.AllCells())
        {
            if (cell is { isAvailable: true, HasGenerator: true }) used.Add(cell.generatorId);
        }
        foreach (var generator in itemGenerators)
        {
            if (used.Contains(generator.ID) && generator.conditionDefault is { } condition) countUnlimitedJelly.UnionWith(condition.countUnlimitedJelly);
        }
    }

    public ElementModel? GenerateElementModel(int generatorId, GridPosition pos)
    {
        // Pieces of the common generator do not pass through Next and so are not counted.
        var piece = CommonGenerator?.GenerateElementModel() ?? Next(generatorId, pos);
        piece?.SetPosition(pos.row, pos.col);
        return piece;
    }

    public bool IsGeneratorIdHasKeepCondition(int id) => generatorIDwithKeepCondition.Contains(id);

    public Dictionary<ElementColor, int> GetAvailableElementColors() => weightedItems.GetJellyColorWeights();

    public Dictionary<ElementColor, ElementColorPairWeight> GetAvailableElementColorsWithMarkedJelly() =>
        weightedItems.GetJellyColorWeightsWithMarkedJelly();

    public void OnDestroy()
    {
        multiDropMode?.OnDestroy();
        foreach (var generator in itemGenerators) generator.OnDestroy();
    }

    private ElementModel? Next(int generatorId, GridPosition pos)
    {
        // With three generators, number 3 leads to index 2, while 0 and 4 are logged and give no
        // piece.
        if (generatorId < 1 || generatorId > itemGenerators.Count)
        {
            JxDebug.LogError($"Cant find Generator with ID:{generatorId}");
            return null;
        }
        if (itemGenerators[generatorId - 1].GenerateElementPrototype(pos) is not { } prototype) return null;
        itemCounter.CountEP(prototype);
        return ElementModel.Create(prototype.Type, prototype.Color, prototype.SubType, prototype.Hp);
    }
}
