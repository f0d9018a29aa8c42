using JxCore;
using System.Collections.Generic;
using MySkel;
using Velvet.Foundation;
using Velvet.Skeletons;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>One board as it is seen: the registry of all views, and the layers that they lie in.</summary>
public sealed partial class Grid : Component
{
    public GridModel model { get; set; } = null!;
    public BoxCollider? collider { get; set; }
    public TouchSimulator? toucher { get; set; }
    public IReadOnlyDictionary<ItemModel, ItemView> items { get; } = new Dictionary<ItemModel, ItemView>();
    public Dictionary<(GridPosition, GridPosition), MySkeletonAnimation> buttonLines = [];
    public Dictionary<CurtainModel, CurtainView> curtains = [];
    public GridToyTrain? toyTrain { get; }
    public CornerItemGrid? cornerItemGrid { get; }
    public ChainController? chainController { get; }

    public Element? GetElement(ElementModel? model) => null;
    public Addition? GetAddition(AdditionModel? model) => null;
    public Obstacle? GetObstacle(ObstacleModel? model) => null;
    public OutBubbleNozzle? GetOutBubbleNozzle(OutBubbleNozzleModel model) => null;
    public ElementFairy? GetShip() => null;
    public Collection? GetCollection(CollectionModel model) => null;

    public void AddItem(ItemView? view) { }
    public void RemoveFromMap(ItemView? view) { }
    public void DestroyItem(ItemView? view, bool putInPool) { }
    public void ResetItemZOrder(ItemView? view) { }
    public void ResetElementZOrders() { }
    public float GetZOrder(int row, int col) => 0;
    public Transform GetHolder(GridHolderType hType) => Transform;
    public float GetZBetweenItemTopAndEffect() => 0;
    public void SetBetweenItemTopAndEffect(Transform item) { }

    public JamView? GetJamView(CellModel? cell) => null;
    public bool RemoveJamView(CellModel? cell, bool destory) => false;
    public bool AddJamView(CellModel? cell, JamView? view) => false;
    public RoadNodeView? GetRoadNodeView(RoadNodeModel? model) => null;
    public bool RemoveRoadNodeView(RoadNodeModel? model, bool destory) => false;
    public bool AddRoadNodeView(RoadNodeView? view) => false;
    public DyeRugView? GetDyeRugView(DyeRug? model) => null;
    public bool RemoveDyeRug(DyeRug? model, bool destory) => false;
    public bool AddDyeRugView(DyeRugView? view) => false;
    public BorderView? GetBorderView(BorderModel? model) => null;
    public bool RemoveBorderView(BorderModel? model, bool destory) => false;
    public CurtainView? GetCurtain(CurtainModel? model) => null;
    public void AddCurtain(CurtainModel model, CurtainView view) { }
    public void ShakeCurtain(CellModel? cell) { }

    public void RemoveCollection(string key) { }
    public void TryRemoveMouseCollection(CollectionModel model) { }
    public void MoveCollection(CollectionModel model, int originRow, int originCol, int replaceRow, int replaceCol) { }
    public void RefreshMovedCollections() { }

    public void UpdateCornerItemViews(GridRange range) { }
    public void CheckLightRoadLinked() { }
    public bool CheckLinkWithPower(int row, int col) => false;
    public void LightRoad(int row, int col, bool light, int value) { }
    public void CollectNormalElement(ElementColor color, int num) { }
    public void UpdateWaterView(int id) { }
}
