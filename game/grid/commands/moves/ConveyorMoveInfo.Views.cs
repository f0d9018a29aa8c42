namespace Velvet.GridCore;

/// <summary>How the ride looks. Through a portal things slide out of sight, and come out at its other end.</summary>
public sealed partial class ConveyorMoveInfo
{
    /// <summary>Just behind the belt that crosses over.</summary>
    private const float UnderBelt = 0.05f;

    private readonly List<(Transform View, float Depth)> riding = [];

    private bool IsThroughPortal => FromCell.conveyor is { isTeleIn: true };

    /// <summary>Moves everything to its place after a part of the way.</summary>
    public void Show(float part)
    {
        if (riding.Count == 0) return;
        var (from, to) = (new Vector2(FromCell.col, FromCell.row), new Vector2(TargetCell.col, TargetCell.row));
        var place = !IsThroughPortal ? Vector2.Lerp(from, to, part)
            : part < 0.5f ? from + FromCell.conveyor!.outDirection * (part * 2)
            : to - TargetCell.conveyor!.inDirection * (2 - Math.Min(part, 1) * 2);
        foreach (var (view, depth) in riding) view.LocalPosition = new(place.X, place.Y, DepthOf(view, depth));
    }

    private float DepthOf(Transform view, float depth) => FromCell.conveyor is { isLowered: true } && GridView is { } grid && view.Parent is { } layer
        ? grid.GetHolder(GridHolderType.Conveyors).LocalPosition.Z - layer.LocalPosition.Z + UnderBelt
        : depth;

    private void TakeViews()
    {
        if (GridView is not { } grid) return;
        if (hasJam)
        {
            jamView = grid.GetJamView(FromCell);
            grid.RemoveJamView(FromCell, false);
        }
        Take(jamView);
        Take(grid.GetDyeRugView(dyeRug));
        Take(grid.GetRoadNodeView(roadNodeModel));
        Take(grid.GetCollection(collectionModel));
        foreach (var item in Items(grid))
        {
            Take(item);
            if (IsThroughPortal) item.isGridMasked = true;
        }
    }

    private IEnumerable<ItemView> Items(Grid grid)
    {
        if (grid.GetElement(element) is { } piece) yield return piece;
        if (grid.GetObstacle(this.obstacle) is { } obstacle) yield return obstacle;
        if (grid.GetAddition(addition) is { } layer) yield return layer;
    }

    private void Take(Component? view)
    {
        if (view != null) riding.Add((view.Transform, view.Transform.LocalPosition.Z));
    }

    private void SetDownViews()
    {
        if (GridView is not { } grid) return;
        foreach (var (view, depth) in riding) view.LocalPosition = new(TargetCell.col, TargetCell.row, depth);
        if (jamView != null)
        {
            grid.AddJamView(TargetCell, jamView);
            jamView.model = TargetCell;
        }
        foreach (var item in Items(grid))
        {
            item.AdjustZOrder(grid);
            if (IsThroughPortal) item.isGridMasked = false;
        }
        if (addition is { IsHoney: true }) grid.GetAddition(addition)?.UpdateView();
    }
}
