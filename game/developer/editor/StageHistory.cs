namespace Velvet.Developer;

/// <summary>All states of a stage since it was opened, as texts, and which of them is saved.</summary>
public sealed class StageHistory(string first)
{
    private readonly List<string> states = [first];
    private int at;
    private int? savedAt = 0;

    public string Now => states[at];
    public bool CanUndo => at > 0;
    public bool CanRedo => at < states.Count - 1;

    /// <summary>How many steps lie between what is saved and what is shown.</summary>
    public int Unsaved => savedAt is { } saved ? Math.Abs(at - saved) : Math.Max(1, at);

    /// <summary>A new state ends what could be done again. The same one again is none.</summary>
    public bool Note(string state)
    {
        if (state == Now) return false;
        states.RemoveRange(at + 1, states.Count - at - 1);
        if (savedAt > at) savedAt = null;
        states.Add(state);
        at++;
        return true;
    }

    public string Undo() => states[CanUndo ? --at : at];
    public string Redo() => states[CanRedo ? ++at : at];
    public void Saved() => savedAt = at;
}
