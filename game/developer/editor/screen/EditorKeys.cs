namespace Velvet.Developer;

/// <summary>What the keyboard does in the editor: Escape leaves it, all else wants Control.</summary>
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
        if (BackKey.IsPressed) EditorScreen.Leave();
        // A stroke that goes on is no state yet.
        if (!Pointer.IsHeld(Key.LeftControl) || Pointer.IsDown || Pointer.SecondaryIsDown) return;
        foreach (var (key, act) in Keys)
        {
            if (Pointer.Pressed(key)) act(EditorManager.Instance);
        }
    }
}
