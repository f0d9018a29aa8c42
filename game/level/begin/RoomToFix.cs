using Popup;
using Velvet.Sessions;

namespace Velvet.Levels;

/// <summary>At some main levels there is a room to fix in place of a level.</summary>
public static class RoomToFix
{
    /// <summary>Begins the game of a room in its scene.</summary>
    internal static Action<MiniGameData?>? Begin { get; set; }

    /// <summary>Goes to the room of the player's main level.</summary>
    public static void Play()
    {
        LevelExit.FadeMusic();
        LoadSceneUtility.LoadScene(
            LoadSceneUtility.MiniGameScene,
            static () =>
            {
                Model.Instance.UpdatePlayerDressupData();
                PopupSystem.Instance?.CloseAllPopupsImmediately();
            },
            loadedAction: static () => Begin?.Invoke(MiniGameDataTable.Instance?.GetData(PlayerData.current?.mainLevel ?? 0)));
    }
}
