/*
 * Builds the two lists of finders that choose targets for fish and for fireworks.
 * InitAllTargetFinders empties both, adds finders for the modes and goals of the level and then
 * those the level forces on fish, and sorts by priority at the end. The lists are handed out as
 * they are and refilled in place, so whoever holds one sees the new content after another call.
 * GetActiveCells is a separate static search of a grid, used here to learn whether a popcorn
 * bucket is there.
 */
namespace Velvet.GridCore;

/// <summary>What fish and fireworks fly to: finders for the goals of the level, the most urgent ones first.</summary>
public sealed partial class Engine
{
    private readonly List<TargetFinder> fishFinders = [];
    private readonly List<TargetFinder> fireWorkFinders = [];

    public List<TargetFinder> sharedFishFinders => fishFinders;
    public List<TargetFinder> sharedFireWorkFinders => fireWorkFinders;

    /// <summary>
    /// Clearing comes first because AddOnce takes a finder already in the fish list as a sign that
    /// there is nothing to add. Sorting comes last because the steps before it append without
    /// regard to priority.
    /// </summary>
    public void InitAllTargetFinders()
    {
        fishFinders.Clear();
        fireWorkFinders.Clear();
        fishFinders.Add(new DefaultTargetFinder());
        InitTargetFindersByMode();
        CheckAndInitForcedTargetFinders();
        SortByPriority(fishFinders);
        SortByPriority(fireWorkFinders);
    }

    /// <summary>Cells that hold such a piece, from the top row down; none instead of an empty array. <see cref="ElementColor.None"/> means any.</summary>
    public static CellModel[]? GetActiveCells(GridModel grid, ElementType type, ElementColor color, bool randomOrder, int amount) =>
        GetActiveCells(
            grid, cell => cell.element is { } element && element.type == type && (color == ElementColor.None || element.color == color), randomOrder, amount);

    /// <summary>Cells that a filter keeps, from the top row down; none instead of an empty array.</summary>
    public static CellModel[]? GetActiveCells(GridModel grid, CellFilter? filter, bool randomOrder, int amount)
    {
        // The whole range is collected before shuffling and cutting, so a random choice is drawn
        // from all cells that fit. Of 5 cells an amount of 3 gives 3 and an amount of 9 gives 5; 0
        // gives null, whereas in GetAdjacentCells it means no limit.
        var cells = new List<CellModel>();
        var range = grid.activeRange;
        for (var row = range.maxRow; row >= range.minRow; row--)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                // Without a filter the comparison is null != false, which is true, so every active
                // cell stays in.
                if (grid.GetActiveCellAt(row, col) is { } cell && filter?.Invoke(cell) != false) cells.Add(cell);
            }
        }
        if (randomOrder) DataUtil.ShuffleList(cells);
        var length = Math.Min(amount, cells.Count);
        return length > 0 ? [.. cells.GetRange(0, length)] : null;
    }

    /// <summary>
    /// The modes are tested one by one because a level may have several at once. The finder for
    /// lawnmowers is added whatever the modes are.
    /// </summary>
    private void InitTargetFindersByMode()
    {
        var modes = Controller.modeInfo;
        if (modes.HasType(LevelModeType.CollectItems)) InitFindersForCollectTargetMode();
        if (modes.HasType(LevelModeType.SprawlJam)) fishFinders.Add(new SprawlJamFinder());
        if (modes.HasType(LevelModeType.FindEnvelope)) fireWorkFinders.Add(new EnvelopeFinder());
        if (modes.HasType(LevelModeType.FindAntique)) fireWorkFinders.Add(new BearFinder());
        if (modes.HasType(LevelModeType.FindMice))
            fireWorkFinders.Add(new CertainItemsFinder(ElementType.MiceBox, cType: CollectionType.Mice) { Priority = TargetFinder.FIND_TOYS });
        if (modes.HasType(LevelModeType.ExitMusicNote)) InitFindersForExitMusicNoteMode();
        if (modes.HasType(LevelModeType.ReachLollipop))
            fishFinders.Add(new CertainItemsFinder(aType: AdditionType.Cloud) { Priority = TargetFinder.REACH_LOLLIPOP });
        if (modes.HasType(LevelModeType.DoorAndKey)) fireWorkFinders.Add(new DoorKeyFinder());
        if (modes.HasType(LevelModeType.CollectCuckooClock)) fireWorkFinders.Add(new CuckooClockFinder(level));
        if (modes.HasType(LevelModeType.RedCarpet)) fireWorkFinders.Add(new RedCarpetRollsFinder());
        if (modes.HasType(LevelModeType.ToyTrain)) fireWorkFinders.Add(new TrainTicketFinder());
        fireWorkFinders.Add(new LawnmowerJellyFinder(level));
    }

    private void InitFindersForCollectTargetMode()
    {
        // False as well when the level has no fish target model.
        var dynamic = level.fishTargetModel?.priorityBasedOnRemainNum == true;
        foreach (var target in level.targets)
        {
            if (target.TypeN == ItemType_N.Obstacle) AddOnce(() => new CollectObstacleFinder(level, dynamic));
            if (target.TypeN == ItemType_N.Addition) AddOnce(() => new CollectAdditionFinder(level, dynamic));
            if (target.TypeN != ItemType_N.Element) continue;
            if (CollectElementFinder.CanCollect((ElementType)target.subType)) AddOnce(() => new CollectElementFinder(level, dynamic));
            // Asks for a single cell, as it matters just whether there is a bucket at all. The
            // answer holds for the board at the time of this call.
            if (IsPopcorn(target) && GetActiveCells(board, ElementType.PopcornBucket, ElementColor.None, false, 1) is not null)
                fireWorkFinders.Add(new PopcornBucketFinder());
        }
    }

    /// <summary>Fish and fireworks get one of their own, whatever number of goals asks for it.</summary>
    private void AddOnce<T>(Func<T> make) where T : TargetFinder
    {
        // Looking at the fish list is enough, since this method fills both lists together. The
        // factory runs twice, so the two lists do not share an instance.
        if (fishFinders.Exists(static finder => finder is T)) return;
        fishFinders.Add(make());
        fireWorkFinders.Add(make());
    }

    private static bool IsPopcorn(TargetModel target) =>
        target.color == ElementColor.Purple && (ElementType)target.subType is ElementType.Jelly or ElementType.MarkedJelly;

    private void InitFindersForExitMusicNoteMode()
    {
        var obstacles = Enum.GetValues<ObstacleType>().Where(static type => type != ObstacleType.None).ToHashSet();
        // Matches every obstacle type but None over a music note. This one instance goes into both
        // lists, while each list gets its own ExitMusicNoteFinder below.
        var overNotes = new CertainItemsFinder(obstacles, [ElementType.MusicNote], null, null) { Priority = TargetFinder.OBSTALCES_OVER_MUSICNOTE };
        foreach (var finders in (List<TargetFinder>[])[fishFinders, fireWorkFinders])
        {
            finders.Add(overNotes);
            finders.Add(new ExitMusicNoteFinder());
        }
    }

    /// <summary>
    /// Forced wishes go to fish alone. An element and an obstacle may both be forced; they have
    /// equal priority, and the element stays ahead.
    /// </summary>
    private void CheckAndInitForcedTargetFinders()
    {
        if (level.fishTargetModel is not { } wishes) return;
        if (wishes.forcedElement != ElementType.None)
            fishFinders.Add(new CertainItemsFinder(wishes.forcedElement) { Priority = TargetFinder.FORCED_TARGET });
        if (wishes.forcedObstacle != ObstacleType.None)
            fishFinders.Add(new CertainItemsFinder(oType: wishes.forcedObstacle) { Priority = TargetFinder.FORCED_TARGET });
    }

    private static void SortByPriority(List<TargetFinder> finders)
    {
        // ToList must run before the list is cleared, as the query is lazy and would otherwise
        // read an empty list. The sort is stable: finders of equal priority keep the order in
        // which they were added.
        var sorted = finders.OrderByDescending(static finder => finder.Priority).ToList();
        finders.Clear();
        finders.AddRange(sorted);
    }
}
