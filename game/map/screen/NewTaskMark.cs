using Velvet.App;

namespace Velvet.HomeMap;

/// <summary>Marks the list of tasks while one waits that the stars are there for.</summary>
public sealed class NewTaskMark : Component
{
    public required Badge Badge { get; init; }

    protected override void OnCreate() => Owner.Add(Badge);

    protected override void OnFrame() =>
        Badge.Item.Active = GameManager_N.Instance?.User is { } user && MapScreen.Current is { } map
            && TaskConfig.Current.items.Values.Any(task => CanBegin(user, map, task));

    private static bool CanBegin(UserModel user, MapScreen map, TaskItem task) =>
        user.GetTaskInfo(task.id).Status == TaskStatus.Active && map.IsHere(task.id) && Builders.CanPay(user, task);
}
