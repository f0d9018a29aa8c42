namespace Velvet.Developer;

/// <summary>A part of the editor's screen: it shows anew what stands in the editor whenever something has changed there.</summary>
public abstract class EditorPart : Component
{
    private (int, EBoard?) shown = (-1, null);

    protected static EditorManager Manager => EditorManager.Instance;

    /// <summary>It also tells of the cell under the pointer.</summary>
    protected virtual bool FollowsPointer => false;

    protected abstract void Show();

    protected override void OnAfterFrame()
    {
        var now = (Manager.Version, FollowsPointer ? Manager.Hovered : null);
        if (shown == now) return;
        shown = now;
        Show();
    }
}
