namespace Velvet.GridCore;

/// <summary>
/// Shows a window of a board that may be larger than the screen, and goes from one of its camera points to the next. Moves queue up;
/// only when the last one is over the camera tells that it has arrived.
/// </summary>
public sealed class GridCamera : Component
{
    private readonly LinkedList<CameraMoveController> moveCtls = [];
    private float scale = 1;

    /// <summary>Where the last move has led.</summary>
    private GridCameraPointConfig? restsAt;

    static GridCamera() => World.OnReset(static () => current = null);

    /// <summary>Hears where the camera is, in units of the world.</summary>
    public delegate void MoveHandler(Vector3 position);

    public static GridCamera? current { get; private set; }

    /// <summary>What moves with the camera; its own object when there is none.</summary>
    public Transform? cameraHolder;

    [Fresh] public event MoveHandler? MoveStartEvent, MovingEvent, MoveCompleteEvent;

    public bool isMoving => moveCtls.Count > 0;
    public GridViewport viewport { get; private set; } = null!;

    /// <summary>The tour before the level is over.</summary>
    public bool isLevelBeginSequenceOver { get; private set; }

    private Transform Holder => cameraHolder ?? Transform;
    private static GridModel Grid => LevelController.current!.level.currGrid;

    public void Init(GridModel grid, float scale)
    {
        this.scale = scale;
        var (rows, columns) = (grid.cameraRowCount, grid.cameraColCount);
        var middle = grid.cameraTargets[Math.Abs(grid.cameraSequenceLevelBegin[0])].pos;
        viewport = new(grid, new(rows, columns), middle.X - columns / 2f + 0.5f, middle.Y - rows / 2f + 0.5f, rows, columns);
    }

    public void LookAtGridInitPoint(GridModel grid) => LookAt(Math.Abs(grid.cameraSequenceLevelBegin[0]), immediately: true);

    /// <summary>Goes to a camera point, or jumps there.</summary>
    public void LookAt(int cameraTarget, bool immediately)
    {
        var to = Grid.cameraTargets[cameraTarget];
        Begin(() => Queue(immediately ? [to] : [GetCameraEndPoint(), to], immediately));
    }

    /// <summary>Goes through some points and rests at those that say so.</summary>
    public void LookAtSequence(params IReadOnlyList<GridCameraPointConfig> positions) => Begin(() =>
    {
        var way = new List<GridCameraPointConfig> { GetCameraEndPoint() };
        for (var i = 0; i < positions.Count; i++)
        {
            way.Add(positions[i]);
            if (!positions[i].keyPointStop && i < positions.Count - 1) continue;
            Queue(way, immediately: false);
            way = [positions[i]];
        }
    });

    /// <summary>The tour before a level, from its first point on; it rests at ids with a minus.</summary>
    public void LookAtSequenceExceptFirst(IReadOnlyList<int>? targetIds)
    {
        if (targetIds is not { Count: > 1 }) return;
        var points = new List<GridCameraPointConfig>();
        for (var i = 1; i < targetIds.Count; i++)
        {
            var point = Grid.cameraTargets[Math.Abs(targetIds[i])];
            point.keyPointStop = targetIds[i] < 0;
            points.Add(point);
        }
        LookAtSequence(points);
        moveCtls.Last!.Value.overCallBack = () => isLevelBeginSequenceOver = true;
    }

    /// <summary>Where all moves that are queued lead.</summary>
    public GridCameraPointConfig GetCameraEndPoint() => moveCtls.Last?.Value.GetEndPoint() ?? restsAt ?? Grid.cameraTargets[Grid.cameraInfo.curCameraTarget];

    protected override void OnCreate() => current = this;

    protected override void OnFrame()
    {
        if (moveCtls.First?.Value is not { } run) return;
        ShowAt(run.UpdatePos(Clock.Delta));
        if (run.state is not CameraMoveController.State.Over)
        {
            MovingEvent?.Invoke(Holder.Position);
            return;
        }
        moveCtls.RemoveFirst();
        restsAt = run.GetEndPoint();
        if (moveCtls.First?.Value is { } next) next.Begin(CommonConfig.cameraWaitTime);
        else MoveCompleteEvent?.Invoke(Holder.Position);
        run.overCallBack?.Invoke();
    }

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(current, this)) current = null;
    }

    private void Begin(Action queue)
    {
        if (moveCtls.Count == 0) MoveStartEvent?.Invoke(Holder.Position);
        queue();
        if (moveCtls.First?.Value is { state: CameraMoveController.State.NotStarted } run) run.Begin();
    }

    private void Queue(IReadOnlyList<GridCameraPointConfig> way, bool immediately)
    {
        var run = new CameraMoveController(immediately);
        run.Init(way);
        moveCtls.AddLast(run);
    }

    private void ShowAt(Vector3 pos)
    {
        Holder.Position = pos.WithZ(0);
        var (rows, columns) = (Grid.cameraRowCount, Grid.cameraColCount);
        viewport.SetOffset(pos.X / scale - columns / 2f + 0.5f, pos.Y / scale - rows / 2f + 0.5f);
    }
}
