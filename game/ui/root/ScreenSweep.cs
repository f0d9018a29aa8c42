using System.Runtime.CompilerServices;
using Popup;
using Velvet.Sessions;

namespace Velvet.Ui;

/// <summary>Clears away what stays through all scenes when the next one needs the room.</summary>
internal static class ScreenSweep
{
    [ModuleInitializer]
    internal static void Listen() => GameManager_N.ClearScreen += static type =>
    {
        PopupSystem.Instance?.CloseAllPopupsImmediately();
        if (type != SceneType.LevelScene) return;
        // The counters of the map would lie over those of the level; each map brings its own.
        World.Destroy(UserInfo.Current?.Owner);
        UIManager_N.Instance?.ResetUIHierarchy();
    };
}
