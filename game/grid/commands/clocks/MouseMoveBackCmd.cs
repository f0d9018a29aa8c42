/*
 * Waits a second, then puts the mouse back into the box it came from or leaves it wild. Hide
 * chooses by CanHideMice: if the box takes it, the clock restarts for the 0.7 seconds of the
 * animation and Done removes the wild mouse. Otherwise keepWild makes Done skip that removal.
 */
namespace Velvet.GridCore;

/// <summary>A mouse finds no other box and hides in its own again, if that is still there.</summary>
public sealed class MouseMoveBackCmd(MouseModel mouse, MiceHelper miceHelper) : BaseCommand
{
    private const float WaitTime = 1;
    private const float MoveAnimLength = 0.7f;

    private readonly CellModel fromCell = mouse.fromCell;
    private float timeCount;
    private bool isIn;
    private bool keepWild;

    public override void Start() => fromCell.MouseState = MouseState.MouseMoving;

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        if (isIn)
        {
            if (timeCount > MoveAnimLength) Done();
        }
        else if (timeCount > WaitTime) Hide();
    }

    protected override void Done()
    {
        fromCell.MouseState = MouseState.Empty;
        if (!keepWild) miceHelper.RemoveWildMouse(mouse);
        base.Done();
    }

    private void Hide()
    {
        if (!fromCell.CanHideMice)
        {
            (mouse.toCell, keepWild) = (null, true);
            Done();
            return;
        }
        (isIn, timeCount) = (true, 0);
        // Emptied before the view is updated. Without a view only the animation is lost: isIn is
        // set already, so Update still comes to Done.
        fromCell.MouseState = MouseState.Empty;
        if (GridView?.GetElement(fromCell.element) is not { } box) return;
        box.UpdateView();
        box.ShowMouseMoveAnim("_l");
    }
}
