using JxCore;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>
/// One board as it is seen. Rules and commands find the view of a model here. The middle of a cell is at (column, row), in units of a cell.
/// </summary>
public sealed partial class Grid : Component
{
    private readonly Dictionary<ItemModel, ItemView> views = [];

    private readonly List<WaterView> waters = [];

    public GridModel model { get; set; } = null!;
    public BoxCollider? collider { get; set; }
    public TouchSimulator? toucher { get; set; }

    /// <summary>All pieces, obstacles, layers and nozzles that are shown.</summary>
    public IReadOnlyDictionary<ItemModel, ItemView> items => views;

    public GridToyTrain? toyTrain { get; private set; }
    public CornerItemGrid? cornerItemGrid { get; private set; }
    public ChainController? chainController { get; private set; }

    public Element? GetElement(ElementModel? model) => Find<Element>(model);
    public Addition? GetAddition(AdditionModel? model) => Find<Addition>(model);
    public Obstacle? GetObstacle(ObstacleModel? model) => Find<Obstacle>(model);
    public OutBubbleNozzle? GetOutBubbleNozzle(OutBubbleNozzleModel model) => Find<OutBubbleNozzle>(model);
    public ElementFairy? GetShip() => Find<ElementFairy>(model.ship);

    /// <summary>Notes the view of a model, which can have only one.</summary>
    public void AddItem(ItemView? view)
    {
        if (view?.model is { } shown && !views.TryAdd(shown, view)) JxDebug.LogError($"{shown} has two views");
    }

    public void RemoveFromMap(ItemView? view)
    {
        if (view?.model is { } shown) views.Remove(shown);
    }

    /// <summary>Takes a view off the board; its skeleton goes back to its pool.</summary>
    public void DestroyItem(ItemView? view, bool putInPool)
    {
        if (view == null) return;
        view.OnRecycled();
        RemoveFromMap(view);
        if (putInPool && view.pooledObj != null)
        {
            AssetUtility.PoolDestroy(view.pooledObj, 0, false);
            if (view.pooledObj == view.Owner) return;
        }
        World.Destroy(view.Owner);
    }

    public void UpdateCornerItemViews(GridRange range)
    {
        if (model.cornerModel is not { } corners) return;
        corners.Refresh(range);
        cornerItemGrid?.RefreshViews(range);
    }

    /// <summary>The water of an area stands at another row, and with it that of areas beside it.</summary>
    public void UpdateWaterView(int id)
    {
        foreach (var water in waters) water.Follow();
    }

    protected override void OnFirstFrame() => Build();

    private T? Find<T>(ItemModel? model) where T : ItemView => model is null ? null : views.GetValueOrDefault(model) as T;
}
