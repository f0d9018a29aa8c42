using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>What rides from a cell of a belt to the next one: it is lifted off, shown on its way, and set down when all others are lifted too.</summary>
public sealed partial class ConveyorMoveInfo
{
    private readonly Dictionary<CellModel, int>? _targetMinPosWeights;

    private ElementModel? _element;
    private ObstacleModel? _obstacle;
    private AdditionModel? _addition;
    private DyeRug? _dyeRug;
    private RoadNodeModel? _roadNodeModel;
    private CollectionModel? _collectionModel;
    private JamView? _jamView;
    private bool hasJam;

    public ConveyorMoveInfo(CellModel fromCell, CellModel toCell)
    {
        (FromCell, TargetCell) = (fromCell, toCell);
        CarriesCollection = fromCell.collectionModel is { type: CollectionType.Mice or CollectionType.Antique };
        if (toCell.element?.minPosWeights is { Count: > 0 } weights) _targetMinPosWeights = new(weights);
    }

    public CellModel FromCell { get; }
    public CellModel TargetCell { get; }

    /// <summary>Mice and antiques ride with their boxes.</summary>
    public bool CarriesCollection { get; set; }

    private static Grid? GridView => LevelController.Current?.currGridView;

    public void OnStart()
    {
        (_element, _obstacle, _dyeRug, _roadNodeModel) = (FromCell.element, FromCell.obstacle, FromCell.dyeRug, FromCell.roadNodeModel);
        FromCell.ReplaceElement(null);
        (FromCell.obstacle, FromCell.dyeRug, FromCell.roadNodeModel) = (null, null, null);
        if (FromCell.addition is { isConvey: true }) _addition = FromCell.LiftAddition();
        (hasJam, FromCell.hasJam) = (FromCell.hasJam, false);
        if (CarriesCollection) (_collectionModel, FromCell.collectionModel) = (FromCell.collectionModel, null);
        TakeViews();
    }

    public void OnDone()
    {
        SetDown(_element);
        if (_obstacle != null) Place(TargetCell.obstacle = _obstacle);
        if (_roadNodeModel != null) Place(TargetCell.roadNodeModel = _roadNodeModel);
        if (_addition != null)
        {
            Place(TargetCell.addition = _addition);
            _addition.cellModel = TargetCell;
        }
        if (_dyeRug != null) (TargetCell.dyeRug = _dyeRug).SetPosition(TargetCell.row, TargetCell.col);
        if (hasJam) TargetCell.hasJam = true;
        SetDown(_collectionModel);
        TargetCell.ResetCellReceiveModeOnStable();
        SetDownViews();
    }

    /// <summary>A layer left, and no other one came: what lay under it can be seen.</summary>
    public void UncoverCollections()
    {
        if (_addition != null && !FromCell.HasAddition()) FromCell.ReleaseCollection();
    }

    private void Place(ItemModel item) => item.SetPosition(TargetCell.row, TargetCell.col);

    /// <summary>The piece falls on from here as the one before it would have.</summary>
    private void SetDown(ElementModel? piece)
    {
        if (piece is null) return;
        Place(piece);
        if (_targetMinPosWeights != null) piece.MinPosWeight = _targetMinPosWeights;
        else piece.UpdateMinPosWeight(TargetCell);
        TargetCell.AddElement(piece);
    }

    private void SetDown(CollectionModel? hidden)
    {
        if (hidden is null) return;
        GridView?.MoveCollection(hidden, hidden.row, hidden.col, TargetCell.row, TargetCell.col);
        (hidden.row, hidden.col) = (TargetCell.row, TargetCell.col);
        hidden.RefreshName();
        TargetCell.collectionModel = hidden;
    }
}
