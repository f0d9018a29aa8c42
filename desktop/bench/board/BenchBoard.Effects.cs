/*
 * Carries out the tool chosen for a cell: breaking it, blasting a group of cells, or sending
 * something to the panel. A blast picks its cells at once and breaks them later, in a wave from
 * the centre. Flights move an object under the effects parent, steer it along a named curve and
 * raise the counter only on arrival. Short effects go back to the pool after a set time.
 */
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.Desktop.Bench;

/// <summary>Blasts, and flights to the counters of the panel.</summary>
internal sealed partial class BenchBoard
{
    private const string DustPath = "Effects/Particle/brick_change/brick_move";
    private const string RowPath = "Effects/Particle/explode_striped_zel/zha_heng";
    private const string ColumnPath = "Effects/Particle/explode_striped_zel/zha_shu";
    private const string SquarePath = "Effects/Particle/explode_striped_zel/zha_5x5_z";
    private const string ColourPath = "Effects/Particle/Color_ColorBomb_zel/ColorBomb_ColorBomb_2";
    private const string GoalTailPath = "Effects/Particle/target/target_flying";
    private const string GoalArrivedPath = "Effects/Particle/target/arrived_target";
    private const string CoinPath = "Effects/Skel/Gold";
    private const string CoinTailPath = "Effects/Particle/Gold/Gold_flying";
    private const string CoinArrivedPath = "Effects/Particle/Gold/Gold_arrived";

    /// <summary>How long a blast needs from one cell to the next.</summary>
    private const float BlastStep = 0.03f;
    private const float FlightTime = 0.8f;
    private const float CoinScale = 0.35f;

    /// <summary>
    /// Its local space has to match that of the pieces, because PlaceOf gives local positions for
    /// both.
    /// </summary>
    private SceneObject effects = null!;

    private void Use(BoardTool tool, int x, int y)
    {
        switch (tool)
        {
            case BoardTool.Break: Break(x, y); break;
            case BoardTool.Row: Blast(RowPath, x, y, (_, other) => other == y); break;
            case BoardTool.Column: Blast(ColumnPath, x, y, (other, _) => other == x); break;
            // Distances of 0 to 2 pass, which makes 5 by 5 cells, or fewer at the border, as only
            // cells of the board are tried.
            case BoardTool.Square: Blast(SquarePath, x, y, (a, b) => Math.Abs(a - x) < 3 && Math.Abs(b - y) < 3); break;
            // An empty cell starts no blast, and empty cells elsewhere never match, since their
            // colour is null.
            case BoardTool.Colour when cells[x, y] is { } jelly: Blast(ColourPath, x, y, (a, b) => cells[a, b]?.Colour == jelly.Colour); break;
            case BoardTool.Goal: Collect(x, y); break;
            case BoardTool.Coin: PayOut(x, y); break;
        }
    }

    private void Blast(string effect, int x, int y, Func<int, int, bool> isHit)
    {
        Show(effect, PlaceOf(x, y), 1.5f);
        for (var a = 0; a < Side; a++)
        {
            for (var b = 0; b < Side; b++)
            {
                if (!isHit(a, b)) continue;
                // The delayed call needs copies of its own: a for loop has one variable for all
                // its rounds, so a and b would have moved on by the time it runs.
                var (column, row) = (a, b);
                // The larger of the two distances sets the delay: from (2, 3), the cell (5, 4) is
                // 3 steps away and breaks after 0.09 seconds. Whatever is in the cell then is
                // broken.
                CallLater(() => Break(column, row), BlastStep * Math.Max(Math.Abs(a - x), Math.Abs(b - y)));
            }
        }
    }

    /// <summary>The jelly itself flies to the goals.</summary>
    private void Collect(int x, int y)
    {
        if (Take(x, y) is { } jelly) Fly(jelly.Item, GoalTailPath, GoalArrivedPath, "ItemFlyCurve1");
    }

    /// <summary>The jelly breaks, and a coin that was in it flies away.</summary>
    private void PayOut(int x, int y)
    {
        // Tested before the break, which may empty the cell; without a jelly there is no coin.
        if (CellOf((x, y)) is null) return;
        Break(x, y);
        var coin = AssetUtility.InstantiatePrefab(CoinPath)!;
        coin.Transform.SetParent(pieces.Transform, keepWorld: false);
        coin.Transform.LocalPosition = PlaceOf(x, y);
        // Has to be set before Fly, which reads the scale and passes it to the flight.
        coin.Transform.LocalScale = new(CoinScale, CoinScale, 1);
        coin.ShowSkelAnim("turn", loop: true);
        Fly(coin, CoinTailPath, CoinArrivedPath, "GoldFlyCurve");
    }

    /// <summary>Lets an object fly to the counter of the present tool, with a tail.</summary>
    private void Fly(SceneObject item, string tailPath, string arrivedPath, string curve)
    {
        // The tool is kept for the whole flight, so that a change of tool on the panel in those
        // 0.8 seconds moves neither the target nor the count.
        var (tool, scale) = (Panel.Tool, item.Transform.LocalScale);
        item.Transform.SetParent(effects.Transform);
        item.Transform.LocalPosition = item.Transform.LocalPosition.WithZ(0);
        item.Add(AssetUtility.InstantiatePrefab(tailPath)!);
        // Comes after the tail is added, so that its renderers are raised above the grid as well.
        foreach (var renderer in item.GetAllBelow<Renderer>()) renderer.SortingLayer = SortingLayers.Find("AboveGrid");

        // The panel's place is brought into the space of the effects parent, where the item now
        // is, so the difference of the two is the way to fly.
        var target = effects.Transform.PointToLocal(Panel.PlaceOf(tool));
        var way = target - item.Transform.LocalPosition;
        var flight = new AnimCurveInfo(item, way.X, way.Y, scale.X, scale.Y, FlightTime);
        flight.endCallBack = () =>
        {
            AssetUtility.PoolDestroy(item);
            Show(arrivedPath, target, 1);
            Panel.Count(tool);
        };
        AnimCurveManager.current!.CurveFlyTo(flight, curve);
    }

    private void Show(string path, Vector3 at, float seconds)
    {
        // An effect that cannot be loaded is left out, and the game goes on.
        if (AssetUtility.InstantiatePrefab(path) is not { } effect) return;
        effect.Transform.SetParent(effects.Transform, keepWorld: false);
        effect.Transform.LocalPosition = at.WithZ(0);
        AssetUtility.PoolDestroy(effect, seconds);
    }
}
