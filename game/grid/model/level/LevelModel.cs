using System;
using System.Collections.Generic;
using System.Linq;
using JxCore;
using Velvet.App;
using Velvet.Foundation;

namespace Velvet.GridCore;

/// <summary>One attempt at a level: its boards, goals and moves, and what falls in.</summary>
public sealed partial class LevelModel
{
    public const string MOVES_VIEW_UPDATE = "Level_Moves_View_Update_Instantly";
    public const string MOVES_LESSTHAN_CLOCK = "Moves_Lessthan_Clock";

    private const int MaxMoves = 99;

    private int _moves;
    private int _stars;
    private int _score;

    public LevelModel(LevelConfig conf, int seedId)
    {
        (id, _moves, originalMoves) = (conf.id, conf.moves, conf.moves);
        (isShowDirection, keepBombsToNextBoard, propsInLvList) = (conf.isShowDirection, conf.keepBombsToNextBoard, conf.props);
        targets = [.. conf.targets.Select(static goal => new TargetModel(goal))];
        var seed = conf.seeds?.FindLast(seed => seed.id == seedId) ?? conf.seeds?.FirstOrDefault()
            ?? throw new ArgumentException($"level {conf.id} has no boards");
        this.seedId = seed.id;
        if (seed.levelGenerator != null) levelGeneratorModels = new(seed.levelGenerator);
        AI.Instance?.SetLevelGenerate(levelGeneratorModels);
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
    public int costMoves => originalMoves - _moves;

    /// <summary>The largest countdown of the board's clocks; -1 without any.</summary>
    public int maxClockCountDownNumber { get; set; } = -1;
    public bool movesLessThanMaxClockCount { get; private set; }

    /// <summary>Moves that are left, never more than two digits can show.</summary>
    public int moves
    {
        get => _moves;
        set
        {
            var capped = Math.Min(value, MaxMoves);
            if (capped == _moves) return;
            var fewer = capped < _moves;
            _moves = capped;
            if (fewer) EventManager.Dispatch(MOVES_VIEW_UPDATE, capped);
            ModelBinder.OnPropChanged(nameof(ModelPropKey.LevelMoves), capped);
            if (capped < maxClockCountDownNumber && !movesLessThanMaxClockCount)
            {
                movesLessThanMaxClockCount = true;
                EventManager.Dispatch(MOVES_LESSTHAN_CLOCK);
            }
            GlobalEventObserver.InvokeM3MoveChangeEvent(value);
        }
    }

    public int stars
    {
        get => _stars;
        set => Change(ref _stars, value, ModelPropKey.LevelStars);
    }

    public int score
    {
        get => _score;
        set => Change(ref _score, value, ModelPropKey.LevelScore);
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
