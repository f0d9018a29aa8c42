using Velvet.Activities;
using Velvet.Sessions;

namespace Velvet.App;

/// <summary>Saves both records of the player when the game goes to the background or ends. It stays through all scenes.</summary>
public sealed class SerializeEventHandler : StagehandSingleton<SerializeEventHandler>
{
    /// <summary>
    /// Saves in every scene, since the time played counts everywhere. The heroine's things are written down first where they can change: at home and in levels.
    /// </summary>
    public static void SaveData()
    {
        if (LoadSceneUtility.CurrentSceneName is LoadSceneUtility.DressupScene or LoadSceneUtility.Match3SceneName) Model.Instance.UpdatePlayerDressupData();
        PlayerFiles.Save();
        Preferences.Save();
    }

    /// <summary>Brings the time played up to date in each frame, since nobody is told before a computer falls asleep.</summary>
    protected override void OnFrame() => _ = RewardOnlineBonusUtility.Online;

    protected override void OnPause(bool paused)
    {
        if (!paused || PlayerData.current is not { } player) return;
        CountPlayTime(player);
        SaveData();
    }

    protected override void OnQuit()
    {
        PlayerData.current?.Startgame = false;
        SaveData();
    }

    private static void CountPlayTime(PlayerData player)
    {
        var now = DateTimeUtility.GetNow();
        var begun = player.startSessionTime.Length > 0 ? DateTimeUtility.Get(player.startSessionTime) : now;
        var seconds = (float)Math.Max(0, (now - begun).TotalSeconds);
        player.startSessionTime = DateTimeUtility.ToText(now);
        player.durationPlay += seconds;
        player.sessionDurationPlay += seconds;
    }
}
