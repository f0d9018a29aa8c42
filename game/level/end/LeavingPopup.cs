using Popup;

namespace Velvet.Levels;

/// <summary>Asks before a level is left, with what it still asks for.</summary>
public abstract class LeavingPopup : CardPopup
{
    public required GoalRow Goals { get; init; }
    public required Caption Words { get; init; }

    public override void Show()
    {
        base.Show();
        Words.Key = LevelResults.LeavingWords;
        if (LevelEngines.Current is { } engine) Goals.Show(engine.Goals);
    }
}
