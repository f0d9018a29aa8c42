namespace Velvet.GridCore;

/// <summary>Belts carry everything on them on by a cell, all at once.</summary>
public sealed class ConveyorMoveCmd : BaseCommand
{
    /// <summary>Seconds until the belts start.</summary>
    public const float CONVEYOR_MOVE_START_DELAY = 0.7f;

    /// <summary>Seconds from one cell to the next.</summary>
    private const float CellTime = 1 / GameConfig.CONVEYOR_MOVE_SPEED;

    private readonly List<ConveyorMoveInfo> moveInfos;
    private float time;

    public ConveyorMoveCmd(List<ConveyorBelt> activeBelts)
    {
        moveInfos = [.. activeBelts.SelectMany(static belt => belt.conveyorCells.Select((cell, i) =>
            new ConveyorMoveInfo(cell, belt.conveyorCells[(i + 1) % belt.conveyorCells.Count])))];
        KeepCrowdedCollections();
    }

    public override void Start() => moveInfos.ForEach(static info => info.OnStart());

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        time += deltaTime;
        foreach (var info in moveInfos) info.Show(time / CellTime);
        if (time >= CellTime) Done();
    }

    public override string ToString() => nameof(ConveyorMoveCmd);

    protected override void Done()
    {
        foreach (var info in moveInfos) info.OnDone();
        foreach (var info in moveInfos) info.UncoverCollections();
        base.Done();
        GridView?.RefreshMovedCollections();
    }

    /// <summary>Toys do not ride. A mouse or an antique waits in its cell as long as the next one holds something hidden that stays.</summary>
    private void KeepCrowdedCollections()
    {
        while (moveInfos.Find(info => info.CarriesCollection && info.TargetCell.HasCollection() && !RidesOn(info.TargetCell)) is { } crowded)
            crowded.CarriesCollection = false;
    }

    private bool RidesOn(CellModel cell) => moveInfos.Exists(info => info.FromCell == cell && info.CarriesCollection);
}
