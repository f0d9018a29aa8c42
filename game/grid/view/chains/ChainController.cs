using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Shows the chains of a board: one view between each two cells that a chain joins, and one on each of its cells.</summary>
public sealed class ChainController
{
    private const string ChainViewResource = "Level/Obstacles/Chain";

    /// <summary>Nearer than what lies on the cells.</summary>
    private const float LinkDepth = -0.1f;

    /// <summary>Chains that lie run below the faces of the pieces, those that hang beside them.</summary>
    private static readonly Vector2 BelowFaces = new(0, -0.27f), BesideFaces = new(-0.34f, 0);

    /// <summary>Cells by which a piece lies nearer to the lock, so that its rings meet those of the links.</summary>
    private const float Back = 0.25f;

    /// <summary>By twice their place, so that those between two cells have whole numbers too.</summary>
    private readonly Dictionary<GridPosition, ChainView> chainViews = [];

    private GridModel? grid;

    public void Init(GridModel grid, Transform chainParent)
    {
        this.grid = grid;
        foreach (var link in grid.chainLinks)
        {
            Add(link, GetChainKey(link.from, link.to), LinkDepth, connected: true);
            Add(link, GetChainKey(link.to, link.to), 0, connected: false);
        }

        void Add(ChainLink link, GridPosition key, float depth, bool connected)
        {
            if (chainViews.ContainsKey(key) || AssetUtility.InstantiatePrefab(ChainViewResource)?.Get<ChainView>() is not { } view) return;
            view.Transform.SetParent(chainParent, keepWorld: false);
            var way = new Vector2(link.to.col - link.from.col, link.to.row - link.from.row);
            var place = new Vector2(key.col / 2f, key.row / 2f) + (link.isUpright ? BesideFaces : BelowFaces) - (connected ? 0 : Back) * way;
            view.Transform.LocalPosition = new(place.X, place.Y, depth);
            view.Transform.LocalScale = Vector3.One;
            view.Init(link.color, link.isUpright, connected);
            view.Lead(way, grid.chainLinks.Count(other => other.from == link.to || other.to == link.to) == 1);
            chainViews[key] = view;
        }
    }

    public IReadOnlyCollection<CellModel> GetConnectedObstacles(ElementModel lockElement) => grid?.GetConnectedObstacles(lockElement) ?? [];

    public static bool VerifyChainObstacle(CellModel cell) => cell.obstacle is { type: ObstacleType.Chain };

    /// <summary>Between two cells, or on one when both are the same.</summary>
    public ChainView? GetChainViewByPos(GridPosition pos1, GridPosition pos2) => chainViews.GetValueOrDefault(GetChainKey(pos1, pos2));

    private static GridPosition GetChainKey(GridPosition pos1, GridPosition pos2) => pos1.Add(pos2.row, pos2.col);
}
