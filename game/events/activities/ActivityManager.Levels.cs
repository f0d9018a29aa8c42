using System.Runtime.CompilerServices;
using Velvet.Sessions;

namespace Velvet.Activities;

/// <summary>Levels that belong to activities: each group has one record, that of its present level.</summary>
public sealed partial class ActivityManager
{
    private readonly Dictionary<LevelGroupType, LevelStatus> levelStatuses = [];

    public void AddLevelStatus(LevelGroupType group, int level)
    {
        if (UserModel.Current is { } user) levelStatuses[group] = new(user, level, group);
    }

    public void RemoveLevelStatus(LevelGroupType group) => levelStatuses.Remove(group);

    public LevelStatus? GetLevelStatus(int level) => levelStatuses.Values.FirstOrDefault(status => status.Level == level);

    [ModuleInitializer]
    internal static void KeepLevels()
    {
        LevelsOfEvents.Between = static () => Instance?.EndRuns();
        LevelsOfEvents.IsOutOfTries = static () => Instance?.IsOutOfTries() == true;
        LevelsOfEvents.Begin = static () => Instance?.OnLevelStart();
        LevelsOfEvents.StatusOf = static level =>
            BonusDataManager.Instance.BonusLevelStatus is { } bonus && bonus.Level == level ? bonus : Instance?.GetLevelStatus(level);
    }

    /// <summary>-1 for groups without an activity.</summary>
    public int GetLevelId(LevelGroupType group) =>
        group == LevelGroupType.BeachActivity ? GetController(ActivityType.Summer_Event_A)?.GetLevelId() ?? -1 : -1;

    /// <summary>The level that was just played belongs to an activity, which has no more tries to give.</summary>
    public bool IsOutOfTries() =>
        GameManager_N.Instance?.CurrLevelStatus?.IsBeachActivityLevel() == true
        && BeachActivityController.Current is not { Progress.energyLeft: > 0, OutlastsLevel: true };
}
