using Velvet.Actions;
using Velvet.Assets;

namespace Velvet.GridCore;

/// <summary>Cotton that flows into a cell out of each neighbour that has some.</summary>
internal sealed class CottonGrowth
{
    private const float SizeAtFirst = 0.75f;

    /// <summary>Cells from the head of a bud to its tail, which keeps in touch with the neighbour.</summary>
    private const float Length = 0.5f;

    /// <summary>One cell alone: what its corners show, and where they are.</summary>
    private static readonly (int Id, Vector2 Place)[] Corners = [(2, (-0.5f, -0.5f)), (1, (0.5f, -0.5f)), (8, (-0.5f, 0.5f)), (4, (0.5f, 0.5f))];

    private readonly List<SceneObject> buds = [];

    public CottonGrowth(Grid grid, CornerItemChecker cotton, CellModel target, float time)
    {
        foreach (var direction in Engine.SIDE_DIRECTIONS)
        {
            if (!cotton.VerifyCornerItem(target.row + (int)direction.Y, target.col + (int)direction.X)) continue;
            var bud = new SceneObject("Bud");
            AddCell(bud.Transform, cotton, Vector2.Zero);
            AddCell(bud.Transform, cotton, direction * Length);
            bud.Transform.HangIn(grid.GetHolder(GridHolderType.Foams), new Vector2(target.col, target.row) + direction * Length);
            bud.Transform.LocalScale = new(SizeAtFirst, SizeAtFirst, 1);
            bud.RunActions(new JxEaseSineOut(new JxSpawn(new JxMoveTo(time, new(target.col, target.row, 0)), new JxScaleTo(time, Vector3.One))));
            buds.Add(bud);
        }
    }

    public void End() => buds.ForEach(static bud => AssetUtility.PoolDestroy(bud));

    private static void AddCell(Transform bud, CornerItemChecker cotton, Vector2 middle)
    {
        foreach (var (id, place) in Corners)
        {
            if (cotton.CreateCornerItem(id) is not { } corner) continue;
            corner.Transform.HangIn(bud, middle + place);
        }
    }
}
