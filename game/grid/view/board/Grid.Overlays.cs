/*
 * Gives the rest of the game access to jams, road nodes, rugs, borders and curtains through one
 * Overlays object for each kind. Those objects hold the views by model and hang them in their
 * layer, so the methods here mostly pass calls on. Conveyors are kept apart, by position.
 */
namespace Velvet.GridCore;

/// <summary>What lies between and under the pieces.</summary>
public sealed partial class Grid
{
    private readonly Overlays<CellModel, JamView> jams;
    private readonly Overlays<RoadNodeModel, RoadNodeView> roadNodeViews;
    private readonly Overlays<DyeRug, DyeRugView> dyeRugs;
    private readonly Overlays<BorderModel, BorderView> borders;
    private readonly Overlays<CurtainModel, CurtainView> curtainViews;
    private readonly Dictionary<GridPosition, ConveyorView> conveyors = [];

    /// <summary>
    /// The overlays need this grid, which field initializers cannot use. They ask for their layer
    /// only when a view is added, so no model is needed yet.
    /// </summary>
    public Grid()
    {
        jams = new(this, GridHolderType.Jams);
        roadNodeViews = new(this, GridHolderType.Road);
        dyeRugs = new(this, GridHolderType.DyeRug);
        borders = new(this, GridHolderType.Borders);
        curtainViews = new(this, GridHolderType.Curtains);
    }

    public IEnumerable<CurtainView> curtains => curtainViews.All;

    public JamView? GetJamView(CellModel? cell) => jams.Find(cell);
    /// <summary>
    /// With false the view is only forgotten; its object stays in the scene and is the caller's to
    /// deal with.
    /// </summary>
    public bool RemoveJamView(CellModel? cell, bool destory) => jams.Remove(cell, destory);
    /// <summary>
    /// A null view for a known cell destroys the jam that was there and still answers true; only a
    /// null cell gives false.
    /// </summary>
    public bool AddJamView(CellModel? cell, JamView? view) => jams.Add(cell, view);

    public RoadNodeView? GetRoadNodeView(RoadNodeModel? model) => roadNodeViews.Find(model);
    public bool RemoveRoadNodeView(RoadNodeModel? model, bool destory) => roadNodeViews.Remove(model, destory);
    /// <summary>
    /// The model comes from the view, so a null view changes nothing and answers false.
    /// </summary>
    public bool AddRoadNodeView(RoadNodeView? view) => roadNodeViews.Add(view?.model, view);

    public DyeRugView? GetDyeRugView(DyeRug? model) => dyeRugs.Find(model);
    public bool RemoveDyeRug(DyeRug? model, bool destory) => dyeRugs.Remove(model, destory);
    public bool AddDyeRugView(DyeRugView? view) => dyeRugs.Add(view?.model, view);

    public BorderView? GetBorderView(BorderModel? model) => borders.Find(model);
    public bool RemoveBorderView(BorderModel? model, bool destory) => borders.Remove(model, destory);

    public CurtainView? GetCurtain(CurtainModel? model) => curtainViews.Find(model);
    public void AddCurtain(CurtainModel model, CurtainView view) => curtainViews.Add(model, view);

    /// <summary>Something went off behind a curtain. An open one is only moved at its sides.</summary>
    public void ShakeCurtain(CellModel? cell)
    {
        // For a curtain whose col is 3, a cell in column 4 shakes it only when closed, one in
        // column 3 or 5 in either state. A curtain is found only if the cell is not null.
        if (GetCurtain(cell?.Curtain) is { } curtain) curtain.Shake(onlyWhenClosed: cell!.col == curtain.col + 1);
    }
}
