namespace Velvet.Tutorials;

/// <summary>Leads through the steps of the guides at home, one after another.</summary>
public sealed class DUTutorialManager : StagehandSingleton<DUTutorialManager>
{
    private readonly Queue<DUTutorialTask> taskQueue = [];
    private DUTutorialTask? currentTask;
    private bool isOnExitTime, pendingStart;

    public void AddTask(DUTutorialTask task)
    {
        if (currentTask is null && taskQueue.Count == 0) currentTask = task;
        else taskQueue.Enqueue(task);
    }

    /// <summary>Forgets the guide, also the step that the player is in.</summary>
    public void ClearTask()
    {
        taskQueue.Clear();
        if (currentTask is { active: true }) currentTask.Finish();
        currentTask = null;
    }

    protected override void OnFrame()
    {
        if (currentTask is not { } task) return;
        if (task.finish) HandOver(task);
        else if (task is { pending: false, active: false } && !pendingStart && task.ShouldBePending()) StartLater(task);
    }

    private void HandOver(DUTutorialTask done)
    {
        if (isOnExitTime) return;
        if (taskQueue.Count == 0)
        {
            currentTask = null;
            return;
        }
        isOnExitTime = true;
        ExecuteUtility.ExecuteAfterSeconds(this, done.exitTime, () =>
        {
            isOnExitTime = false;
            if (currentTask == done) currentTask = taskQueue.TryDequeue(out var next) ? next : null;
        });
    }

    private void StartLater(DUTutorialTask task)
    {
        pendingStart = true;
        ExecuteUtility.ExecuteAfterSeconds(this, task.startTime, () =>
        {
            pendingStart = false;
            if (currentTask == task && !task.finish) task.Start();
        });
    }
}
