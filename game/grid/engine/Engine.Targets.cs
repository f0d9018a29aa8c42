using System;
using System.Collections.Generic;
using System.Linq;
using Velvet.Foundation;

namespace Velvet.GridCore;

/// <summary>What fish and fireworks fly to: finders for the goals of the level, the most urgent ones first.</summary>
public sealed partial class Engine
{
    private readonly List<TargetFinder> _sharedFishFinders = [];
    private readonly List<TargetFinder> _sharedFireWorkFinders = [];

    public List<TargetFinder> sharedFishFinders => _sharedFishFinders;
    public List<TargetFinder> sharedFireWorkFinders => _sharedFireWorkFinders;

    public void InitAllTargetFinders()
    {
        _sharedFishFinders.Clear();
        _sharedFireWorkFinders.Clear();
        _sharedFishFinders.Add(new DefaultTargetFinder());
        InitTargetFindersByMode();
        CheckAndInitForcedTargetFinders();
        SortByPriority(_sharedFishFinders);
        SortByPriority(_sharedFireWorkFinders);
    }

    /// <summary>Cells that hold such a piece, from the top row down; none instead of an empty array. No colour stands for any.</summary>
    public static CellModel[]? GetActiveCells(GridModel grid, ElementType type, ElementColor color, bool randomOrder, int amount) =>
        GetActiveCells(
            grid, cell => cell.element is { } element && element.type == type && (color == ElementColor.None || element.color == color), randomOrder, amount);

    /// <summary>Cells that a filter keeps, from the top row down; none instead of an empty array.</summary>
    public static CellModel[]? GetActiveCells(GridModel grid, CellFilter? filter, bool randomOrder, int amount)
    {
        var cells = new List<CellModel>();
        var range = grid.activeRange;
        for (var row = range.maxRow; row >= range.minRow; row--)
        {
            for (var col = range.minCol; col <= range.maxCol; col++)
            {
                if (grid.GetActiveCellAt(row, col) is { } cell && filter?.Invoke(cell) != false) cells.Add(cell);
            }
        }
        if (randomOrder) DataUtil.ShuffleList(cells);
        var length = Math.Min(amount, cells.Count);
        return length > 0 ? [.. cells.GetRange(0, length)] : null;
    }

    private void InitTargetFindersByMode()
    {
        var modes = Controller.modeInfo;
        if (modes.HasType(LevelModeType.CollectItems)) InitFindersForCollectTargetMode();
        if (modes.HasType(LevelModeType.SprawlJam)) _sharedFishFinders.Add(new SprawlJamFinder());
        if (modes.HasType(LevelModeType.FindEnvelope)) _sharedFireWorkFinders.Add(new EnvelopeFinder());
        if (modes.HasType(LevelModeType.FindAntique)) _sharedFireWorkFinders.Add(new BearFinder());
        if (modes.HasType(LevelModeType.FindMice))
            _sharedFireWorkFinders.Add(new CertainItemsFinder(ElementType.MiceBox, cType: CollectionType.Mice) { Priority = TargetFinder.FIND_TOYS });
        if (modes.HasType(LevelModeType.ExitMusicNote)) InitFindersForExitMusicNoteMode();
        if (modes.HasType(LevelModeType.ReachLollipop))
            _sharedFishFinders.Add(new CertainItemsFinder(aType: AdditionType.Cloud) { Priority = TargetFinder.REACH_LOLLIPOP });
        if (modes.HasType(LevelModeType.DoorAndKey)) _sharedFireWorkFinders.Add(new DoorKeyFinder());
        if (modes.HasType(LevelModeType.CollectCuckooClock)) _sharedFireWorkFinders.Add(new CuckooClockFinder(_level));
        if (modes.HasType(LevelModeType.RedCarpet)) _sharedFireWorkFinders.Add(new RedCarpetRollsFinder());
        if (modes.HasType(LevelModeType.ToyTrain)) _sharedFireWorkFinders.Add(new TrainTicketFinder());
        _sharedFireWorkFinders.Add(new LawnmowerJellyFinder(_level));
    }

    private void InitFindersForCollectTargetMode()
    {
        var dynamic = _level.fishTargetModel?.priorityBasedOnRemainNum == true;
        foreach (var target in _level.targets)
        {
            if (target.TypeN == ItemType_N.Obstacle) AddOnce(() => new CollectObstacleFinder(_level, dynamic));
            if (target.TypeN == ItemType_N.Addition) AddOnce(() => new CollectAdditionFinder(_level, dynamic));
            if (target.TypeN != ItemType_N.Element) continue;
            if (CollectElementFinder.CanCollect((ElementType)target.subType)) AddOnce(() => new CollectElementFinder(_level, dynamic));
            if (IsPopcorn(target) && GetActiveCells(_grid, ElementType.PopcornBucket, ElementColor.None, false, 1) is not null)
                _sharedFireWorkFinders.Add(new PopcornBucketFinder());
        }
    }

    /// <summary>Fish and fireworks get one of their own, whatever number of goals asks for it.</summary>
    private void AddOnce<T>(Func<T> make) where T : TargetFinder
    {
        if (_sharedFishFinders.Exists(static finder => finder is T)) return;
        _sharedFishFinders.Add(make());
        _sharedFireWorkFinders.Add(make());
    }

    private static bool IsPopcorn(TargetModel target) =>
        target.color == ElementColor.Purple && (ElementType)target.subType is ElementType.Jelly or ElementType.MarkedJelly;

    private void InitFindersForExitMusicNoteMode()
    {
        var obstacles = Enum.GetValues<ObstacleType>().Where(static type => type != ObstacleType.None).ToHashSet();
        var overNotes = new CertainItemsFinder(obstacles, [ElementType.MusicNote], null, null) { Priority = TargetFinder.OBSTALCES_OVER_MUSICNOTE };
        foreach (var finders in (List<TargetFinder>[])[_sharedFishFinders, _sharedFireWorkFinders])
        {
            finders.Add(overNotes);
            finders.Add(new ExitMusicNoteFinder());
        }
    }

    private void CheckAndInitForcedTargetFinders()
    {
        if (_level.fishTargetModel is not { } wishes) return;
        if (wishes.forcedElement != ElementType.None)
            _sharedFishFinders.Add(new CertainItemsFinder(wishes.forcedElement) { Priority = TargetFinder.FORCED_TARGET });
        if (wishes.forcedObstacle != ObstacleType.None)
            _sharedFishFinders.Add(new CertainItemsFinder(oType: wishes.forcedObstacle) { Priority = TargetFinder.FORCED_TARGET });
    }

    private static void SortByPriority(List<TargetFinder> finders)
    {
        var sorted = finders.OrderByDescending(static finder => finder.Priority).ToList();
        finders.Clear();
        finders.AddRange(sorted);
    }
}
