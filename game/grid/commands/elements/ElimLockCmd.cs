namespace Velvet.GridCore;

/// <summary>A lock opens: its chains lose their hold one after another, and those that no other lock holds fall.</summary>
public sealed class ElimLockCmd : ElimElementCmd
{
    private readonly GridModel _gridModel = Controller.level.currGrid;
    private readonly HashSet<CellModel> _reached = [];

    /// <summary>Where the movement has come to, and from which side.</summary>
    private List<(CellModel Cell, Vector2 Way)> _front = [];
    private IReadOnlyCollection<CellModel> _chains = [];
    private float _timeCount;
    private float _timeToLink;
    private float _timeToCell;
    private bool _isAtLinks = true;

    public ElimLockCmd(ElementModel element, int targetIndex) : base(element, targetIndex) { }

    public override void Start()
    {
        base.Start();
        if (!_element.isDead) return;
        _chains = _gridModel.GetConnectedObstacles(_element);
        foreach (var cell in _chains)
        {
            if (cell.obstacle is { } chain) chain.hp--;
        }
        // Long chains fall faster.
        var length = Numbers.Clamp01((_chains.Count - 2) / 23f);
        (_timeToLink, _timeToCell) = (0.1f - 0.08f * length, 0.08f - 0.07f * length);
        if (_gridModel.GetCellAt(_element.position) is not { } start) return;
        _reached.Add(start);
        _front.Add((start, default));
    }

    public override void Update(float deltaTime)
    {
        if (isDone) return;
        _timeCount += deltaTime;
        if (_front.Count > 0 && _timeCount <= (_isAtLinks ? _timeToLink : _timeToCell)) return;
        _timeCount = 0;
        if (_isAtLinks) GoOnAlongLinks();
        else ShowOnCells();
        _isAtLinks = !_isAtLinks;
        if (_front.Count == 0) Done();
    }

    protected override void Done()
    {
        foreach (var cell in _chains)
        {
            if (cell is not { HasChain: true, obstacle.isDead: true }) continue;
            cell.RemoveObstacle();
            if (!cell.HasElement()) Engine.SetCellAllowReceive(cell);
        }
        base.Done();
    }

    private void GoOnAlongLinks()
    {
        var next = new List<(CellModel, Vector2)>();
        foreach (var (cell, _) in _front)
        {
            foreach (var way in GridCore.Engine.SIDE_DIRECTIONS)
            {
                if (_gridModel.GetCellByDirection(cell.row, cell.col, way) is not { } neighbour) continue;
                if (_chains.Contains(neighbour) && _reached.Add(neighbour)) next.Add((neighbour, way));
                else if (neighbour.element is not { type: ElementType.Lock }) continue;
                Show(cell, neighbour, way, neighbour is { HasChain: true, obstacle.isDead: true });
            }
        }
        _front = next;
    }

    private void ShowOnCells()
    {
        foreach (var (cell, way) in _front) Show(cell, cell, way, cell.obstacle is { isDead: true });
    }

    private static void Show(CellModel from, CellModel to, Vector2 way, bool breaks)
    {
        if (GridView?.chainController?.GetChainViewByPos(from.pos, to.pos) is not { } link) return;
        var isForward = way.Y < 0 || way.X > 0;
        if (breaks) link.PlayBreakAnim(isForward);
        else link.PlayShakeAnim(isForward);
    }
}
