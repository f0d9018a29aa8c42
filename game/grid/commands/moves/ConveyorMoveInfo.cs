namespace Velvet.GridCore;

/// <summary>What rides from a cell of a belt to the next one: it is lifted off, shown on its way, and set down when all others are lifted too.</summary>
public sealed partial class ConveyorMoveInfo
{
    private readonly Dictionary<CellModel, int>? targetMinPosWeights;

    private ElementModel? element;
    private ObstacleModel? obstacle;
    private AdditionModel? addition;
    private DyeRug? dyeRug;
    private RoadNodeModel? roadNodeModel;
    private CollectionModel? collectionModel;
    private JamView? jamView;
    private bool hasJam;

    public ConveyorMoveInfo(CellModel fromCell, CellModel toCell)
    {
        (FromCell, TargetCell) = (fromCell, toCell);
        CarriesCollection = fromCell.collectionModel is { type: CollectionType.Mice or CollectionType.Antique };
        if (toCell.element?.minPosWeights is { Count: > 0 } weights) targetMinPosWeights = new(weights);
    }

    public CellModel FromCell { get; }
    public CellModel TargetCell { get; }

    /// <summary>Mice and antiques ride with their boxes.</summary>
    public bool CarriesCollection { get; set; }

    private static Grid? GridView => LevelController.Current?.currGridView;

    public void OnStart()
    {
        MakeCopies();
        (element, obstacle, dyeRug, roadNodeModel) = (FromCell.element, FromCell.obstacle, FromCell.dyeRug, FromCell.roadNodeModel);
        FromCell.ReplaceElement(null);
        (FromCell.obstacle, FromCell.dyeRug, FromCell.roadNodeModel) = (null, null, null);
        if (FromCell.addition is { IsConvey: true }) addition = FromCell.LiftAddition();
        (hasJam, FromCell.hasJam) = (FromCell.hasJam, false);
        if (CarriesCollection) (collectionModel, FromCell.collectionModel) = (FromCell.collectionModel, null);
        TakeViews();
    }

    public void OnDone()
    {
        SetDown(element);
        if (obstacle != null) Place(TargetCell.obstacle = obstacle);
        if (roadNodeModel != null) Place(TargetCell.roadNodeModel = roadNodeModel);
        if (addition != null)
        {
            Place(TargetCell.addition = addition);
            addition.cellModel = TargetCell;
        }
        if (dyeRug != null) (TargetCell.dyeRug = dyeRug).SetPosition(TargetCell.row, TargetCell.col);
        if (hasJam) TargetCell.hasJam = true;
        SetDown(collectionModel);
        TargetCell.ResetCellReceiveModeOnStable();
        SetDownViews();
    }

    /// <summary>A layer left, and no other one came: what lay under it can be seen.</summary>
    public void UncoverCollections()
    {
        if (addition != null && !FromCell.HasAddition()) FromCell.ReleaseCollection();
    }

    private void Place(ItemModel item) => item.SetPosition(TargetCell.row, TargetCell.col);

    /// <summary>The piece falls on from here as the one before it would have.</summary>
    private void SetDown(ElementModel? piece)
    {
        if (piece is null) return;
        Place(piece);
        if (targetMinPosWeights != null) piece.MinPosWeight = targetMinPosWeights;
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
