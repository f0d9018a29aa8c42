/*
 * Moves the train model its whole way at once, then waits while the view follows. Update goes
 * through timed phases: Waiting ends in Roll, and Rolling leads to Entering for a train that has
 * won, or else straight to Arrive. Arrive frees the locked cells, collects a winning train and
 * ends the command. A train that is not active ends it in Start already.
 */
namespace Velvet.GridCore;

/// <summary>The toy train rolls on by a cell for each ticket. From the cell in front of its station it drives in and is collected.</summary>
public sealed class TrainRollingCmd : BaseCommand
{
    private const float TimeBeforeRoll = 0.5f;

    private readonly ToyTrainModel train = Controller.level.currGrid.trainModel;
    private float timeLeft = TimeBeforeRoll;
    private Phase phase;

    private enum Phase
    {
        Waiting,
        Rolling,
        Entering,
    }

    public override void Start()
    {
        if (!train.IsActive()) Done();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeLeft -= deltaTime;
        if (timeLeft > 0) return;
        switch (phase)
        {
            case Phase.Waiting:
                Roll();
                break;
            case Phase.Rolling when train.win:
                GridView?.toyTrain?.EnterStation();
                Enter(Phase.Entering, TrainSpeed.TimeToEnter(train.trainCarriages.Count));
                break;
            default:
                Arrive();
                break;
        }
    }

    private void Enter(Phase phase, float seconds) => (this.phase, timeLeft) = (phase, seconds);

    /// <summary>Cells stay closed until the train has passed.</summary>
    private void Roll()
    {
        var grid = Controller.level.currGrid;
        var paths = train.trainCarriages.Select(static _ => new List<CellModel>()).ToList();
        do
        {
            // Places are noted before each step, so a path starts with the cell the carriage stood
            // in. Two calls that return true give three cells, and Count - 1 is the length of the
            // roll.
            foreach (var (path, carriage) in paths.Zip(train.trainCarriages)) path.Add(grid.GetCellAt(carriage.position)!);
        }
        while (train.MoveTrainFordwardOneCell());
        GridView?.toyTrain?.BeginRoll(paths);
        // The last of three carriages is two gaps behind the first, hence Count - 1. Time to stop
        // is added only for a train that does not drive in. There must be at least one carriage,
        // as paths[0] is read.
        Enter(Phase.Rolling, TrainSpeed.TimeBetweenCarriages * (paths.Count - 1) + TrainSpeed.TimeFor(paths[0].Count - 1, !train.win) + (train.win ? 0 : TrainSpeed.TimeToStop));
    }

    private void Arrive()
    {
        train.ClearLockedCells();
        if (train.win) Engine.CollectTrain();
        Done();
    }
}
