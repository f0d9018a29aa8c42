namespace Velvet.GridCore;

/// <summary>A mouse finds no other box and hides in its own again, if that is still there.</summary>
public sealed class MouseMoveBackCmd(MouseModel mouse, MiceHelper miceHelper) : BaseCommand
{
    private const float WAIT_TIME = 1;
    private const float MOVE_ANIM_LENGTH = 0.7f;

    private readonly CellModel _fromCell = mouse.fromCell;
    private float _timeCount;
    private bool _isIn;
    private bool _keepWild;

    public override void Start() => _fromCell.mouseState = MouseState.MouseMoving;

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (_isIn)
        {
            if (_timeCount > MOVE_ANIM_LENGTH) Done();
        }
        else if (_timeCount > WAIT_TIME) Hide();
    }

    protected override void Done()
    {
        _fromCell.mouseState = MouseState.Empty;
        if (!_keepWild) miceHelper.RemoveWildMouse(mouse);
        base.Done();
    }

    private void Hide()
    {
        if (!_fromCell.CanHideMice)
        {
            (mouse.toCell, _keepWild) = (null, true);
            Done();
            return;
        }
        (_isIn, _timeCount) = (true, 0);
        _fromCell.mouseState = MouseState.Empty;
        if (GridView?.GetElement(_fromCell.element) is not { } box) return;
        box.UpdateView();
        box.ShowMouseMoveAnim("_l");
    }
}
