using Velvet.App;
using Velvet.Popups;

namespace Velvet.Sessions;

/// <summary>What the player is told of the map and its data.</summary>
public sealed partial class GameManager_N
{
    private bool hasToldOfOldVersion;

    /// <summary>Offers to show what is new on the map.</summary>
    public static void ReloadingMapSceneWithAlert() => PopupPanelManager.Show<AreaResourcesReadyBox>();

    /// <summary>
    /// Tells once, right after the start, that this version is too old for the player's data, and leads to the store; false when it is not the time.
    /// </summary>
    public bool ShowVersionLow()
    {
        if (hasToldOfOldVersion || !Launcher_N.active || LastSceneType != SceneType.None || PopupPanelManager.Current is null || UIBoxOverlay.HasBox())
            return false;
        hasToldOfOldVersion = true;
        PopupPanelManager.ShowAlert(
            PopupPanelType.Alert_UserDataDisSyncable,
            new() { content = Texts.Of("notice.sync.disable"), onClose = OpenStorePage, escapeEvent = OpenStorePage },
            AlertType.Close);
        return true;
    }

    private static void OpenStorePage() => PageLink.Open("storePage");
}
