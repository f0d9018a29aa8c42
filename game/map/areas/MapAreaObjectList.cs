/*
 * Gathers the tintable parts of its objects on the first frame and, while its task is unfinished,
 * paints them in the lock colour and listens for finished tasks. The event of its own task brings
 * the colours back and ends the listening. isLock is true just as long as the handler is
 * registered, so destruction unregisters only then.
 */
namespace Velvet.HomeMap;

/// <summary>Greys the things of an area out until a task is finished.</summary>
public sealed class MapAreaObjectList : Component
{
    public List<SceneObject> ObjectList = [];
    public string TaskId = "";
    public Color LockColor = new(159 / 255f, 159 / 255f, 159 / 255f, 1);

    /// <summary>What is tinted.</summary>
    public List<TintedPart> RenderList { get; } = [];

    public bool isLock { get; private set; }

    /// <summary>From 0, the own colours, to 1, the colour of what is locked.</summary>
    public void SetLock(float range)
    {
        // Blends from each part's own colour: 0 paints it unchanged, 0.5 lies halfway to
        // LockColor, and values beyond 0 to 1 are clamped.
        var share = Math.Clamp(range, 0, 1);
        foreach (var part in RenderList) part.Paint(Color.Lerp(part.Color, LockColor, share));
    }

    public void SetColor(Color color)
    {
        foreach (var part in RenderList) part.Paint(color);
    }

    public void ReSetColor() => SetLock(0);

    public void HandleTaskFinished(string taskId)
    {
        if (!isLock || taskId != TaskId) return;
        StopWaiting();
        SetLock(0);
    }

    public void InitRenderList()
    {
        foreach (var item in ObjectList) AddToListWithChildren(item);
    }

    public void AddToList(SceneObject item)
    {
        if (TintedPart.Of(item) is { } part) RenderList.Add(part);
    }

    public void AddToListWithChildren(SceneObject item) => TintedPart.AddAll(item, RenderList);

    protected override void OnFirstFrame()
    {
        InitRenderList();
        // With no task, no player or a finished task, nothing is greyed or registered.
        if (TaskId.Length == 0 || UserModel.Current is not { } user || user.GetTaskInfo(TaskId).Status == TaskStatus.Finish) return;
        isLock = true;
        SetLock(1);
        EventManager.RegisterEvent<string>(TaskInfo.FinishTaskEvent, HandleTaskFinished);
    }

    protected override void OnDestroyed()
    {
        if (isLock) StopWaiting();
    }

    private void StopWaiting()
    {
        isLock = false;
        EventManager.UnregisterEvent<string>(TaskInfo.FinishTaskEvent, HandleTaskFinished);
    }
}
