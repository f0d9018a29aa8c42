/*
 * Lets one kind of piece come in a round based on a swap, within limits per round, in total and on
 * the board, as long as none of its kind was lost. Grid events first collect the pieces a swap
 * touches in affectedElements; OnSuccessfulSwitch then turns them into
 * prototypeEliminatedThisRound, which IsConditionMet reads. With continuesElimStop the set lives
 * on until the grid is stable, and side eliminations can still raise the flag; without it the set
 * is emptied at the successful switch. OnDestroy has to end the bindings that the constructor
 * makes.
 */
using JxCore;

namespace Velvet.GridCore;

/// <summary>A piece that comes after a swap, unless the swap eliminated one of its kind.</summary>
public sealed class GenerateConditionElim : IGenerateCondition
{
    public const string ON_SWITCH_MATCH = "OnSwitchMatch";
    public const string ON_GRID_STABLE = "OnGridStable";
    public const string ON_START_SIDE_ELIM = "OnStartSideEliminate";

    private readonly ElementPrototype prototype;
    private readonly int maxGenerateCountPerRound;
    private readonly int maxGenerateCountTotal;
    private readonly int maxOnBoardCount;
    private readonly bool continuesElimStop;
    private readonly ElementPrototypeHelper epHelper;
    private readonly ItemGenerateCounter counter;
    private readonly HashSet<ElementModel> affectedElements = [];
    private bool prototypeEliminatedThisRound;

    internal GenerateConditionElim(ItemGenerateConditionElimConfig conf, ElementPrototypeHelper epHelper, ItemGenerateCounter counter)
    {
        (this.epHelper, this.counter) = (epHelper, counter);
        prototype = epHelper.GetSharedPrototype(conf.element);
        counter.RegisterCountsOnBoard(prototype);
        (maxGenerateCountPerRound, maxGenerateCountTotal, maxOnBoardCount) = (conf.maxGenePerRound, conf.maxGeneTotal, conf.maxOnBoard);
        continuesElimStop = conf.continuesElimStop;
        ModelBinder.BindProp(ON_SWITCH_MATCH, OnSwitchMatch);
        ModelBinder.BindProp(ON_START_SIDE_ELIM, OnStartSideEliminate);
        ModelBinder.BindProp(ON_GRID_STABLE, OnGridStable);
        ModelBinder.BindProp(nameof(ModelPropKey.SuccessfulSwitch), OnSuccessfulSwitch);
    }

    public bool Setup(bool startDone, bool basedOnSwap) => basedOnSwap;

    public bool IsConditionMet()
    {
        if (counter.RoundCount(prototype) >= maxGenerateCountPerRound || counter.TotalCount(prototype) >= maxGenerateCountTotal) return false;
        if (counter.BoardCount(prototype) >= maxOnBoardCount || prototypeEliminatedThisRound) return false;
        // Takes up the place at once, so the next check already sees the raised count. A true
        // result therefore changes state: asking just to look would use up room under
        // maxOnBoardCount.
        counter.RaiseBoardCount(prototype);
        return true;
    }

    public ElementPrototype? GenerateElementPrototype(GridPosition pos) => epHelper.Spawnable(prototype);

    public int GetPriority() => ItemGenerator.CON_ITEM_ELIM;

    public void OnDestroy()
    {
        // Key and handler have to be the same pairs as in the constructor; a binding added there
        // needs its counterpart here.
        ModelBinder.UnbindProp(ON_SWITCH_MATCH, OnSwitchMatch);
        ModelBinder.UnbindProp(ON_START_SIDE_ELIM, OnStartSideEliminate);
        ModelBinder.UnbindProp(ON_GRID_STABLE, OnGridStable);
        ModelBinder.UnbindProp(nameof(ModelPropKey.SuccessfulSwitch), OnSuccessfulSwitch);
    }

    private void OnSwitchMatch(object? change)
    {
        if (change is not IEnumerable<MatchInfo> matches || LevelController.Current?.level?.currGrid is not { } grid) return;
        foreach (var match in matches)
        {
            foreach (var cell in match.matchCells) AddWithNeighbours(grid, cell);
        }
    }

    /// <summary>
    /// Neighbours are taken in too, so a piece that dies beside a match counts although it is in no
    /// match itself. A cell without a piece, or a step to where no active cell is, adds nothing.
    /// </summary>
    private void AddWithNeighbours(GridModel grid, CellModel cell)
    {
        if (cell.element is { } element) affectedElements.Add(element);
        foreach (var step in Engine.SIDE_DIRECTIONS)
        {
            if (grid.GetActiveCellAt(cell.row + (int)step.Y, cell.col + (int)step.X)?.element is { } neighbour) affectedElements.Add(neighbour);
        }
    }

    private void OnStartSideEliminate(object? change)
    {
        if (!continuesElimStop || change is not IEnumerable<CellModel> cells) return;
        foreach (var cell in cells)
        {
            if (cell.element is { } element) affectedElements.Add(element);
        }
        // A loss of hp is enough here: a piece that went from 3 to 2 blocks the condition without
        // being dead. Through |= a hit stays in force until the next successful switch.
        foreach (var element in affectedElements) prototypeEliminatedThisRound |= IsOfKind(element) && element.hp < element.lastHp;
    }

    private void OnSuccessfulSwitch(object? change)
    {
        // Without this reset one elimination would block the rounds of all later swaps. The loop
        // then looks only for deaths among the pieces collected so far.
        prototypeEliminatedThisRound = false;
        foreach (var element in affectedElements) prototypeEliminatedThisRound |= IsOfKind(element) && element.isDead;
        if (!continuesElimStop) affectedElements.Clear();
    }

    private void OnGridStable(object? change)
    {
        if (continuesElimStop) affectedElements.Clear();
    }

    private bool IsOfKind(ElementModel element) => prototype.ShallowMatches(element.type, element.color, element.subType);
}
