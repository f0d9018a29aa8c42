namespace Velvet.GridCore;

/// <summary>Cotton candy, honey and jam cover more and more of the board.</summary>
public sealed partial class Engine
{
    /// <summary>Rows and columns around a jar.</summary>
    private const int JamReach = 8;

    /// <summary>One cell a round, beside cotton candy or, when there is none, beside a machine. Jellies go before bombs.</summary>
    public bool SprawlCottonCandy()
    {
        var cotton = CellsWith(ElementType.CottonCandy);
        var free = (cotton ?? CellsWith(ElementType.CottonCandyCreator) ?? []).SelectMany(FreeForCotton).Distinct().ToList();
        if (free.Count == 0) return false;
        DataUtil.ShuffleList(free);
        var target = free.Find(static cell => cell.element!.isJelly) ?? free[0];
        commander.AddCommand(cotton is null ? new SprawlCottonFromCreatorCmd(target) : new SprawlCottonCmd(target));
        return true;
    }

    /// <summary>Puts cotton candy in the place of a piece: one more that the level asks for.</summary>
    public ElementModel CoverWithCotton(CellModel cell)
    {
        var cotton = ElementModel.CreateCottonCandy();
        cotton.SetPosition(cell.row, cell.col);
        cell.AddElement(cotton);
        level.TryAddReqItemToTargets(ItemType_N.Element, (int)cotton.type, ElementColor.None);
        board.cornerModel?.Refresh(cotton.range);
        return cotton;
    }

    public bool SplashHoney(CellModel cell)
    {
        if (!cell.CanHoney) return false;
        var old = cell.AddAddition(AdditionType.Honey, 1);
        level.TryAddReqItemToTargets(ItemType_N.Addition, (int)AdditionType.Honey, ElementColor.None);
        if (old is not null && old != cell.addition) level.TryReduceReqItemToTargets(ItemType_N.Addition, (int)old.type, ElementColor.None);
        commander.AddCommand(new AddAdditionCmd(cell.addition!, old));
        return true;
    }

    /// <param name="delay">Seconds until it is seen.</param>
    public bool SprawlJam(CellModel cell, float delay)
    {
        if (cell.hasJam) return false;
        cell.hasJam = true;
        level.TryAddElimItemToTargets(ItemType_N.Jam, 0, ElementColor.None);
        commander.AddCommand(new SprawlJamCmd(cell, delay));
        return true;
    }

    /// <summary>The first cell that has jam.</summary>
    public CellModel? hasJamInCellArrays(IEnumerable<CellModel?>? cells) => cells?.FirstOrDefault(static cell => cell is { hasJam: true });

    /// <summary>It leaves open where new pieces come in, and the cell behind, or the board would run dry.</summary>
    private IEnumerable<CellModel> FreeForCotton(CellModel source) =>
        from direction in SIDE_DIRECTIONS
        let cell = board.GetActiveCellByDirection(source.row, source.col, direction)
        where cell is { available: true, obstacle: null, conveyor: null, element: { isJelly: true } or { isBomb: true } }
        where !cell.IsGeneratorHead && cell.prev is not { IsGeneratorHead: true } && !board.IsBorderBlock(source, cell)
        select cell;

    /// <summary>Cells without jam near a jar, those that nothing covers first.</summary>
    private List<CellModel> GetJamJarTargets(CellModel jar)
    {
        var cells =
            from row in Enumerable.Range(jar.row - JamReach, 2 * JamReach + 1)
            from col in Enumerable.Range(jar.col - JamReach, 2 * JamReach + 1)
            let cell = board.GetCellAt(row, col)
            where cell is { CanJam: true } && cell != jar
            select cell;
        var targets = cells.ToList();
        DataUtil.ShuffleList(targets);
        return [.. targets.OrderBy(static cell => cell.HasObstacle()).Take(GameConfig.GetSpawnNumber(ElementType.JamJar))];
    }
}
