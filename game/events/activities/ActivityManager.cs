using JxCore;

namespace Velvet.Activities;

/// <summary>Keeps one controller for each kind of activity that runs.</summary>
public sealed class ActivityManager : Singleton_N<ActivityManager>
{
    public OrderedDictionary<ActivityType, IActivityController> Controllers { get; } = [];

    /// <summary>False for an activity that does not run.</summary>
    public bool GetIsShowAwardsInLevel(ActivityType type) => Controllers.TryGetValue(type, out var activity) && activity.IsShowAwardsInLevel;
}
