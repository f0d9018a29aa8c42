/*
 * Takes one hp from the chains connected to a dead lock, then shows the effect spreading outwards
 * from the lock's cell as a breadth-first wave. Update alternates between the links leading out of
 * the front and the cells just reached, until a link step finds no further chain. The model
 * changes at both ends: hp drops in Start, but dead chains stay in their cells until Done. A lock
 * that survives has an empty front and finishes at the first Update.
 */
namespace Velvet.GridCore;

/// <summary>A lock opens: its chains lose their hold one after another, and those that no other lock holds fall.</summary>
public sealed class ElimLockCmd : ElimElementCmd
{
    private readonly GridModel gridModel = Controller.level.currGrid;
    private readonly HashSet<CellModel> reached = [];

    /// <summary>Where the movement has come to, and from which side.</summary>
    private List<(CellModel Cell, Vector2 Way)> front = [];
    private IReadOnlyCollection<CellModel> chains = [];
    private float timeCount;
    /// <summary>
    /// Seconds before a link step and, below, before a cell step: 0.1 and 0.08 for up to 2 chains,
    /// 0.02 and 0.01 from 25 on.
    /// </summary>
    private float timeToLink;
    private float timeToCell;
    private bool isAtLinks = true;

    public ElimLockCmd(ElementModel element, int targetIndex) : base(element, targetIndex) { }

    public override void Start()
    {
        base.Start();
        if (!_element.isDead) return;
        chains = gridModel.GetConnectedObstacles(_element);
        foreach (var cell in chains)
        {
            if (cell.obstacle is { } chain) chain.hp--;
        }
        // Long chains fall faster.
        var length = Numbers.Clamp01((chains.Count - 2) / 23f);
        (timeToLink, timeToCell) = (0.1f - 0.08f * length, 0.08f - 0.07f * length);
        if (gridModel.GetCellAt(_element.position) is not { } start) return;
        reached.Add(start);
        front.Add((start, default));
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        timeCount += deltaTime;
        // An empty front skips the wait, so a command with nothing to show ends at once. Otherwise
        // an update makes one step at most, and time left over is dropped.
        if (front.Count > 0 && timeCount <= (isAtLinks ? timeToLink : timeToCell)) return;
        timeCount = 0;
        if (isAtLinks) GoOnAlongLinks();
        else ShowOnCells();
        isAtLinks = !isAtLinks;
        if (front.Count == 0) Done();
    }

    protected override void Done()
    {
        foreach (var cell in chains)
        {
            // The chain may be gone by now, or still have hp because another lock holds it; both
            // are passed over.
            if (cell is not { HasChain: true, obstacle.isDead: true }) continue;
            cell.RemoveObstacle();
            // An emptied cell can take new pieces again; one that still has an element is left as
            // it is.
            if (!cell.HasElement()) Engine.SetCellAllowReceive(cell);
        }
        base.Done();
    }

    /// <summary>Two cells of this step may lead to the same next one: each has its link.</summary>
    private void GoOnAlongLinks()
    {
        var next = new List<(CellModel Cell, Vector2 Way)>();
        foreach (var (cell, from) in front)
        {
            foreach (var way in GridCore.Engine.SIDE_DIRECTIONS)
            {
                if (gridModel.GetCellByDirection(cell.row, cell.col, way) is not { } neighbour || reached.Contains(neighbour)) continue;
                var isChain = chains.Contains(neighbour);
                // A neighbouring lock gets its link shaken but does not join the front, so the
                // wave does not pass through it.
                if (!isChain && neighbour.element is not { type: ElementType.Lock }) continue;
                if (isChain && !next.Exists(other => other.Cell == neighbour)) next.Add((neighbour, way));
                // The lock itself lets go, even of a chain that another one still holds.
                Show(cell, neighbour, way, isChain && (from == default || neighbour.obstacle is not { isDead: false }));
            }
        }
        // Cells are marked after the whole step. Marking them inside the loop would hide the
        // second link into a cell that two front cells share.
        reached.UnionWith(next.Select(static step => step.Cell));
        front = next;
    }

    private void ShowOnCells()
    {
        // The same cell at both ends asks for the view on the cell itself, not for a link between
        // two.
        foreach (var (cell, way) in front) Show(cell, cell, way, cell.obstacle is { isDead: true });
    }

    private static void Show(CellModel from, CellModel to, Vector2 way, bool breaks)
    {
        if (GridView?.chainController?.GetChainViewByPos(from.pos, to.pos) is not { } link) return;
        var isForward = way.Y < 0 || way.X > 0;
        if (breaks) link.PlayBreakAnim(isForward);
        else link.PlayShakeAnim(isForward);
    }
}
