using Velvet.BoardCore;
using Velvet.Desktop.Gallery;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Developer;

/// <summary>Popups that levels once had: each opens over a board. Below them the free presents in their order.</summary>
internal static class OlderPopupsTool
{
    /// <summary>Going on is free in the first stages.</summary>
    public const int EarlyLevel = 12, LaterLevel = 34;

    public static SceneObject Build(GalleryStage _)
    {
        TableDataManager.Instance.Load_FreeCoinReward();
        var page = new SceneObject("Older popups", new RectTransform().Fill())
        {
            NewButton("Goals", "older.goals", Tint.Green, -220, 560, static () => OlderBoard.OpenGoals(LaterLevel)),
            NewButton("Clear", "older.clear", Tint.Green, 220, 560, static () => OlderBoard.OpenClear(LaterLevel)),
            NewButton("Go on for gold", "older.continue", Tint.Orange, -220, 400, static () => OlderBoard.OpenContinue(LaterLevel)),
            NewButton("Go on for free", "older.continueFree", Tint.Orange, 220, 400, static () => OlderBoard.OpenContinue(EarlyLevel)),
            new Caption("Gifts", TextLook.Heading, At(0, 260, 800, 70)) { Key = "older.gifts" },
        };
        foreach (var (i, row) in TableDataManager.Instance.m_FreeRewardlist.Index())
            page.Add(new FreeRewarditem(i, row, isNow: i == 0, At(0, 140 - i * 170, 800, 150)));
        return page;
    }

    private static PushButton NewButton(string name, TextKey key, Tint tint, float x, float y, Action open) =>
        new(name, ButtonLook.Small(tint), At(x, y, 410, 130)) { Key = key, Clicked = { open } };
}
