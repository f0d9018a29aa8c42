/*
 * Moves a mouse with its collection from fromCell to toCell, both marked as MouseMoving from Start
 * on. Update slides the view and picks the ending: ReachBox after 0.53 seconds if the target can
 * hide mice, or StayWild after a full second. Both call MoveData, which shifts the data and
 * empties the two states. After ReachBox the clock restarts, and HideInBox ends the command 0.7
 * seconds later.
 */
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A mouse runs to the box beside its own. When that one has gone meanwhile it is out in the open.</summary>
public sealed class MouseMoveCmd(MouseModel mouse, MiceHelper miceHelper) : BaseCommand
{
    /// <summary>It runs a cell a second; here it is under the edge of the box.</summary>
    private const float TimeToBox = 0.5333333f;
    private const float TimeToCell = 1;
    private const float EventTime = 0.1666667f;
    private const float MoveAnimLength = 0.7f;

    private readonly CellModel fromCell = mouse.fromCell;
    /// <summary>
    /// Must be set when the command is made. It is kept here because StayWild clears the one in the
    /// mouse.
    /// </summary>
    private readonly CellModel toCell = mouse.toCell!;
    private readonly Collection? mouseView = GridView?.GetCollection(mouse.collectionModel);
    private float timeCount;
    private bool isIn;
    private bool keepWild;

    /// <summary>
    /// Between neighbours this has length one, so Way times deltaTime comes to one cell a second.
    /// </summary>
    private Vector2 Way => new(toCell.col - fromCell.col, toCell.row - fromCell.row);
    /// <summary>
    /// Tried in order, columns before rows: (1, 0) gives r, (-1, 0) gives l, (0, 1) gives u and (0,
    /// -1) gives d.
    /// </summary>
    private string WaySuffix => Way switch { { X: >= 1 } => "r", { X: < 0 } => "l", { Y: >= 1 } => "u", _ => "d" };
    private bool IsSeen => mouse.isValid && mouseView != null && mouseView.Owner.Active;

    public override void Start()
    {
        fromCell.MouseState = toCell.MouseState = MouseState.MouseMoving;
        if (mouseView == null) return;
        mouseView.Transform.LocalPosition = new(fromCell.col, fromCell.row, GridDisplayData.MOUSE_MOVE_Z_OFFSET);
        mouseView.Owner.Active = true;
        mouseView.Owner.ShowSkelAnim("move_" + WaySuffix, true);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        // The slide goes on for EventTime inside the box: about 0.53 + 0.17 = 0.7 of a cell,
        // before HideInBox puts the view on the cell and switches it off.
        if (IsSeen && (!isIn || timeCount <= EventTime)) mouseView!.Transform.LocalPosition += (Vector3)(Way * deltaTime);
        if (isIn) HideInBox();
        else if (timeCount > TimeToBox && toCell.CanHideMice) ReachBox();
        else if (timeCount > TimeToCell) StayWild();
    }

    protected override void Done()
    {
        if (!keepWild) miceHelper.RemoveWildMouse(mouse);
        base.Done();
    }

    private void ReachBox()
    {
        (isIn, timeCount) = (true, 0);
        MoveData();
        if (GridView?.GetElement(toCell.element) is { } box)
        {
            box.UpdateView();
            box.ShowMouseMoveAnim("_" + WaySuffix);
        }
        if (fromCell.element is { isMiceHolder: true } left) GridView?.GetElement(left)?.UpdateView();
    }

    private void HideInBox()
    {
        if (timeCount > EventTime && IsSeen)
        {
            mouseView!.Transform.LocalPosition = new(toCell.col, toCell.row, 0);
            mouseView.Owner.Active = false;
        }
        if (timeCount > MoveAnimLength) Done();
    }

    private void StayWild()
    {
        // Uses the cells kept by the command, so those of the mouse may change right after: it now
        // stands in toCell and has no next cell.
        MoveData();
        (mouse.fromCell, mouse.toCell, keepWild) = (toCell, null, true);
        Done();
    }

    private void MoveData()
    {
        var model = mouse.collectionModel;
        toCell.collectionModel = fromCell.collectionModel;
        fromCell.collectionModel = null;
        fromCell.MouseState = toCell.MouseState = MouseState.Empty;
        // Gets the old and the new place as arguments; the row and col of the model change only
        // after it.
        GridView?.MoveCollection(model, fromCell.row, fromCell.col, toCell.row, toCell.col);
        (model.row, model.col) = (toCell.row, toCell.col);
    }
}
