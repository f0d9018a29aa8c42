using JxCore;

namespace Velvet.GridCore;

/// <summary>One attempt at a level: its boards, goals and moves, and what falls in.</summary>
public sealed partial class LevelModel
{
    public const string LEVEL_MOVES_VIEW_UPDATE_INSTANT = "Level_Moves_View_Update_Instantly";
    public const string MOVES_LESSTHAN_CLOCK = "Moves_Lessthan_Clock";

    private const int MaxMoves = 99;

    private int leftMoves;
    private int wonStars;
    private int wonScore;

    public LevelModel(LevelConfig conf, int seedId)
    {
        (id, leftMoves, originalMoves) = (conf.id, conf.moves, conf.moves);
        (isShowDirection, keepBombsToNextBoard, propsInLvList) = (conf.isShowDirection, conf.keepBombsToNextBoard, conf.props);
        targets = [.. conf.targets.Select(static goal => new TargetModel(goal))];
        var seed = conf.seeds?.FindLast(seed => seed.id == seedId) ?? conf.seeds?.FirstOrDefault()
            ?? throw new ArgumentException($"level {conf.id} has no boards");
        this.seedId = seed.id;
        levelGeneratorModels = new(seed.levelGenerator);
        AI.Instance.SetLevelGenerate(seed.levelGenerator is null ? null : levelGeneratorModels);
        foreach (var board in seed.grids) grids.Add(Build(board, seed));
        currGrid = grids[0];
        TakeGenerators(seed);
        foreach (var target in targets) CountWhatLiesThere(target);
        flyMobCreateList.RandomShuffle();
    }

    public int id { get; }
    public int seedId { get; }

    /// <summary>A guide shows which way the pieces fall.</summary>
    public bool isShowDirection { get; }

    /// <summary>Special pieces come along when the camera goes on to the next area.</summary>
    public bool keepBombsToNextBoard { get; }

    /// <summary>In the order in which they are shown.</summary>
    public List<TargetModel> targets { get; }
    public List<GridModel> grids { get; } = [];
    public List<PropsType> propsInLvList { get; }

    /// <summary>The board that is played on.</summary>
    public GridModel currGrid { get; private set; }
    public GridModel currentGrid => currGrid;

    public int originalMoves { get; }

    /// <summary>Moves that have been used up, whatever was added to those that are left.</summary>
    public int costMoves { get; private set; }

    /// <summary>The largest countdown of the board's clocks; -1 without any.</summary>
    public int maxClockCountDownNumber { get; set; } = -1;
    public bool movesLessThanMaxClockCount { get; private set; }

    /// <summary>Moves that are left, never more than two digits can show.</summary>
    public int moves
    {
        get => leftMoves;
        set
        {
            var capped = Math.Min(value, MaxMoves);
            if (capped == leftMoves) return;
            var fewer = capped < leftMoves;
            if (fewer) costMoves += leftMoves - capped;
            leftMoves = capped;
            if (fewer) EventManager.ExecuteEvent(LEVEL_MOVES_VIEW_UPDATE_INSTANT, capped);
            ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelMoves), capped);
            if (capped < maxClockCountDownNumber && !movesLessThanMaxClockCount)
            {
                movesLessThanMaxClockCount = true;
                EventManager.ExecuteEvent(MOVES_LESSTHAN_CLOCK);
            }
            GlobalEventObserver.InvokeM3MoveChangeEvent(value);
        }
    }

    public int stars
    {
        get => wonStars;
        set => Change(ref wonStars, value, ModelPropKey.LevelStars);
    }

    public int score
    {
        get => wonScore;
        set => Change(ref wonScore, value, ModelPropKey.LevelScore);
    }

    public void SetCurrentGrid(int index)
    {
        if (index >= 0 && index < grids.Count) currGrid = grids[index];
    }

    public void OnDestroy() => itemGeneratorManager?.OnDestroy();

    private static GridModel Build(GridConfig board, SeedConfig seed)
    {
        var grid = GridModel.Create(board);
        grid.SetRandomCollection(seed.collectRandom);
        grid.ResetCellCollections();
        return grid;
    }

    private static void Change(ref int field, int value, ModelPropKey key)
    {
        if (field == value) return;
        field = value;
        ModelBinder.OnPropChanged(key.ToString(), value);
    }
}
