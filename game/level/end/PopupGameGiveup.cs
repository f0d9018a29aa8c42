using Popup;

namespace Velvet.Levels;

/// <summary>Asks once more, with what is left to collect, before a level is given up.</summary>
public sealed partial class PopupGameGiveup : CardPopup
{
    public required GoalRow Goals { get; init; }
    public required Caption Words { get; init; }

    public override void Show()
    {
        base.Show();
        Words.Key = LevelResults.LeavingWords;
        if (LevelEngines.Current is { } engine) Goals.Show(engine.Goals);
    }

    /// <summary>The level goes on.</summary>
    public void PressConfirm() => CloseInternal();

    public void PressClose() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameLose).Open();
}
