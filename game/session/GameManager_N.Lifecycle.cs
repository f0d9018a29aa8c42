namespace Velvet.Sessions;

/// <summary>What happens by itself while the game runs, and what must not be lost when it is left.</summary>
public sealed partial class GameManager_N
{
    protected override void OnFrame()
    {
        if (!isLaunched || User is not { } user) return;
        user.EnergyStatus.RecoverLife(login: false);
        if (TimeUtil.IsDayEnd(TimeUtil.GetNow())) user.OnUserLogout(throughDay: true);
    }

    protected override void OnPause(bool paused)
    {
        if (paused)
        {
            MarkSyncUserData();
            sceneTimer.Stop();
            SaveData();
        }
        else
        {
            sceneTimer.Resume();
            User?.OnUserLogin(launch: false);
        }
    }

    protected override void OnQuit()
    {
        EventManager.ExecuteEvent(EVENT_ON_PREPARE_QUIT_GAME);
        User?.OnUserLogout(throughDay: false);
        SaveData();
    }
}
