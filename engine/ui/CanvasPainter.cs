/*
 * Walks the tree below a canvas and draws each graphic before its children, so that later siblings
 * land on top. Paint starts the walk, once or once for each depth, and Visit hands fade, cover and
 * depth down by value, so a change reaches descendants but not siblings. The batch, the list of
 * depths and the end mark are static and shared by all canvases, so one Paint must not run within
 * another.
 */
namespace VelvetEngine;

/// <summary>Draws what stands below a canvas, depth first, with the groups, masks and clipping rectangles on the way.</summary>
internal static class CanvasPainter
{
    private static readonly ClippedBatch Clipped = new();
    private static readonly List<int> Depths = [];
    private static Graphic? end;
    /// <summary>
    /// Outlives a call of Paint: canvases painted later draw nothing until End is set again, even
    /// to null.
    /// </summary>
    private static bool hasEnded;

    /// <summary>Drawing ends before this graphic; none draws everything.</summary>
    public static Graphic? End
    {
        set => (end, hasEnded) = (value, false);
    }

    public static void Paint(Canvas canvas, DrawBatch batch)
    {
        Clipped.Begin(batch);
        var state = new State(FadeGroup.AlphaAbove(canvas.Transform), null, null);
        if (!canvas.SortsByDepth)
        {
            Visit(canvas.Transform, canvas, state);
            return;
        }
        // One round for each depth keeps groups, masks and clipping rectangles right.
        FindDepths(canvas);
        foreach (var depth in Depths) Visit(canvas.Transform, canvas, state with { Depth = depth });
    }

    private static void FindDepths(Canvas canvas)
    {
        using var graphics = Rented<Graphic>.List();
        canvas.Owner.GetAllBelow(graphics.Items);
        Depths.Clear();
        foreach (var graphic in graphics.Items)
        {
            // A miss gives the complement of the place to insert at, which keeps the list
            // ascending and free of duplicates: 5, 0, 5 becomes 0, 5.
            var at = Depths.BinarySearch(graphic.Depth);
            if (at < 0) Depths.Insert(~at, graphic.Depth);
        }
    }

    private static void Visit(Transform at, Canvas canvas, State state)
    {
        var owner = at.Owner;
        if (hasEnded || !owner.ActiveInScene || owner.Gone) return;
        Graphic? graphic = null;
        Mask? mask = null;
        ClipArea? area = null;
        var components = owner.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            // Tested before IsOn, because an inner canvas that is switched off must hide its whole
            // subtree.
            if (component is Canvas inner && !ReferenceEquals(inner, canvas) && (inner.IsSortedAlone || !inner.IsOn)) return;
            if (!component.IsOn) continue;
            if (component is Graphic foundGraphic) graphic = foundGraphic;
            else if (component is FadeGroup group) state = state with { Alpha = (end is not null || Camera.TakesStill) && group.IsLeftOutOfStills ? 0 : group.Over(state.Alpha) };
            else if (component is Mask foundMask) mask = foundMask;
            else if (component is ClipArea foundArea) area = foundArea;
        }

        hasEnded = graphic is not null && ReferenceEquals(graphic, end);
        if (hasEnded) return;

        // Uses the cover from above, as the graphic's own mask holds only for its children. A mask
        // that hides its shape still cuts below, in each depth round.
        if (graphic is not null && mask is not { ShowsShape: false } && (state.Depth ?? graphic.Depth) == graphic.Depth)
            Draw(graphic, Tint(graphic, state.Alpha), Mask.Hold(graphic.Material, state.Cover));
        if (graphic is not null && mask is not null) state = state with { Cover = Cut(graphic, mask, state.Cover) };

        // Entered after the graphic is drawn, so only children are clipped; no return may come
        // between Enter and Leave.
        if (area is not null) Clipped.Enter(area);
        for (var i = 0; i < at.ChildCount; i++) Visit(at.GetChild(i), canvas, state);
        if (area is not null) Clipped.Leave();
    }

    /// <summary>Draws a mask's shape into the cover of all that stands below it.</summary>
    private static Cover Cut(Graphic shape, Mask mask, Cover? around)
    {
        var cover = around is null ? Cover.OfCanvas : around.Inner;
        if (Gpu.Painter is not { } painter) return cover;
        using var turned = painter.TurnTo(cover, isOpen: mask.IsInverted);
        // White instead of the faded tint, so a mask in a transparent group still cuts.
        Draw(shape, Color32.White, mask.IsInverted ? Mask.Hole : Mask.Hold(null, around));
        return cover;
    }

    private static Color32 Tint(Graphic graphic, float alpha) => ((Color32)graphic.Color.WithA(graphic.Color.A * alpha)).Premultiplied;

    private static void Draw(Graphic graphic, Color32 tint, Material material)
    {
        // Leaves IsClippedAway as it was.
        if (tint.A == 0) return;
        Clipped.BeginGraphic(graphic);
        graphic.Draw(Clipped, tint, material);
        Clipped.Flush();
        graphic.IsClippedAway = Clipped.ShowedNothing;
    }

    private readonly record struct State(float Alpha, Cover? Cover, int? Depth);
}
