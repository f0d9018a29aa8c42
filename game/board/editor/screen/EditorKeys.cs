/*
 * Looks up Z, Y and S in a table on each frame and calls undo, redo or save on the editor; a new
 * shortcut needs only an entry there.
 */
namespace Velvet.BoardCore;

/// <summary>What the keyboard does in the editor, with Control held.</summary>
internal sealed class EditorKeys : Component
{
    private static readonly Dictionary<Key, Action<EditorManager>> Keys = new()
    {
        [Key.Z] = static manager => manager.Undo(),
        [Key.Y] = static manager => manager.Redo(),
        [Key.S] = static manager => manager.SaveStage(),
    };

    protected override void OnFrame()
    {
        // Only the left Control key counts.
        if (!Pointer.IsHeld(Key.LeftControl)) return;
        foreach (var (key, act) in Keys)
        {
            if (Pointer.Pressed(key)) act(EditorManager.Instance);
        }
    }
}
