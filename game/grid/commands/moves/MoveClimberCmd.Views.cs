/*
 * Animates a run of climbers and the piece that drops past them. Start calls ShowMoves, each
 * Update calls ShowCrossings, which acts once, and Done calls ShowAtRest after the models have
 * changed cells. Until then the models stay in their old cells, so ViewsOn(chain[i]) finds the
 * view that is leaving that cell. chain[0] holds the dropping piece, and the climbers follow from
 * the top down.
 */
namespace Velvet.GridCore;

public sealed partial class MoveClimberCmd
{
    /// <summary>Seconds until a climber that goes through a portal turns up on its other side.</summary>
    private const float HalfTime = 0.06f;

    private bool hasCrossed;

    private void ShowMoves()
    {
        if (GridView is null) return;
        for (var i = 1; i < chain.Count; i++)
        {
            // A climber next to its upper cell heads straight for it: from row 3 to row 4 in one
            // column gives (0, 1). One that is apart from it leaves against the direction of its
            // own cell.
            var way = IsApart(chain[i]) ? -chain[i].direction : Step(chain[i], chain[i - 1]);
            foreach (var view in ViewsOn(chain[i]))
            {
                view.isGridMasked = true;
                ShowRise(view, way, 0);
                Controller.UpView(view.Transform, 1);
            }
        }
        // Of the way that the piece above drops, only the last cell is shown.
        var start = chain[^2];
        // The piece ends in chain[^1], so it starts one cell above, at chain[^2]. With a single
        // climber that is chain[0], its own cell. The chain needs at least two cells.
        foreach (var view in ViewsOn(chain[0]))
        {
            PutAt(view, start.row, start.col);
            ShowDrop(view, IsApart(chain[^1]) ? start.direction : Step(start, chain[^1]), 0);
        }
    }

    private void ShowCrossings()
    {
        if (hasCrossed || animTime < HalfTime || GridView is null) return;
        hasCrossed = true;
        // Only climbers whose upper cell is apart are moved across. With far at row 5 and
        // direction (0, -1), the view is put at row 4 and rises by (0, 1) into row 5. Passing
        // animTime as the start time lets the animation go on instead of starting over.
        foreach (var cell in chain.Skip(1).Where(IsApart))
        {
            var far = cell.prev!;
            foreach (var view in ViewsOn(cell))
            {
                PutAt(view, far.row + far.direction.Y, far.col + far.direction.X);
                ShowRise(view, -far.direction, animTime);
            }
        }
        var last = chain[^1];
        if (!IsApart(last)) return;
        foreach (var view in ViewsOn(chain[0]))
        {
            // The dropping piece mirrors this: it appears one cell before the lowest cell, against
            // that cell's direction, and moves along it.
            PutAt(view, last.row - last.direction.Y, last.col - last.direction.X);
            ShowDrop(view, last.direction, animTime);
        }
    }

    private static void ShowAtRest(CellModel cell)
    {
        foreach (var view in ViewsOn(cell))
        {
            // Only a cell known to lie outside the viewport keeps its mask; without a camera the
            // comparison yields false and the mask is taken off.
            view.isGridMasked = Controller.gridCamera?.viewport.IsIn(cell.row, cell.col) == false;
            view.ResetPosition();
            GridView!.ResetItemZOrder(view);
            (view as Element)?.ShowStillAnim();
            (view as Obstacle)?.ShowStillAnim();
        }
    }

    /// <summary>A portal or shafts lie between the cell and the one above it.</summary>
    private static bool IsApart(CellModel cell) => cell.prev!.pos.DistanceTo(cell.row, cell.col) > 1;

    private static Vector2 Step(CellModel from, CellModel to) => new(to.col - from.col, to.row - from.row);

    private static IEnumerable<ItemView> ViewsOn(CellModel cell)
    {
        if (GridView?.GetElement(cell.element) is { } element) yield return element;
        if (GridView?.GetObstacle(cell.obstacle) is { } obstacle) yield return obstacle;
    }

    private static void PutAt(ItemView view, float row, float col) => view.Transform.LocalPosition = new(col, row, view.Transform.LocalPosition.Z);

    private static void ShowRise(ItemView view, Vector2 way, float startTime)
    {
        (view as Element)?.ShowBubbleMove(way, startTime);
        (view as Obstacle)?.ShowBubbleMove(way, startTime);
    }

    private static void ShowDrop(ItemView view, Vector2 way, float startTime)
    {
        (view as Element)?.ShowMoveAnim(false, way, startTime);
        (view as Obstacle)?.ShowMoveAnim(false, way, startTime);
    }
}
