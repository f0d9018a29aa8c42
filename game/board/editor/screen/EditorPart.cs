namespace Velvet.BoardCore;

/// <summary>A part of the editor's screen: it shows anew what stands in the editor whenever something has changed there.</summary>
public abstract class EditorPart : Component
{
    private int shown = -1;

    protected static EditorManager Manager => EditorManager.Instance;

    protected abstract void Show();

    protected override void OnAfterFrame()
    {
        if (shown == Manager.Version) return;
        shown = Manager.Version;
        Show();
    }
}
