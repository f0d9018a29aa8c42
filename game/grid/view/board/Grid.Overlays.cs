using System.Collections.Generic;

namespace Velvet.GridCore;

/// <summary>What lies between and under the pieces.</summary>
public sealed partial class Grid
{
    private readonly Overlays<CellModel, JamView> _jams;
    private readonly Overlays<RoadNodeModel, RoadNodeView> _roadNodeViews;
    private readonly Overlays<DyeRug, DyeRugView> _dyeRugs;
    private readonly Overlays<BorderModel, BorderView> _borders;
    private readonly Overlays<CurtainModel, CurtainView> _curtains;
    private readonly Dictionary<GridPosition, ConveyorView> _conveyors = [];

    public Grid()
    {
        _jams = new(this, GridHolderType.Jams);
        _roadNodeViews = new(this, GridHolderType.Road);
        _dyeRugs = new(this, GridHolderType.DyeRug);
        _borders = new(this, GridHolderType.Borders);
        _curtains = new(this, GridHolderType.Curtains);
    }

    public IEnumerable<CurtainView> curtains => _curtains.All;

    public JamView? GetJamView(CellModel? cell) => _jams.Find(cell);
    public bool RemoveJamView(CellModel? cell, bool destory) => _jams.Remove(cell, destory);
    public bool AddJamView(CellModel? cell, JamView? view) => _jams.Add(cell, view);

    public RoadNodeView? GetRoadNodeView(RoadNodeModel? model) => _roadNodeViews.Find(model);
    public bool RemoveRoadNodeView(RoadNodeModel? model, bool destory) => _roadNodeViews.Remove(model, destory);
    public bool AddRoadNodeView(RoadNodeView? view) => _roadNodeViews.Add(view?.model, view);

    public DyeRugView? GetDyeRugView(DyeRug? model) => _dyeRugs.Find(model);
    public bool RemoveDyeRug(DyeRug? model, bool destory) => _dyeRugs.Remove(model, destory);
    public bool AddDyeRugView(DyeRugView? view) => _dyeRugs.Add(view?.model, view);

    public BorderView? GetBorderView(BorderModel? model) => _borders.Find(model);
    public bool RemoveBorderView(BorderModel? model, bool destory) => _borders.Remove(model, destory);

    public CurtainView? GetCurtain(CurtainModel? model) => _curtains.Find(model);
    public void AddCurtain(CurtainModel model, CurtainView view) => _curtains.Add(model, view);

    /// <summary>Something went off behind a curtain. An open one is only moved at its sides.</summary>
    public void ShakeCurtain(CellModel? cell)
    {
        if (GetCurtain(cell?.curtain) is { } curtain) curtain.Shake(onlyWhenClosed: cell!.col == curtain.col + 1);
    }
}
