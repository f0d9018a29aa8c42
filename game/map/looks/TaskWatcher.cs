namespace Velvet.HomeMap;

/// <summary>A part of the scenery that looks anew whenever a task is finished, and once the player has seen what the task has brought.</summary>
public abstract class TaskWatcher : Component
{
    protected override void OnCreate()
    {
        EventManager.RegisterEvent<string>(TaskInfo.FinishTaskEvent, Refresh);
        EventManager.RegisterEvent<string>(Builders.SeenEvent, Refresh);
    }

    protected override void OnDestroyed()
    {
        EventManager.UnregisterEvent<string>(TaskInfo.FinishTaskEvent, Refresh);
        EventManager.UnregisterEvent<string>(Builders.SeenEvent, Refresh);
    }

    protected abstract void Refresh();

    private void Refresh(string task) => Refresh();
}
