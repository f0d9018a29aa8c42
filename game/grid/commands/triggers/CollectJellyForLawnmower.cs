/*
 * Flies a copy of the jelly to the lawnmower and charges the lawnmower when the flight time is up.
 * Start builds only the display and gives up where a view is lacking. Update counts flightTime by
 * itself, so Done adds the charge in either case, and Land, called at the end of the flight, deals
 * with the copy alone.
 */
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>A jelly flies into its lawnmower.</summary>
public sealed class CollectJellyForLawnmower(ElementModel jelly, ElementModel lawnmower) : BaseCommand
{
    /// <summary>The squared distance in cells at which a flight takes longest.</summary>
    private const float Far = 120;

    private readonly float flightTime = FlightTime(lawnmower.col - jelly.col, lawnmower.row - jelly.row);
    private float timeCount;

    public override void Start()
    {
        if (GridView is not { } grid || grid.GetElement(lawnmower) is not ElementLawnmower target) return;
        if (AssetUtility.CreateElement(jelly, false) is not { } copy) return;
        copy.Transform.HangIn(target.Transform.Parent, new(jelly.col, jelly.row, grid.GetZBetweenItemTopAndEffect()));
        copy.SetSortingLayer(GridDisplayData.AboveGrid_SortingLayer);
        copy.Owner.SetSortingOrder(GridDisplayData.SortingOrder_Flying_Element_For_Lawnmower);
        var way = new Vector2(lawnmower.col - jelly.col, lawnmower.row - jelly.row) + (Vector2)target.jellyFlyOffset;
        EffectController.Fly(
            new(copy.Owner, way.X, way.Y, copy.Transform.LocalScale.X, copy.Transform.LocalScale.Y, flightTime) { endCallBack = () => Land(grid, copy) },
            "LawnmowerCollectJellyCurve");
    }

    public override void Update(float deltaTime)
    {
        // Keeps a further call from charging the lawnmower twice.
        if (isDone) return;
        timeCount += deltaTime;
        if (timeCount >= flightTime) Done();
    }

    public override string ToString() => nameof(CollectJellyForLawnmower);

    protected override void Done()
    {
        // An invincible lawnmower still gets its charge, but its view gets no target.
        if (!lawnmower.isInvincible && GridView?.GetElement(lawnmower) is ElementLawnmower view) view.AddTarget();
        lawnmower.AddCharge();
        GridView?.ShakeCurtain(Engine.grid.GetCellAt(lawnmower.position));
        base.Done();
    }

    private static void Land(Grid grid, Element copy)
    {
        // Undoes the sorting that Start set for the flight before the copy is handed over to be
        // destroyed.
        copy.SetSortingLayer("Default");
        copy.Owner.SetSortingOrder(0);
        grid.DestroyItem(copy, true);
    }

    /// <summary>
    /// Squared distance 1 gives the shortest time and 120 the longest: 5 columns and 3 rows make
    /// 34, and 33 / 119 is about 0.28 of the way between.
    /// </summary>
    private static float FlightTime(int columns, int rows) => Numbers.Lerp(
        ElementLawnmower.FLY_TIME_MIN, ElementLawnmower.FLY_TIME_MAX, (columns * columns + rows * rows - 1) / (Far - 1));
}
