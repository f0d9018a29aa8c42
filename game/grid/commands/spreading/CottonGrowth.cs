using Velvet.Actions;
using Velvet.Assets;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Cotton that flows into a cell out of each neighbour that has some.</summary>
internal sealed class CottonGrowth
{
    private const float SizeAtFirst = 0.75f;

    /// <summary>One cell alone: what its corners show, and where they are.</summary>
    private static readonly (int Id, Vector2 Place)[] Corners = [(2, (-0.5f, -0.5f)), (1, (0.5f, -0.5f)), (8, (-0.5f, 0.5f)), (4, (0.5f, 0.5f))];

    private readonly List<SceneObject> buds = [];

    public CottonGrowth(Grid grid, CornerItemChecker cotton, CellModel target, float time)
    {
        foreach (var direction in Engine.SIDE_DIRECTIONS)
        {
            if (!cotton.VerifyCornerItem(target.row + (int)direction.Y, target.col + (int)direction.X)) continue;
            var bud = NewBud(cotton);
            bud.Transform.SetParent(grid.GetHolder(GridHolderType.Foams), keepWorld: false);
            bud.Transform.LocalPosition = new Vector2(target.col, target.row) + direction;
            bud.Transform.LocalScale = new(SizeAtFirst, SizeAtFirst, 1);
            bud.RunActions(new JxSpawn(new JxEaseSineOut(new JxMoveTo(time, new(target.col, target.row, 0))), new JxEaseSineOut(new JxScaleTo(time, Vector3.One))));
            buds.Add(bud);
        }
    }

    public void End() => buds.ForEach(static bud => AssetUtility.PoolDestroy(bud));

    private static SceneObject NewBud(CornerItemChecker cotton)
    {
        var bud = new SceneObject("Bud");
        foreach (var (id, place) in Corners)
        {
            if (cotton.CreateCornerItem(id) is not { } corner) continue;
            corner.Transform.SetParent(bud.Transform, keepWorld: false);
            corner.Transform.LocalPosition = place;
        }
        return bud;
    }
}
