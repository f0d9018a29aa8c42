namespace Velvet.GridCore;

/// <summary>Climbers rise by a cell after each move, and new ones come where the first ones were.</summary>
public sealed partial class Engine
{
    private const float ClimberTime = 0.2f;

    private bool MoveClimbers()
    {
        var climbers = ActiveCells().Where(IsFreeClimber).Reverse().ToList();
        foreach (var cell in climbers.Where(static cell => cell.prev is null)) commander.AddCommand(new ExitClimberCmd(cell));
        foreach (var top in climbers.Where(cell => CanClimb(cell) && IsAboveRun(cell.prev!)).ToList()) commander.AddCommand(new MoveClimberCmd(RunBelow(top)));
        return climbers.Count > 0;
    }

    private static bool IsFreeClimber(CellModel cell) => cell is { element.type: ElementType.Climber, obstacle: null };

    private static bool IsAboveRun(CellModel cell) => cell is { HasBubble: false, element.type: not ElementType.Climber };

    private bool CanClimb(CellModel cell) => cell.prev is { moveable: true } above && !board.IsBorderBlock(above, cell);

    /// <summary>The cell that a run of climbers rises into, then the climbers from the top down.</summary>
    private List<CellModel> RunBelow(CellModel top)
    {
        List<CellModel> run = [top.prev!];
        for (var cell = top; cell is not null && board.IsActiveCell(cell) && IsFreeClimber(cell) && CanClimb(cell); cell = cell.next) run.Add(cell);
        return run;
    }

    /// <summary>Adds climbers, up to as many as there were at the start, and no more than the level still asks for.</summary>
    private bool GenerateClimbers()
    {
        var placed = CellsWith(ElementType.Climber)?.Length ?? 0;
        var places = board.climbers.Where(static cell =>
            cell is { moveable: true, element: { IsJellyOrMarkedJelly: true, color: not ElementColor.MagicMirror } }).ToList();
        var count = Math.Min(Math.Min(board.climbers.Count, level.GetRemainTargetClimberNum()) - placed, places.Count);
        if (count <= 0) return false;
        places.RandomShuffle();
        foreach (var cell in places.Take(count))
        {
            var climber = ElementModel.Create(ElementType.Climber, cell.element!.color);
            commander.AddCommand(new JammingTimeCmd(cell.element, climber, ClimberTime, false, JammingTimeCmd.Source.Undefined));
        }
        return true;
    }
}
