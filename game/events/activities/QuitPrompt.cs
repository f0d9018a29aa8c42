using Velvet.Home;

namespace Velvet.Activities;

/// <summary>Asks before a level is given up in which an event has something at stake. It is shown with a <see cref="QuitRequest"/>.</summary>
public abstract class QuitPrompt : PopupPanel
{
    private bool isAnswered;

    /// <summary>All that is lost with the level.</summary>
    public required LevelStakes Stakes { get; init; }

    protected abstract string CloseEvent { get; }

    /// <summary>The level goes on.</summary>
    public void KeepPlaying()
    {
        if (isAnswered) return;
        isAnswered = true;
        Close();
    }

    /// <summary>The player leaves all the same.</summary>
    public void OnClose()
    {
        if (isAnswered) return;
        isAnswered = true;
        Close(PopupPanelCloseType.OK);
        (Info.data as QuitRequest)?.Quit(CloseEvent);
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        Stakes.Refresh();
    }

    protected override void OnFrame() => Stakes.Refresh();

    protected override void OnEscape() => KeepPlaying();
}
