namespace Velvet.Tutorials;

/// <summary>Leads through the steps of a guide, one after another. Each side of the game has a queue of its own.</summary>
public abstract class TutorialQueue<T> : StagehandSingleton<T>, ITutorialQueue where T : TutorialQueue<T>, new()
{
    private TutorialTask? currentTask;
    private bool isOnExitTime, pendingStart;

    /// <summary>Those that wait for their turn.</summary>
    public Queue<TutorialTask> TaskQueue { get; } = [];

    public void AddTask(TutorialTask task)
    {
        if (currentTask is null && TaskQueue.Count == 0) currentTask = task;
        else TaskQueue.Enqueue(task);
    }

    /// <summary>Forgets the guide, also the step that the player is in.</summary>
    public void ClearTask()
    {
        TaskQueue.Clear();
        if (currentTask is { active: true }) currentTask.Finish();
        currentTask = null;
    }

    /// <summary>After all that can make room for a task: a touch in the next step would come before it.</summary>
    protected override void OnAfterFrame()
    {
        if (currentTask is not { } task) return;
        if (task.finish) HandOver(task);
        // What it asks for has gone: all later ones would wait for ever.
        else if (task is { active: true, CanBeDone: false }) task.Finish();
        else if (task is { pending: false, active: false } && !pendingStart && task.ShouldBePending()) StartLater(task);
    }

    private void HandOver(TutorialTask done)
    {
        if (isOnExitTime) return;
        if (TaskQueue.Count == 0)
        {
            currentTask = null;
            return;
        }
        isOnExitTime = true;
        ExecuteUtility.ExecuteAfterSeconds(this, done.exitTime, () =>
        {
            isOnExitTime = false;
            if (currentTask == done) currentTask = TaskQueue.TryDequeue(out var next) ? next : null;
        });
    }

    private void StartLater(TutorialTask task)
    {
        pendingStart = true;
        ExecuteUtility.ExecuteAfterSeconds(this, task.startTime, () =>
        {
            pendingStart = false;
            if (currentTask != task || task.finish) return;
            if (task.CanBeDone) task.Start();
            else task.Finish();
        });
    }
}

/// <summary>Where steps queue themselves.</summary>
public interface ITutorialQueue
{
    void AddTask(TutorialTask task);
}
