using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A mouse runs to the box beside its own. When that one has gone meanwhile it is out in the open.</summary>
public sealed class MouseMoveCmd(MouseModel mouse, MiceHelper miceHelper) : BaseCommand
{
    /// <summary>It runs a cell a second; here it is under the edge of the box.</summary>
    private const float TimeToBox = 0.5333333f;
    private const float TimeToCell = 1;
    private const float EVENT_TIME = 0.1666667f;
    private const float MOVE_ANIM_LENGTH = 0.7f;

    private readonly CellModel _fromCell = mouse.fromCell;
    private readonly CellModel _toCell = mouse.toCell!;
    private readonly Collection? _mouseView = GridView?.GetCollection(mouse.collectionModel);
    private float _timeCount;
    private bool _isIn;
    private bool _keepWild;

    private Vector2 Way => new(_toCell.col - _fromCell.col, _toCell.row - _fromCell.row);
    private string WaySuffix => Way switch { { X: >= 1 } => "r", { X: < 0 } => "l", { Y: >= 1 } => "u", _ => "d" };
    private bool IsSeen => mouse.isValid && _mouseView != null && _mouseView.Owner.Active;

    public override void Start()
    {
        _fromCell.mouseState = _toCell.mouseState = MouseState.MouseMoving;
        if (_mouseView == null) return;
        _mouseView.Transform.LocalPosition = new(_fromCell.col, _fromCell.row, -0.01f);
        _mouseView.Owner.Active = true;
        _mouseView.Owner.ShowSkelAnim("move_" + WaySuffix, true);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (IsSeen && (!_isIn || _timeCount <= EVENT_TIME)) _mouseView!.Transform.LocalPosition += (Vector3)(Way * deltaTime);
        if (_isIn) HideInBox();
        else if (_timeCount > TimeToBox && _toCell.CanHideMice) ReachBox();
        else if (_timeCount > TimeToCell) StayWild();
    }

    protected override void Done()
    {
        if (!_keepWild) miceHelper.RemoveWildMouse(mouse);
        base.Done();
    }

    private void ReachBox()
    {
        (_isIn, _timeCount) = (true, 0);
        MoveData();
        if (GridView?.GetElement(_toCell.element) is { } box)
        {
            box.UpdateView();
            box.ShowMouseMoveAnim("_" + WaySuffix);
        }
        if (_fromCell.element is { isMiceHolder: true } left) GridView?.GetElement(left)?.UpdateView();
    }

    private void HideInBox()
    {
        if (_timeCount > EVENT_TIME && IsSeen)
        {
            _mouseView!.Transform.LocalPosition = new(_toCell.col, _toCell.row, 0);
            _mouseView.Owner.Active = false;
        }
        if (_timeCount > MOVE_ANIM_LENGTH) Done();
    }

    private void StayWild()
    {
        MoveData();
        (mouse.fromCell, mouse.toCell, _keepWild) = (_toCell, null, true);
        Done();
    }

    private void MoveData()
    {
        var model = mouse.collectionModel;
        _toCell.collectionModel = _fromCell.collectionModel;
        _fromCell.collectionModel = null;
        _fromCell.mouseState = _toCell.mouseState = MouseState.Empty;
        GridView?.MoveCollection(model, _fromCell.row, _fromCell.col, _toCell.row, _toCell.col);
        (model.row, model.col) = (_toCell.row, _toCell.col);
    }
}
