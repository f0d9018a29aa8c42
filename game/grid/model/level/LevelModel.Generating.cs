/*
 * Chooses the source of new pieces for a level. TakeGenerators sets the sources up from the seed,
 * and GenerateOneElement then asks the manager if there is one, or else the older generator whose
 * ID the cell bears. Gift pieces have a generator of their own, and CheckColorForCells colours
 * pieces that arrived without a colour.
 */
namespace Velvet.GridCore;

/// <summary>Where new pieces come from.</summary>
public sealed partial class LevelModel
{
    public ItemGeneratorManager? itemGeneratorManager { get; private set; }
    public ItemGeneratorManager? ItemGeneratorManager => itemGeneratorManager;

    /// <summary>Those of levels without a manager.</summary>
    public List<GeneratorModel>? generators { get; private set; }
    /// <summary>
    /// The same object also stands in generators, so both share its last colour and its rhythm.
    /// </summary>
    public GeneratorModel? giftGenerator { get; private set; }

    /// <summary>How often each colour comes.</summary>
    public LevelGenerateWeightModel levelGeneratorModels { get; }

    /// <summary>How often each colour lies on the board at the start; none when the generators tell it.</summary>
    public Dictionary<ElementColor, int>? confUnmatchColors { get; private set; }
    public FishTargetFinderModel? fishTargetModel { get; private set; }

    /// <summary>The new piece for a cell; none when nothing comes there now.</summary>
    public ElementModel? GenerateOneElement(CellModel cell)
    {
        // The cell's own switch is not tested here, because GenerateElement looks the cell up
        // again and tests it there.
        if (itemGeneratorManager is null) return GenerateElement(cell.pos);
        if (!cell.generatorEnable) return null;
        var piece = itemGeneratorManager.GenerateElementModel(cell.generatorId, cell.pos);
        // The countdown of a clock comes from the level and replaces what the manager gave.
        if (piece is { type: ElementType.Clock }) piece.subType = maxClockCountDownNumber;
        return piece;
    }

    public ElementModel? GenerateElement(GridPosition position)
    {
        // A cell that is missing, switched off or without a generator is an ordinary case and
        // gives no piece silently. Only an ID that no generator has is logged.
        if (currGrid.GetCellAt(position) is not { HasGenerator: true, generatorEnable: true } cell) return null;
        if (generators?.Find(generator => generator.generatorId == cell.generatorId) is { } generator) return generator.GenerateElement();
        JxDebug.LogError($"Generate error. gid:{cell.generatorId}, row:{cell.row}, col:{cell.col}");
        return null;
    }

    public ElementModel? GenerateGiftElement()
    {
        // A missing gift generator is logged, and the caller gets null.
        if (giftGenerator is null) JxDebug.LogError($"The gift generator is NULL. Lv: {id}");
        return giftGenerator?.GenerateElement();
    }

    public void SetupGenerators(bool swapDone, bool startDone) => itemGeneratorManager?.Setup(swapDone, startDone);
    /// <summary>
    /// Reaches the older generators only; without them nothing happens, as with AverageColors.
    /// </summary>
    public void AddExtraColors() => generators?.ForEach(static generator => generator.AddExtraCorlor());
    public void AverageColors() => generators?.ForEach(static generator => generator.AverageJellyColor());

    /// <summary>Gives coloured pieces that came without a colour one.</summary>
    public void CheckColorForCells(GridModel grid)
    {
        foreach (var cell in grid.AllCells())
        {
            // Pieces that cannot be dyed stay without a colour, as do those in cells that are not
            // available.
            if (cell.available && cell.element is { color: ElementColor.None } piece && piece.CanDyeing())
                piece.color = levelGeneratorModels.CreateRandomColor();
        }
    }

    /// <summary>
    /// The manager is built with the targets as they stand at this call. Generators and gift
    /// generator are replaced even when the seed has none, while the other members keep their value
    /// if their part is missing.
    /// </summary>
    private void TakeGenerators(SeedConfig seed)
    {
        if (seed.fishTargetFinder != null) fishTargetModel = new(seed.fishTargetFinder);
        if (seed.itemGeneratorManager != null) itemGeneratorManager = ItemGeneratorFactory.CreateItemGeneratorManager(seed.itemGeneratorManager, targets);
        if (seed.initUnmatch is { colors.Count: > 0 } start) confUnmatchColors = start.colors;
        generators = seed.generators?.Select(static conf => new GeneratorModel(conf)).ToList();
        // If several generators are marked as gifts, the last one serves.
        giftGenerator = generators?.FindLast(static generator => generator.isGift());
    }
}
