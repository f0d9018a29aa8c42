namespace Velvet.GridCore;

/// <summary>Cotton candy grows over a neighbour.</summary>
public sealed class SprawlCottonCmd(CellModel targetCell) : BaseCommand
{
    private const string Growth = "Effects/Particle/CottonCandy/CottonCandy_still";
    private const float GrowthTime = 0.45f;
    private const float EffectTime = 1.6f;

    private Element? oldView;
    private CottonGrowth? growth;
    private float timeCount;

    public override void Start()
    {
        SoundManager_N.Instance?.SprawlCotton();
        oldView = GridView?.GetElement(targetCell.element);
        if (GridView is { } grid && Engine.grid.cornerModel is { } corners) growth = new(grid, corners.itemChecker, targetCell, GrowthTime);
        var cotton = Engine.CoverWithCotton(targetCell);
        GridView?.AddElement(cotton);
        EffectController.current?.ShowEffectAndDestroy(Growth, targetCell.row, targetCell.col, 0, EffectTime);
    }

    public override void Update(float deltaTime)
    {
        timeCount += deltaTime;
        if (timeCount >= GrowthTime) Done();
    }

    protected override void Done()
    {
        growth?.End();
        GridView?.DestroyItem(oldView, true);
        GridView?.cornerItemGrid?.RefreshViews(new(targetCell.row, targetCell.col, 1, 1));
        base.Done();
    }
}
