using Velvet.BoardCore;
using Velvet.Desktop.Gallery;
using Velvet.Developer;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>Popups that levels once had: each opens over a board. Below them the free presents in their order.</summary>
internal static class OlderPopupsTool
{
    /// <summary>Going on is free in the first stages.</summary>
    public const int EarlyLevel = 12, LaterLevel = 34;

    public static SceneObject Build(GalleryStage _) => new("Older popups", new RectTransform().Fill())
    {
        new SceneObject("Game") { new GuestOfPage(LaterLevel), new GameManager { FirstState = GAMESTATE.Main }, new Begin() },
        NewButton("Goals", "older.goals", Tint.Green, -220, 560, static () => OlderBoard.OpenGoals(LaterLevel)),
        NewButton("Clear", "older.clear", Tint.Green, 220, 560, static () => OlderBoard.OpenClear(LaterLevel)),
        NewButton("Go on for gold", "older.continue", Tint.Orange, -220, 410, static () => OlderBoard.OpenContinue(LaterLevel)),
        NewButton("Go on for free", "older.continueFree", Tint.Orange, 220, 410, static () => OlderBoard.OpenContinue(EarlyLevel)),
        NewButton("Mission", "older.mission", Tint.Blue, 0, 260, static () => OlderBoard.OpenMission(LaterLevel)),
        new Caption("Gifts", TextLook.Heading, At(0, 130, 800, 70)) { Key = "older.gifts" },
        new FreeGiftList(At(0, -260, 800, 680)),
    };

    private static PushButton NewButton(string name, TextKey key, Tint tint, float x, float y, Action open) =>
        new(name, ButtonLook.Small(tint), At(x, y, 410, 130)) { Key = key, Clicked = { open } };

    /// <summary>Loads the presents, and the data of a guest who has never had one.</summary>
    private sealed class Begin : Component
    {
        protected override void OnCreate()
        {
            TableDataManager.Instance.Load_FreeCoinReward();
            GameManager.Instance.m_GameData.LoadData_PlayerPrefs();
        }
    }
}
