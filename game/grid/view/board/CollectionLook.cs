/*
 * Works out the template, scale, turn, depth and hidden flag for a CollectionModel. Of asks LookOf
 * for the path and the picture's own size, divides the covered cells by that size, and adds the
 * turn from TurnOf.
 */
namespace Velvet.GridCore;

/// <summary>How a hidden thing is made to cover its cells.</summary>
internal readonly record struct CollectionLook([Names<SceneObject>("Level/")] string Path, Vector3 Scale, float Turn, float Depth, bool IsHidden)
{
    /// <summary>Letters are drawn in shapes of their own: by the ratio of their sides, with the cells that one unit of the picture covers.</summary>
    private static readonly (float Ratio, string Shape, Func<int, float> Scale)[] Letters =
    [
        (1, "1x1", static span => span * 0.2f),
        (2, "1x2", static span => span * 0.5f),
        (3 / 2f, "2x3", static span => span * 0.25f),
        (4 / 3f, "3x4", static _ => 1),
    ];

    public static CollectionLook Of(CollectionModel hidden)
    {
        var (path, size) = LookOf(hidden);
        // Templates stand upright and get their turn separately, so a lying thing swaps its spans:
        // 4 columns by 2 rows count as 2 across and 4 up, which a 1 by 2 picture covers at scale 2
        // by 2.
        var isLying = hidden.dir.X != 0;
        var (across, up) = isLying ? (hidden.rowSpan, hidden.colSpan) : (hidden.colSpan, hidden.rowSpan);
        // For ToyUnicorn LookOf has already given a scale, not a size in cells.
        var scale = hidden.type is CollectionType.ToyUnicorn ? size : new(across / size.X, up / size.Y);
        var isMouse = hidden.type is CollectionType.Mice;
        return new(path, new(scale.X, scale.Y, 1), TurnOf(hidden.dir), isMouse ? 0.2f : 0, isMouse || hidden.type is CollectionType.Antique);
    }

    /// <summary>The template, and the cells that its picture covers by itself.</summary>
    private static (string Path, Vector2 Size) LookOf(CollectionModel hidden)
    {
        var name = hidden.GetResource();
        switch (hidden.type)
        {
            case CollectionType.ToyUnicorn:
                var (low, high) = (Math.Min(hidden.rowSpan, hidden.colSpan), Math.Max(hidden.rowSpan, hidden.colSpan));
                // A span of 2 by 3, either way round, gives 1.5 and so "2x3" at scale 0.5. With no
                // match Find returns a default tuple: the name gets no suffix and the scale is 1.
                var shape = Array.Find(Letters, letter => MathF.Abs((float)high / low - letter.Ratio) < 0.01f);
                var scale = shape.Scale?.Invoke(low) ?? 1;
                return ($"Collections/{name}{shape.Shape}", new(scale, scale));
            case CollectionType.ToyDuck:
                return ($"Collections/{name}", new(3, 3));
            case CollectionType.Mice:
                return ($"Collections/{name}", new(1.63f, 1.63f));
            case CollectionType.Antique:
                return ($"Elements/{name}", new(1.63f, 1.63f));
            default:
                return ($"Collections/{name}", new(1, 2));
        }
    }

    private static float TurnOf(Vector2 way) => DirectionUtil.v2ToDir(way) switch
    {
        Direction.Left => 90,
        Direction.Right => 270,
        Direction.Down => 180,
        _ => 0,
    };
}
