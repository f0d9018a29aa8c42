namespace Velvet.GridCore;

/// <summary>A fish parts in two, which fly to what is wanted most.</summary>
public sealed partial class ElimFishCmd : BaseCommand
{
    private const int Fish = 2;
    private const float FlightTime = 0.9f;
    private const float CloseTime = 0.334f;

    private static readonly FlightTargets Targets = new();

    private readonly GridModel _gridModel = Controller.level.currGrid;
    private readonly ElementModel _element;
    private readonly Element? _elementView;
    private readonly CellModel? _cell;
    private readonly List<TargetFinder> _targetFinders;
    private readonly List<CellModel> _targets = [];
    private float _timeLeft;
    private bool _isReleased;

    public ElimFishCmd(ElementModel element, List<TargetFinder> finders)
    {
        (_element, _targetFinders) = (element, finders);
        _elementView = GridView?.GetElement(element);
        _cell = _gridModel.GetCellAt(element.position);
    }

    public static void ClearFishMarkedCells() => Targets.Clear();

    public override void Start()
    {
        if (_elementView != null && _element.hp != _element.lastHp) _elementView.OnHPChange();
        if (!_element.notElim) Engine.SetCellRecvDelayTime(_element.range, CloseTime);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (!_isReleased)
        {
            Release();
            return;
        }
        FadeAtEdges();
        _timeLeft -= deltaTime;
        if (_timeLeft > 0) return;
        foreach (var target in _targets) Arrive(target);
        Done();
    }

    /// <summary>An obstacle held the fish: it stays there as a jelly.</summary>
    protected override void Done()
    {
        if (_element.notElim)
        {
            _element.notElim = false;
            Engine.ReplaceElement(_element, ElementModel.CreateJelly(_element.color), true, true);
        }
        base.Done();
    }

    public static bool VerifyEligibleFishTarget(CellModel cell) =>
        cell.obstacle is { isDead: false, isElimLocked: false, isElimByBomb: true }
        || cell.element is { isDead: false, isElimLocked: false, isElimByBomb: true, isReadyToTrigger: false };

    private void Release()
    {
        _isReleased = true;
        if (Engine.GetActiveCells(_gridModel, VerifyEligibleFishTarget, true, int.MaxValue) is not { } cells) return;
        _targets.AddRange(Targets.Rank(cells, _targetFinders, _cell).Take(Fish));
        _timeLeft = FlightTime;
        foreach (var target in _targets)
        {
            Targets.Mark(target);
            ShowFlight(target);
        }
        Effects?.ShowEffectAndDestroy("Effects/Particle/cloverB/cloverB_split", _element.row, _element.col, 0, 1);
    }

    /// <summary>The camera may have gone on meanwhile.</summary>
    private void Arrive(CellModel target)
    {
        Targets.Land(target);
        if (!_gridModel.IsActiveCell(target)) return;
        Engine.EliminateCell(target, ElimSource.Bomb, false, _cell, null);
        Engine.StartSideEliminate();
        Effects?.ShowEffectAndDestroy("Effects/Particle/cloverB/cloverB_break", target.row, target.col, 0, 1);
    }
}
