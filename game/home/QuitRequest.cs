namespace Velvet.Home;

/// <summary>Somebody wants to leave a level, and events ask first.</summary>
/// <param name="leave">Leads out of the level. None when the moves are used up: <see cref="Quit"/> then raises an event for the offer of more moves.</param>
public sealed record QuitRequest(QuitSource quitSource, Action? leave = null)
{
    /// <summary>The player leaves all the same.</summary>
    public void Quit(string closeEvent)
    {
        if (quitSource is QuitSource.GameFailedQuit) EventManager.ExecuteEvent(closeEvent);
        else leave?.Invoke();
    }
}

/// <summary>From where a level is left.</summary>
public enum QuitSource
{
    QuitWithMove,
    QuitWithoutMove,

    /// <summary>Its moves are used up, and more are not wanted.</summary>
    GameFailedQuit,
}
