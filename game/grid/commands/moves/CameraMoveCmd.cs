namespace Velvet.GridCore;

/// <summary>The camera moves on to another part of the board, which is then played.</summary>
public sealed class CameraMoveCmd(GridCameraPointConfig[] neadToPassPoints) : BaseCommand
{
    /// <summary>Tells how long the way takes, whether or not a camera goes it.</summary>
    private readonly CameraMoveController run = new(false);

    public override void Start()
    {
        var grid = Engine.grid;
        var from = grid.cameraTargets[grid.cameraInfo.curCameraTarget];
        GridCamera.current?.LookAtSequence(neadToPassPoints);
        run.Init([from, .. neadToPassPoints]);
        run.Begin();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        run.UpdatePos(deltaTime);
        if (run.state is CameraMoveController.State.Over && GridCamera.current is not { isMoving: true }) Done();
    }

    public override string ToString() => nameof(CameraMoveCmd);

    protected override void Done()
    {
        var before = Engine.grid.activeRange;
        Engine.grid.ShowArea(neadToPassPoints[^1].predefinedId);
        foreach (var cell in Engine.grid.BubblesLeftBehind(before)) Engine.ObstacleDisappear(cell);
        base.Done();
    }
}
