/*
 * Splits a fish into at most two, which hit their targets 0.9 seconds after release. Start shows
 * the hit, the first Update calls Release to pick and mark the targets, and later ones fade the
 * views and count down until OnFishArrived has run for each target. The static Targets is shared
 * by these commands and holds the marks between release and landing. Done turns a fish marked
 * notElim into a jelly before it ends the command.
 */
namespace Velvet.GridCore;

/// <summary>A fish parts in two, which fly to what is wanted most.</summary>
public sealed partial class ElimFishCmd : BaseCommand
{
    private const int Fish = 2;
    private const float FlightTime = 0.9f;

    private static readonly FlightTargets Targets = new();

    private readonly GridModel gridModel = Controller.level.currGrid;
    private readonly ElementModel element;
    private readonly Element? elementView;
    /// <summary>
    /// Where the fish was when the command was made. It goes to the ranking and to the hits as well
    /// as to the look of the fish, and may be null.
    /// </summary>
    private readonly CellModel? cell;
    private readonly List<TargetFinder> targetFinders;
    private readonly List<CellModel> targets = [];
    private float timeLeft;
    private bool isReleased;

    public ElimFishCmd(ElementModel element, List<TargetFinder> finders)
    {
        (this.element, targetFinders) = (element, finders);
        elementView = GridView?.GetElement(element);
        cell = gridModel.GetCellAt(element.position);
    }

    public static void ClearFishMarkedCells() => Targets.Clear();

    public override void Start()
    {
        if (elementView != null && element.hp != element.lastHp) elementView.OnHPChange();
        // A fish marked notElim keeps its cells open here, as it stays until Done replaces it.
        if (!element.notElim) Engine.SetCellRecvDelayTime(element.range, GameConfig.ELIMINATE_TIME);
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        if (!isReleased)
        {
            Release();
            return;
        }
        FadeAtEdges();
        timeLeft -= deltaTime;
        if (timeLeft > 0) return;
        foreach (var target in targets) OnFishArrived(target);
        Done();
    }

    /// <summary>An obstacle held the fish: it stays there as a jelly.</summary>
    protected override void Done()
    {
        if (element.notElim)
        {
            // Cleared first, so the flag is no longer set when the engine replaces the piece.
            element.notElim = false;
            Engine.ReplaceElement(element, ElementModel.CreateJelly(element.color), true, true);
        }
        base.Done();
    }

    /// <summary>
    /// Either one is enough: a cell whose obstacle does not qualify can still be chosen for its
    /// element.
    /// </summary>
    public static bool VerifyEligibleFishTarget(CellModel cell) =>
        cell.obstacle is { isDead: false, isElimLocked: false, isElimByBomb: true }
        || cell.element is { isDead: false, isElimLocked: false, isElimByBomb: true, isReadyToTrigger: false };

    private void Release()
    {
        isReleased = true;
        // With no cells the time left stays at zero and the targets empty, so the next Update hits
        // nothing and ends the command.
        if (Engine.GetActiveCells(gridModel, VerifyEligibleFishTarget, true, int.MaxValue) is not { } cells) return;
        // A single cell in the ranking means a single fish, as no target is given twice to fill
        // up.
        targets.AddRange(Targets.Rank(cells, targetFinders, cell).Take(Fish));
        timeLeft = FlightTime;
        foreach (var target in targets)
        {
            Targets.Mark(target);
            ShowFlight(target);
        }
        Effects?.ShowEffectAndDestroy("Effects/Particle/cloverB/cloverB_split", element.row, element.col, 0, 1);
    }

    /// <summary>The camera may have gone on meanwhile.</summary>
    private void OnFishArrived(CellModel target)
    {
        // Comes before the check, so the mark is lifted even when the cell is no longer active and
        // the hit is dropped.
        Targets.Land(target);
        if (!gridModel.IsActiveCell(target)) return;
        Engine.EliminateCell(target, ElimSource.Bomb, false, cell, null);
        Engine.StartSideEliminate();
        Effects?.ShowEffectAndDestroy("Effects/Particle/cloverB/cloverB_break", target.row, target.col, 0, 1);
    }
}
