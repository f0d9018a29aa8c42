using JxCore;
using Velvet.Assets;
using Velvet.Tutorials;

namespace Velvet.GridCore;

/// <summary>How the boards of a level come into its scene.</summary>
public sealed partial class LevelController
{
    /// <summary>What the scene was made for: it is taken and shown before the first picture. None where nothing is shown.</summary>
    public LevelModel? LevelOfScene { get; init; }

    /// <summary>Tells what players see here for the first time.</summary>
    public FirstSight? FirstSight { get; init; }

    protected override void OnFirstFrame()
    {
        if (LevelOfScene is null) return;
        ShowBoards();
        Balloon.Begin();
        BeginPlay();
    }

    /// <summary>Shows the level, with the camera at the beginning of its first board.</summary>
    private void ShowBoards()
    {
        boardScale = board!.LocalScale.X;
        gridCamera!.Init(level.currGrid, boardScale);
        gridMask!.Init();
        gridMaskForUseProp?.Init(level.currGrid);
        foreach (var grid in level.grids) AddGrid(grid);
        gridCamera.LookAtGridInitPoint(level.currGrid);
        LevelBgCreater.Instance?.SetBgFitCam();
        if (!level.isShowDirection) return;
        board.Owner.Add(new SceneObject("DirectionController") { (directionGuide = new()) });
        directionGuide.Pause();
    }

    /// <summary>Makes the view of a board. It also hears touches beside its cells.</summary>
    public void AddGrid(GridModel grid)
    {
        if (AssetUtility.InstantiatePrefab("Level/Grid/Grid") is not { } item) return;
        item.Transform.SetParent(board, keepWorld: false);
        var view = item.Get<Grid>()!;
        var area = item.Get<BoxCollider>()!;
        area.Size = new(30, 30);
        area.Offset = new(grid.range.minCol + (grid.colSpan - 1) / 2f, grid.range.minRow + (grid.rowSpan - 1) / 2f);
        (view.model, view.collider, view.toucher) = (grid, area, item.Get<TouchSimulator>());
        view.toucher!.RegisterEventHandler(OnTouchBegan, OnTouchMoved, OnTouchEnded, OnLongPressed);
        grids[grid.id] = view;
    }
}
