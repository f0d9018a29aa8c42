namespace Velvet.GridCore;

/// <summary>
/// One cell of a board with its layers: a piece, an obstacle over it, a layer and a belt under it. It answers what could happen to it now.
/// </summary>
public sealed partial class CellModel
{
    private const int WeightOfBombType = 10;

    private AdditionModel? topLayer;

    public CellModel(int row, int col, CellConfig conf)
    {
        (this.row, this.col) = (row, col);
        (isShaft, isExit, isFill, hasJam) = (conf.isShaft, conf.isExit, conf.isFill, conf.hasJam);
        (cameraTarget, cameraMoveToId) = (conf.cameraTarget, conf.cameraMoveToId);
        (generatorId, teleporterId) = (conf.generatorId, conf.teleId > 0 ? conf.teleId : 0);
        rawDirection = direction = isShaft ? Vector2.Zero : -Vector2.Up;
        TakeLayers(conf);
        ResetCellReceiveModeOnStable();
    }

    public int row { get; }
    public int col { get; }
    public GridPosition pos => new(row, col);

    public bool enable { get; set; } = true;
    public bool isEnabled { get; set; } = true;

    /// <summary>Pieces fall through it and never rest there.</summary>
    public bool isShaft { get; }

    /// <summary>Pieces can leave the board here.</summary>
    public bool isExit { get; }

    /// <summary>It is under water, where pieces rise.</summary>
    public bool isFill { get; set; }
    public bool hasJam { get; set; }

    /// <summary>It became empty. A piece that falls through takes the flag along and sounds when it lands.</summary>
    public bool hasSoundFlag { get; set; }
    public MouseState MouseState { get; set; }

    public ElementModel? element { get; set; }
    public ObstacleModel? obstacle { get; set; }

    /// <summary>What lay hidden under a layer may come out when it is taken away.</summary>
    public AdditionModel? addition
    {
        get => topLayer;
        set
        {
            topLayer = value;
            if (value is null) ReleaseCollection();
        }
    }

    /// <summary>All nine cells of a curtain hold the same one.</summary>
    public CurtainModel? Curtain { get; set; }
    public Conveyor? conveyor { get; set; }
    public RoadNodeModel? roadNodeModel { get; set; }
    public DyeRug? dyeRug { get; set; }

    /// <summary>What lies hidden here.</summary>
    public CollectionModel? collectionModel { get; set; }

    /// <summary>Where its new pieces come from; -1 for a cell without.</summary>
    public int generatorId { get; }

    /// <summary>New pieces come at the head of a stream only.</summary>
    public bool generatorEnable { get; set; }

    /// <summary>Odd for an entrance, even for an exit, 0 for a cell without.</summary>
    public int teleporterId { get; }

    public int cameraTarget { get; }
    public int cameraMoveToId { get; }

    /// <summary>What the bomb here is worth: the higher its <see cref="BombType"/>, the more.</summary>
    public int weight => element is { isBomb: true } bomb ? WeightOfBombType * bomb.subType : 0;

    /// <summary>The colour that can be seen.</summary>
    public ElementColor showedColor => obstacle is { isCoverColor: true } ? ElementColor.None : element?.color ?? ElementColor.None;

    public ElementColor showedJellyColor => HasPlainOrMarkedJelly ? showedColor : ElementColor.None;

    private bool HasPlainOrMarkedJelly => element is { isJelly: true } or { isMarkedJelly: true };

    public override string ToString() => $"{pos} {element} {obstacle} {addition}";

    private void TakeLayers(CellConfig conf)
    {
        if (conf.addition != null && AdditionModel.Factory.Create(conf.addition) is { } layer)
        {
            (topLayer, layer.cellModel) = (layer, this);
            layer.SetPosition(row, col);
        }
        element = Placed(conf.element is null ? null : new ElementModel(conf.element));
        obstacle = Placed(conf.obstacle is null ? null : new ObstacleModel(conf.obstacle));
        roadNodeModel = Placed(conf.roadNode is null ? null : new RoadNodeModel(conf.roadNode, conf.cameraMoveToId));
        if (conf.conveyor != null) (conveyor = new Conveyor(conf.conveyor)).SetPosition(row, col);
        if (conf.dyeRug != null) (dyeRug = new DyeRug(conf.dyeRug)).SetPosition(row, col);
        if (conf.curtain != null) Curtain = new CurtainModel(conf.curtain, row, col);
    }

    private T? Placed<T>(T? item) where T : ItemModel
    {
        item?.SetPosition(row, col);
        return item;
    }
}
