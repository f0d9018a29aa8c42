using Velvet.App;
using Velvet.HomeMap;

namespace Velvet.Players;

/// <summary>Which decoration tasks make up an achievement.</summary>
public sealed class AchievementConfig : Singleton<AchievementConfig>
{
    private const string FirstEdit = "FirstEdit", VisitPresent = "VisitPresent.";

    public static AchievementConfig Current => Instance;

    /// <summary>The tasks of each achievement.</summary>
    public Dictionary<string, List<string>> taskConditionAchievementIds { get; } = [];

    /// <summary>The achievements that the player has reached, as far as they were looked at.</summary>
    public HashSet<string> Reached { get; } = [];

    /// <summary>The player has chosen a look for the first time.</summary>
    public void TryGotFirstEditerAchievement() => Reached.Add(FirstEdit);

    /// <summary>Visitors have left a look.</summary>
    public void TryGotVisitUnlockSkinAchievement(string skin) => Reached.Add(VisitPresent + skin);

    public void Init(string name)
    {
        taskConditionAchievementIds.Clear();
        ConfigTable.Read(
            name,
            "AchievementConfig::LoadConfig: Config",
            (id, row) => taskConditionAchievementIds[id] = [.. row["taskId"].Texts()],
            " confName = " + name);
    }

    /// <summary>Looks for achievements whose tasks are all finished.</summary>
    public void TryGotAchievementIds()
    {
        if (GameManager_N.Instance?.User is not { } user) return;
        foreach (var (id, tasks) in taskConditionAchievementIds)
        {
            if (tasks.TrueForAll(task => user.GetTaskInfo(task).Status == TaskStatus.Finish)) Reached.Add(id);
        }
    }
}
