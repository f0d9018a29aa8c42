/*
 * Shows one conveyor ride on the grid. OnStart first calls MakeCopies, while FromCell still holds
 * its models, and then TakeViews, which looks up the views of the models just lifted into fields.
 * Show places everything for a given part of the way. OnDone calls SetDownViews once the models
 * stand on TargetCell. Both lists keep each view with the local Z it had when it was added, so
 * depth can be overridden on the way and restored at the end.
 */
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>How the ride looks. At a portal copies of things slide out of sight, while they themselves come out at its other end.</summary>
public sealed partial class ConveyorMoveInfo
{
    /// <summary>Just behind the belt that crosses over.</summary>
    private const float UnderBelt = 0.05f;

    /// <summary>
    /// The riding views end up on TargetCell; the copies exist for a portal ride only and go back
    /// to the pool in SetDownViews.
    /// </summary>
    private readonly List<(Transform View, float Depth)> riding = [], copies = [];

    private bool IsThroughPortal => FromCell.conveyor is { isTeleIn: true };

    /// <summary>Moves everything to its place after a part of the way.</summary>
    public void Show(float part)
    {
        if (riding.Count == 0) return;
        var (from, to) = (new Vector2(FromCell.col, FromCell.row), new Vector2(TargetCell.col, TargetCell.row));
        // Through a portal the way is the last cell before the target, along its inDirection,
        // since the straight line between the two ends would cross the board. Otherwise, from
        // column 2 to column 3 with part 0.25, the place is 3 - 1 * 0.75 = 2.25. A part above 1 is
        // cut, so nothing overshoots the target.
        var way = IsThroughPortal ? TargetCell.conveyor!.inDirection : to - from;
        Put(riding, to - way * (1 - Math.Min(part, 1)));
        if (IsThroughPortal) Put(copies, from + FromCell.conveyor!.outDirection * part);
    }

    private void Put(List<(Transform View, float Depth)> views, Vector2 place)
    {
        foreach (var (view, depth) in views) view.LocalPosition = new(place.X, place.Y, DepthOf(view, depth));
    }

    /// <summary>
    /// On a lowered belt the Z is worked out in the view's own layer, so that views of different
    /// layers line up just behind the belt. With the belts' layer at 2 and the view's at 5 it is 2
    /// - 5 + 0.05 = -2.95, which together with the layer gives 2.05.
    /// </summary>
    private float DepthOf(Transform view, float depth) => FromCell.conveyor is { isLowered: true } && GridView is { } grid && view.Parent is { } layer
        ? grid.GetHolder(GridHolderType.Conveyors).LocalPosition.Z - layer.LocalPosition.Z + UnderBelt
        : depth;

    /// <summary>They look like what still lies on its cell.</summary>
    private void MakeCopies()
    {
        if (GridView is not { } grid || !IsThroughPortal) return;
        if (FromCell.element is { } piece) Add(AssetUtility.CreateElement(piece, mask: true));
        if (FromCell.obstacle is { } cover) Add(AssetUtility.CreateObstacle(cover, mask: true));
        if (FromCell.addition is { IsConvey: true } layer) Add(AssetUtility.CreateAddition(layer, mask: true));
        if (FromCell.hasJam) Add(AssetUtility.CreateJamView(FromCell, mask: true), GridHolderType.Jams);
        if (FromCell.dyeRug is { } rug) Add(AssetUtility.CreateDyeRug(rug, mask: true), GridHolderType.DyeRug);
        if (FromCell.roadNodeModel is { } node) Add(AssetUtility.CreateRoadNodeView(node), GridHolderType.Road);

        // Pieces, obstacles and additions find their layer by themselves; the others are told theirs.
        void Add(Component? view, GridHolderType? layer = null)
        {
            if (view == null) return;
            // The parent is set before the depth is read below, so the stored Z is local to the
            // final layer.
            if (layer is { } own) view.Transform.SetParent(grid.GetHolder(own), keepWorld: false);
            copies.Add((view.Transform, view.Transform.LocalPosition.Z));
        }
    }

    private void TakeViews()
    {
        if (GridView is not { } grid) return;
        if (hasJam)
        {
            // The view is fetched before the grid drops it from FromCell, because it rides on and
            // is registered under TargetCell in SetDownViews.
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

    /// <summary>
    /// Finds views by the lifted models and not by a cell, so it yields the same models' views
    /// after FromCell is emptied and after TargetCell is filled.
    /// </summary>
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
        // Brings back the stored depth, which undoes the Z of a lowered belt; AdjustZOrder then
        // sorts the items for their new cell.
        foreach (var (view, depth) in riding) view.LocalPosition = new(TargetCell.col, TargetCell.row, depth);
        foreach (var (copy, _) in copies)
        {
            copy.Get<ItemView>()?.OnRecycled();
            AssetUtility.PoolDestroy(copy.Owner);
        }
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
