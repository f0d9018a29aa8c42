using Velvet.Actions;
using Velvet.Assets;
using static Velvet.GridCore.SprawlCottonCmd;

namespace Velvet.GridCore;

/// <summary>Foam that slides into a cell from each corner where cotton touches it. Behind its edge the cotton appears that stays.</summary>
internal sealed class CottonGrowth(Grid grid, CornerItemGridModel corners, SprawlType type)
{
    /// <summary>Foam begins so far inside the cell.</summary>
    public const float StartOffset = 0.1f;

    // Depths, from the back to the front.
    private const float DOUBLE_EXTRA_MASK = 0.01f;
    private const float COMMON_MASKED = -0.01f;
    private const float THIRD_EXTRA_MASK = -0.015f;
    private const float COMMON_FOAM_BLUR = -0.02f;
    private const float MASKED_FOAM_BLUR = -0.021f;

    private const int AllAround = 15;

    private static readonly Material MaterialMask = GridMask.CreateSpriteMask(true, GridMask.MASK_FOAM);
    private static readonly Material MaterialMasked = GridMask.CreateSpriteMask(false, GridMask.MASK_FOAM);
    private static readonly Material MaterialMask2 = GridMask.CreateSpriteMask(true, GridMask.MASK_FOAM_PLUS);
    private static readonly Material MaterialMasked2 = GridMask.CreateSpriteMask(false, GridMask.MASK_FOAM_PLUS);

    /// <summary>The corners of a cell, seen from its middle, and the ids of the cells on the left or right and above or below it there.</summary>
    private static readonly (Vector2 Place, int Beside, int Over)[] Corners =
        [((-0.5f, -0.5f), 1, 8), ((-0.5f, 0.5f), 4, 2), ((0.5f, 0.5f), 8, 1), ((0.5f, -0.5f), 2, 4)];

    private readonly List<SceneObject> effectObjs = [];

    /// <summary>Where foam comes from two or three sides, the first of it could stand out: a mask of its own holds it back.</summary>
    private bool createExtraMask = type is SprawlType.Double or SprawlType.Third;

    /// <summary>How far foam slides along a side of the cell.</summary>
    public static float WayOf(SprawlType type) => type switch
    {
        SprawlType.Third => 0.5f,
        SprawlType.Full => 0.4f,
        _ => 1,
    };

    /// <param name="target">It has its cotton already.</param>
    /// <param name="cotton">Its neighbours that grow.</param>
    public void Fill(CellModel target, IReadOnlyCollection<CellModel> cotton)
    {
        foreach (var (corner, beside, over) in Corners)
        {
            // Away from the cotton on either side.
            var way = corner * -2;
            if (!cotton.Any(cell => cell.col == target.col - (int)way.X)) way = way.WithX(0);
            if (!cotton.Any(cell => cell.row == target.row - (int)way.Y)) way = way.WithY(0);
            if (way == Vector2.Zero) continue;
            var place = new Vector2(target.col, target.row) + corner;
            var id = corners.GetItemID(new((int)(place.Y + 0.5f), (int)(place.X + 0.5f)));
            if (way.X != 0 && way.Y != 0) SlideAcross(place, way, id);
            else SlideAlong(place, way, id, way.X != 0 ? beside : over);
        }
    }

    public void End() => effectObjs.ForEach(static item => AssetUtility.PoolDestroy(item));

    private void SlideAlong(Vector2 place, Vector2 way, int id, int edge)
    {
        var isHeld = type is SprawlType.Double && TakeExtraMask(place);
        // Its round edge covers the straight one of the cotton behind it.
        var depth = isHeld ? MASKED_FOAM_BLUR : COMMON_FOAM_BLUR;
        var foam = Add(CornerItem(edge), place + way * StartOffset, depth, isHeld ? MaterialMasked2 : null);
        foam?.RunActions(MoveTo(place, way, StartOffset, WayOf(type), depth));
        Uncover(place, way, id, 0.6f);
    }

    /// <summary>From the corner between two sides: a broad edge that ends as a round one.</summary>
    private void SlideAcross(Vector2 place, Vector2 way, int id)
    {
        var isHeld = type is SprawlType.Third && TakeExtraMask(place);
        var (broad, round) = (type, isHeld) switch
        {
            (SprawlType.Double, _) => (0.5f, 0.22f),
            (SprawlType.Third, false) => (0.4f, 0.1f),
            (SprawlType.Third, true) => (0.5f, 0),
            _ => (0.3f, 0.1f),
        };
        var depth = isHeld ? MASKED_FOAM_BLUR : COMMON_FOAM_BLUR;
        var foam = Add(AssetUtility.InstantiatePrefab("Level/Foam/FoamBlur"), place + way * StartOffset, depth, isHeld ? MaterialMasked2 : null);
        var mask = Uncover(place, way, id, 0.4f);
        if (foam is null || mask is null) return;
        foam.Transform.LocalAngles = new(0, 0, 45 - MathF.Atan2(way.X, way.Y) * 180 / MathF.PI);
        if (type is not SprawlType.Third || isHeld) Turn(mask, 45);
        var slide = MoveTo(place, way, StartOffset, broad, depth);
        if (isHeld)
        {
            foam.RunActions(slide);
            return;
        }
        foam.RunActions(slide, new JxCallFunc(BecomeRound), MoveTo(place, way, broad, broad + round, depth), new JxCallFunc(Finish));

        void BecomeRound()
        {
            foam.Transform.GetChild(0).Owner.Active = false;
            foam.Transform.GetChild(1).Owner.Active = true;
            if (type is SprawlType.Double) Turn(mask, 0);
        }

        void Finish()
        {
            foam.Active = false;
            Turn(mask, 0);
        }
    }

    /// <summary>Lets the cotton that stays at a corner appear from behind.</summary>
    /// <returns>The mask that moves over it.</returns>
    private SceneObject? Uncover(Vector2 place, Vector2 way, int id, float length)
    {
        var mask = Add(CornerItem(id), place + way * (StartOffset - length), 0, MaterialMask);
        mask?.RunActions(new JxMoveTo((length - StartOffset) / MOVE_SPEED, place));
        Add(CornerItem(id), place, COMMON_MASKED, MaterialMasked);
        return mask;
    }

    private bool TakeExtraMask(Vector2 place)
    {
        if (!createExtraMask) return false;
        createExtraMask = false;
        var (depth, size, turn) = type is SprawlType.Third ? (THIRD_EXTRA_MASK, 1.1f, 0) : (DOUBLE_EXTRA_MASK, 1.414f, 45);
        if (Add(CornerItem(AllAround), place, depth, MaterialMask2) is not { } mask) return false;
        mask.Transform.LocalScale = new(size, size, 1);
        Turn(mask, turn);
        return true;
    }

    private SceneObject? CornerItem(int id) => corners.itemChecker.CreateCornerItem(id);

    private SceneObject? Add(SceneObject? item, Vector2 place, float depth, Material? material)
    {
        if (item is null) return null;
        effectObjs.Add(item);
        item.Transform.HangIn(grid.GetHolder(GridHolderType.Foams), new(place.X, place.Y, depth));
        if (material is null) return item;
        foreach (var part in item.GetAllBelow<SpriteRenderer>(inactiveToo: true)) part.SharedMaterial = material;
        return item;
    }

    private static JxMoveTo MoveTo(Vector2 place, Vector2 way, float from, float to, float depth)
    {
        var end = place + way * to;
        return new((to - from) / MOVE_SPEED, new(end.X, end.Y, depth));
    }

    private static void Turn(SceneObject item, float angle) => item.Transform.LocalAngles = new(0, 0, angle);
}
