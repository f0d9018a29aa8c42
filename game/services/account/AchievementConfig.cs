/*
 * Holds the tasks behind each achievement and compares them with what the player has finished.
 * VantorSocial.Init has the table read through Init; before that it is empty and
 * TryGotAchievementIds finds nothing. What is found goes back to VantorSocial, which remembers it
 * and reports it.
 */
using Velvet.HomeMap;

namespace Velvet.Services;

/// <summary>Which decoration tasks make up an achievement.</summary>
public sealed class AchievementConfig : Singleton<AchievementConfig>
{
    public static AchievementConfig Current => Instance;

    /// <summary>The tasks of each achievement.</summary>
    public Dictionary<string, List<string>> taskConditionAchievementIds { get; } = [];

    public void Init(string name)
    {
        // Cleared first, so that a second Init keeps no achievements of the earlier table.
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
        if (UserModel.Current is not { } user || VantorSocial.Instance is not { } social) return;
        foreach (var (id, tasks) in taskConditionAchievementIds)
        {
            if (social.HasCompletedAchievementId(id)) continue;
            // TrueForAll is also true for an empty list, so an achievement without tasks counts as
            // reached.
            if (tasks.TrueForAll(task => user.GetTaskInfo(task).Status == TaskStatus.Finish)) social.AddCompletedAchievementId(id);
        }
    }
}
