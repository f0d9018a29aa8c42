namespace Velvet.GridCore;

/// <summary>The toy train rolls on by a cell for each ticket. Before its station it drives in and is collected.</summary>
public sealed class TrainRollingCmd : BaseCommand
{
    private const float TimeBeforeRoll = 0.5f;
    private const float TimeToStop = 0.533f;

    private readonly ToyTrainModel _train = Controller.level.currGrid.trainModel;
    private float _timeLeft = TimeBeforeRoll;
    private Phase _phase;

    private enum Phase
    {
        Waiting,
        Rolling,
        Entering,
    }

    public override void Start()
    {
        if (!_train.IsActive()) Done();
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeLeft -= deltaTime;
        if (_timeLeft > 0) return;
        switch (_phase)
        {
            case Phase.Waiting:
                Roll();
                break;
            case Phase.Rolling when _train.win:
                GridView?.toyTrain?.EnterStation();
                Enter(Phase.Entering, TrainSpeed.TimeToEnter(_train.trainCarriages.Count));
                break;
            default:
                Arrive();
                break;
        }
    }

    private void Enter(Phase phase, float seconds) => (_phase, _timeLeft) = (phase, seconds);

    /// <summary>Cells stay closed until the train has passed.</summary>
    private void Roll()
    {
        var grid = Controller.level.currGrid;
        var paths = _train.trainCarriages.Select(static _ => new List<CellModel>()).ToList();
        do
        {
            foreach (var (path, carriage) in paths.Zip(_train.trainCarriages)) path.Add(grid.GetCellAt(carriage.position)!);
        }
        while (_train.MoveTrainFordwardOneCell());
        GridView?.toyTrain?.BeginRoll(paths);
        Enter(Phase.Rolling, TrainSpeed.TimeBetweenCarriages * paths.Count + TrainSpeed.TimeFor(paths[0].Count - 1, !_train.win) + (_train.win ? 0 : TimeToStop));
    }

    private void Arrive()
    {
        _train.ClearLockedCells();
        if (_train.win) Engine.CollectTrain();
        Done();
    }
}
