namespace Velvet.GridCore;

/// <summary>
/// A bulb lights up when cells that carry light lead from it to a supply. By itself only the supply carries light, so a bulb has to stand beside one.
/// </summary>
public sealed partial class Grid
{
    private const string LitBulb = "Lampe_on";
    private const string RoadOverlay = "LightRoad";

    /// <summary>Longer roads carry no light.</summary>
    private const int LongestRoad = 98;

    private readonly List<ElementModel> powerSupplyList = [];
    private readonly List<ElementModel> lampeList = [];

    /// <summary>Cells that carry light hold a number above 0, by row and column of the board's range.</summary>
    private readonly List<List<int>> lightRoadMap = [];

    private readonly PathFind lightRoad = new();

    private bool HasLamps => lampeList.Count + powerSupplyList.Count > 0;

    /// <summary>The board has come to rest: bulbs that have a way to a supply light up.</summary>
    public void CheckLightRoadLinked()
    {
        foreach (var bulb in lampeList)
        {
            if (GetElement(bulb) is not { } view || view.GetAnimSkin() == LitBulb || IsCovered(bulb) || ShortestRoad(bulb.position) is not { } road) continue;
            view.SetAnimSkin(LitBulb, null, false, 0);
            foreach (var pos in road)
                if (model.GetCellAt(pos)?.element is { } piece) LightRoad(piece.row, piece.col, light: false, 1);
            LevelController.current?.level.TryAddElimItemToTargets(ItemType_N.Element, (int)ElementType.Lampe, ElementColor.None);
            UnLightAllUnlinkedRoad();
        }
    }

    public bool CheckLinkWithPower(int row, int col) => ShortestRoad(new(row, col)) is not null;

    /// <summary>Switches a cell of a road on or off.</summary>
    public void LightRoad(int row, int col, bool light, int value)
    {
        if (!HasLamps || GetHolder(GridHolderType.Tiles).Owner.Find($"{TileName(row, col)}/{RoadOverlay}") is not { } overlay) return;
        if (value == 1) overlay.Active = light;
        lightRoadMap[row - model.range.minRow][col - model.range.minCol] = light ? value : 0;
    }

    private void UnLightAllUnlinkedRoad()
    {
        var area = model.range;
        for (var row = area.minRow; row <= area.maxRow; row++)
            for (var col = area.minCol; col <= area.maxCol; col++)
                if (lightRoadMap[row - area.minRow][col - area.minCol] == 1 && !CheckLinkWithPower(row, col)) LightRoad(row, col, light: false, 1);
    }

    /// <summary>The way to the nearest supply that nothing covers.</summary>
    private List<GridPosition>? ShortestRoad(GridPosition from)
    {
        List<GridPosition>? shortest = null;
        foreach (var supply in powerSupplyList)
        {
            if (IsCovered(supply) || RoadTo(supply.position, from) is not { } road) continue;
            if (road.Count <= LongestRoad && (shortest is null || road.Count < shortest.Count)) shortest = road;
        }
        return shortest;
    }

    private List<GridPosition>? RoadTo(GridPosition to, GridPosition from)
    {
        var (row, col) = (model.range.minRow, model.range.minCol);
        if (!lightRoad.AStarSearch(lightRoadMap, from.row - row, from.col - col, to.row - row, to.col - col)) return null;
        return lightRoad.astarPathList.ConvertAll(step => new GridPosition(step.row + row, step.col + col));
    }

    private bool IsCovered(ElementModel piece) => model.GetCellAt(piece.position) is not { obstacle: null };

    private void BuildLampRoads()
    {
        var area = model.range;
        for (var row = area.minRow; row <= area.maxRow; row++)
        {
            var line = new List<int>();
            for (var col = area.minCol; col <= area.maxCol; col++) line.Add(BuildLampRoad(row, col));
            lightRoadMap.Add(line);
        }
    }

    /// <summary>Answers what the cell is to the search; all but bulbs and supplies get a light under their piece that is still off.</summary>
    private int BuildLampRoad(int row, int col)
    {
        if (model.GetCellAt(row, col) is not { available: true, element: { } piece }) return 0;
        if (piece.type is ElementType.PowerSupply) return 1;
        if (piece.type is ElementType.Lampe || Assets.AssetUtility.CreateLightRoad() is not { } overlay) return 0;
        LevelController.current?.gridMask?.MaskSceneObject(overlay);
        overlay.Transform.SetParent(GetHolder(GridHolderType.Tiles).Owner.Find(TileName(row, col))!.Transform, keepWorld: false);
        overlay.Transform.LocalScale = new(0.5f, 0.5f, 1);
        overlay.Transform.LocalPosition = new(0, 0, -0.1f);
        overlay.Active = false;
        return 0;
    }
}
