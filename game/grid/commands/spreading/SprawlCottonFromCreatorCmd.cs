/*
 * Covers the target cell with cotton in the model at Start, while the views follow in stages.
 * Launch lets one adjacent creator play its blowing animation, and the new view plays its own in
 * front of the old one. When the time is up, Done hides the new view, destroys the old one and
 * refreshes the corner grid at that cell.
 */
namespace Velvet.GridCore;

/// <summary>A machine blows cotton candy over a neighbour.</summary>
public sealed class SprawlCottonFromCreatorCmd(CellModel targetCell) : BaseCommand
{
    private const float LaunchTime = 1;
    private const float InFront = -0.1f;

    private Element? creator;
    private Element? oldView;
    private Element? newView;
    private float time = LaunchTime;

    public override void Start()
    {
        Launch();
        // Looked up before the cell is covered, so that Done can still remove the view of what was
        // there.
        oldView = GridView?.GetElement(targetCell.element);
        var cotton = Engine.CoverWithCotton(targetCell);
        newView = GridView?.AddElement(cotton);
        if (newView is null) return;
        newView.Transform.LocalPosition = newView.Transform.LocalPosition.WithZ(InFront);
        newView.Owner.Active = true;
        newView.ShowAnim("cotton_generate", false);
        // Until its first frame it would be seen whole.
        newView.anim?.LateRefresh();
    }

    public override void Update(float deltaTime)
    {
        time -= deltaTime;
        if (time < 0) Done();
    }

    protected override void Done()
    {
        base.Done();
        creator?.ShowStillAnim();
        if (newView is not null) newView.Owner.Active = false;
        GridView?.DestroyItem(oldView, true);
        GridView?.cornerItemGrid?.RefreshViews(new(targetCell.row, targetCell.col, 1, 1));
    }

    /// <summary>Any of the machines beside the cell.</summary>
    private void Launch()
    {
        // A random start that wraps round looks at each side once at most: with 4 sides and a
        // start of 3 the order is 3, 0, 1, 2.
        var first = RandomSource.Range(0, Engine.SIDE_DIRECTIONS.Length);
        for (var i = 0; i < Engine.SIDE_DIRECTIONS.Length; i++)
        {
            var direction = Engine.SIDE_DIRECTIONS[(first + i) % Engine.SIDE_DIRECTIONS.Length];
            var beside = Engine.grid.GetCellByDirection(targetCell.row, targetCell.col, direction);
            if (beside is not { element.type: ElementType.CottonCandyCreator }) continue;
            creator = GridView?.GetElement(beside.element);
            // The direction leads from the cell to the machine, so its negative is the way the
            // machine blows.
            creator?.ShowAnim("launch" + ItemView.GetDirectionalName(-direction, true), false);
            return;
        }
    }
}
