namespace Velvet.GridCore;

/// <summary>Cotton candy grows over a neighbour.</summary>
public sealed class SprawlCottonCmd(CellModel targetCell) : BaseCommand
{
    private const string Growth = "Effects/Particle/CottonCandy/CottonCandy_still";
    private const float EffectTime = 1.6f;

    /// <summary>Cells in a second.</summary>
    internal const float MOVE_SPEED = 2;

    /// <summary>The neighbours in the order in which they count: up, right, down, left.</summary>
    private static readonly Vector2[] Sides = [new(0, 1), new(1, 0), new(0, -1), new(-1, 0)];

    /// <summary>From how many sides the foam comes.</summary>
    public enum SprawlType
    {
        Single = 1,
        Double,
        Third,
        Full,
    }

    private Element? oldView;
    private CottonGrowth? growth;
    private float timeLeft;

    public override void Start()
    {
        Sound?.SprawlCotton();
        var cotton = ConnectedCotton();
        var type = (SprawlType)cotton.Count;
        timeLeft = (CottonGrowth.WayOf(type) - CottonGrowth.StartOffset) / MOVE_SPEED;
        oldView = GridView?.GetElement(targetCell.element);
        var cover = Engine.CoverWithCotton(targetCell);
        GridView?.AddElement(cover);
        if (GridView is { } grid && Engine.grid.cornerModel is { } corners)
        {
            growth = new(grid, corners, type);
            growth.Fill(targetCell, cotton);
        }
        Effects?.ShowEffectAndDestroy(Growth, targetCell.row, targetCell.col, 0, EffectTime);
    }

    public override void Update(float deltaTime)
    {
        timeLeft -= deltaTime;
        if (timeLeft <= 0) Done();
    }

    protected override void Done()
    {
        growth?.End();
        GridView?.DestroyItem(oldView, true);
        GridView?.cornerItemGrid?.RefreshViews(new(targetCell.row, targetCell.col, 1, 1));
        base.Done();
    }

    /// <summary>The cotton beside the cell. Of two that only face each other the first one grows.</summary>
    private List<CellModel> ConnectedCotton()
    {
        var cotton = new List<CellModel>();
        foreach (var direction in Sides)
        {
            if (Engine.grid.GetActiveCellByDirection(targetCell.row, targetCell.col, direction) is { element.isCottonCandy: true } cell) cotton.Add(cell);
        }
        if (cotton is [var first, var second] && (first.row == second.row || first.col == second.col)) cotton.Remove(second);
        return cotton;
    }
}
