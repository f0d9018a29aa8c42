using Popup;

namespace Velvet.Levels;

/// <summary>Asks before a level is left, with what it still asks for.</summary>
public abstract class LeavingPopup : CardPopup
{
    public required GoalRow Goals { get; init; }
    public required Caption Words { get; init; }
    public required LevelStakes Stakes { get; init; }

    public override void Show()
    {
        base.Show();
        Refresh();
        if (LevelEngines.Current is { } engine) Goals.Show(engine.Goals);
    }

    protected override void OnFrame() => Refresh();

    /// <summary>Endless lives may end while the player thinks.</summary>
    private void Refresh()
    {
        if (Stakes.Refresh()) Words.Key = LevelResults.LeavingWords;
    }
}
