/*
 * Sets its owner's Active when created and again whenever any task finishes, by asking whether
 * activeTask is finished.
 */
namespace Velvet.HomeMap;

/// <summary>Shows its object once a task is finished.</summary>
public sealed class VisiableByTask : Component
{
    public string activeTask = "";

    /// <summary>
    /// The argument is ignored; without a player only an empty activeTask shows the object.
    /// </summary>
    public void OnTaskFinished(string task) => Owner.Active = UserModel.Current?.IsActive(activeTask) ?? activeTask.Length == 0;

    protected override void OnCreate()
    {
        EventManager.RegisterEvent<string>(TaskInfo.FinishTaskEvent, OnTaskFinished);
        OnTaskFinished("");
    }

    protected override void OnDestroyed() => EventManager.UnregisterEvent<string>(TaskInfo.FinishTaskEvent, OnTaskFinished);
}
