namespace Velvet.Levels;

/// <summary>
/// Brings the quests of a new day while the game runs: at midnight, after a level that is being played, and not before the eyes of whoever reads the old ones.
/// </summary>
public sealed class QuestCalendar : StagehandSingleton<QuestCalendar>
{
    private float lastLook;

    protected override void OnFrame()
    {
        if (Clock.Now - lastLook < 1) return;
        lastLook = Clock.Now;
        if (PlayerData.current is null || LevelEngines.Current is not null || World.First<PopupQuest>() is not null) return;
        if (!QuestUtility.NeedToResetCurrentDate()) return;
        QuestUtility.Start();
        Model.Instance.Save();
    }
}
