/*
 * Holds one list of triangles at a time in its own arrays, lets an effect change it, tests each
 * vertex against a stack of edges, and then passes the list on whole, cuts it or drops it. Begin
 * sets the target first; Enter and Leave change the stack in pairs. Reserve only lends out room:
 * the work happens in Flush, which the next buffering Reserve also calls. Flush reads edges,
 * graphic and effect as they are at that moment, so it has to run before Leave or BeginGraphic
 * changes them.
 */
namespace VelvetEngine;

/// <summary>
/// Cuts triangles off at the edges of rectangles before it hands them on, so that a clipped list needs no device state
/// and stays in one drawing call. Without a rectangle it only passes on.
/// </summary>
internal sealed class ClippedBatch : DrawBatch
{
    /// <summary>
    /// Each edge takes one bit of an int, so 32 is the ceiling: eight rectangles in one another. It
    /// also sizes the polygon buffers in Cut.
    /// </summary>
    private const int MostEdges = 32;

    private readonly List<Edge> edges = [];
    private DrawBatch target = null!;
    private Texture texture = Texture.White;
    private Material material = Material.Sprite;
    private Vertex[] vertices = new Vertex[256];
    private ushort[] indices = new ushort[384];
    /// <summary>
    /// For each vertex, the bits of the edges it lies beyond; edge 0 is bit 0.
    /// </summary>
    private int[] outside = new int[256];
    private int vertexCount;
    private int indexCount;
    private Graphic? graphic;
    private VertexEffect? effect;
    /// <summary>
    /// Set only in Flush, so a graphic whose triangles go straight to the target never counts as
    /// one that showed nothing.
    /// </summary>
    private bool received;
    private bool showed;

    /// <summary>Something was to be drawn since the last <see cref="BeginGraphic"/>, and nothing of it lay inside.</summary>
    public bool ShowedNothing => received && !showed;

    public void Begin(DrawBatch batch)
    {
        target = batch;
        PixelScale = batch.PixelScale;
        PixelsPerUnit = batch.PixelsPerUnit;
        edges.Clear();
        vertexCount = indexCount = 0;
    }

    /// <summary>From now on only what lies inside this rectangle too is drawn.</summary>
    public void Enter(ClipArea clip)
    {
        if (edges.Count + 4 > MostEdges) throw new InvalidOperationException("Too many clipping rectangles in one another");
        var (area, place, soft) = (clip.Rect.Rect, clip.Rect.ToWorld, clip.Softness);
        var (low, high) = (place.Point(area.Position), place.Point(new(area.Right, area.Top)));
        // Left, lower, right, upper. The two at the high corner take the negated axis, so that
        // inward still points into the rectangle.
        edges.Add(Edge.Along(low, place.Y, place.X, soft.X));
        edges.Add(Edge.Along(low, place.X, place.Y, soft.Y));
        edges.Add(Edge.Along(high, place.Y, -place.X, soft.X));
        edges.Add(Edge.Along(high, place.X, -place.Y, soft.Y));
    }

    /// <summary>
    /// Drops the four edges entered last, so calls have to mirror Enter.
    /// </summary>
    public void Leave() => edges.RemoveRange(edges.Count - 4, 4);

    /// <summary>What is written next belongs to this graphic; an effect changes it first.</summary>
    public void BeginGraphic(Graphic graphic)
    {
        (received, showed) = (false, false);
        (this.graphic, effect) = (graphic, graphic.Owner.Get<VertexEffect>() is { IsOn: true } found ? found : null);
    }

    public override Vector3 ToPixel(Vector3 point) => target.ToPixel(point);

    public override void Reserve(
        Texture texture, Material material, int vertexCount, int indexCount, out Span<Vertex> vertices, out Span<ushort> indices, out int first)
    {
        // With nothing to cut or change, the caller writes straight into the target and Flush
        // finds nothing to do.
        if (edges.Count == 0 && effect is null)
        {
            target.Reserve(texture, material, vertexCount, indexCount, out vertices, out indices, out first);
            return;
        }
        // The arrays hold a single list, so the one before has to leave before its room is lent
        // out again.
        Flush();
        (this.texture, this.material, this.vertexCount, this.indexCount) = (texture, material, vertexCount, indexCount);
        Grow(ref this.vertices, vertexCount);
        Grow(ref this.indices, indexCount);
        Grow(ref outside, vertexCount);
        vertices = this.vertices.AsSpan(0, vertexCount);
        indices = this.indices.AsSpan(0, indexCount);
        first = 0;
    }

    /// <summary>Hands on what was written last.</summary>
    public void Flush()
    {
        if (indexCount == 0) return;
        received = true;
        // Runs before the edges are tested, because an effect may move vertices.
        effect?.Change(vertices.AsSpan(0, vertexCount), graphic!);
        // Starting with all bits set, the value keeps only the edges that every vertex lies
        // beyond; a single such edge hides the whole list.
        var (isWhole, all) = (true, ~0);
        for (var i = 0; i < vertexCount; i++)
        {
            outside[i] = EdgesBefore(vertices[i].Position, ref isWhole);
            all &= outside[i];
        }
        // A list that is whole keeps its shared vertices; one that lies entirely beyond some edge
        // is dropped without a look at its triangles.
        if (isWhole) PassOn();
        else if (all == 0) Cut();
        showed |= all == 0;
        vertexCount = indexCount = 0;
    }

    /// <summary>
    /// Whole means at least the softness away from each edge, so a vertex in a fading rim sets no
    /// bit and still sends the list to Cut.
    /// </summary>
    private int EdgesBefore(Vector3 point, ref bool isWhole)
    {
        var beyond = 0;
        for (var i = 0; i < edges.Count; i++)
        {
            var distance = edges[i].Distance(point);
            if (distance < 0) beyond |= 1 << i;
            isWhole &= distance >= edges[i].Softness;
        }
        return beyond;
    }

    private void PassOn()
    {
        target.Reserve(texture, material, vertexCount, indexCount, out var to, out var toIndices, out var first);
        vertices.AsSpan(0, vertexCount).CopyTo(to);
        // Held indices count from 0, the target's from first: with first at 40, index 2 becomes
        // 42.
        for (var i = 0; i < indexCount; i++) toIndices[i] = (ushort)(first + indices[i]);
    }

    private void Cut()
    {
        // Cutting a convex polygon at a line adds at most one corner, so a triangle cut by all
        // edges fits.
        Span<Vertex> polygon = stackalloc Vertex[3 + MostEdges];
        Span<Vertex> spare = stackalloc Vertex[3 + MostEdges];
        for (var i = 0; i < indexCount; i += 3)
        {
            var (a, b, c) = (indices[i], indices[i + 1], indices[i + 2]);
            if ((outside[a] & outside[b] & outside[c]) != 0) continue;
            (polygon[0], polygon[1], polygon[2]) = (vertices[a], vertices[b], vertices[c]);
            var count = 3;
            var crossed = outside[a] | outside[b] | outside[c];
            for (var edge = 0; edge < edges.Count && count > 0; edge++)
            {
                // An edge that no corner of the triangle lies beyond cannot cut it.
                if ((crossed & 1 << edge) == 0) continue;
                count = Cut(edges[edge], polygon[..count], spare);
                // Input and output of a cut must not overlap, so the result goes back for the next
                // edge.
                spare[..count].CopyTo(polygon);
            }
            if (count > 2) Soften(polygon[..count], 0);
        }
    }

    /// <summary>Splits a polygon where it begins to fade, so that each part fades evenly.</summary>
    private void Soften(ReadOnlySpan<Vertex> polygon, int from)
    {
        for (var i = from; i < edges.Count; i++)
        {
            // A hard edge has no rim to split at.
            if (edges[i].Softness == 0) continue;
            var inner = edges[i].Inner;
            Span<Vertex> part = stackalloc Vertex[polygon.Length + 1];
            var count = Cut(inner, polygon, part);
            // The count alone proves nothing: a triangle with one corner inside also comes back
            // with three.
            if (count == polygon.Length && IsInside(inner, polygon)) continue;
            if (count > 2) Soften(part[..count], i + 1);
            count = Cut(inner.Reversed, polygon, part);
            if (count > 2) Soften(part[..count], i + 1);
            // Both parts have gone through the remaining edges in the calls above, so going on
            // here would draw them twice.
            return;
        }
        Fan(polygon);
    }

    private static bool IsInside(in Edge edge, ReadOnlySpan<Vertex> polygon)
    {
        foreach (var corner in polygon) if (edge.Distance(corner.Position) < 0) return false;
        return true;
    }

    /// <summary>
    /// Multiplies the shares of all soft edges: a quarter into one rim and halfway into another
    /// gives 0.125. All four channels shrink because colours are premultiplied.
    /// </summary>
    private Vertex Faded(in Vertex vertex)
    {
        var share = 1f;
        foreach (var edge in edges) if (edge.Softness > 0) share *= Numbers.Clamp01(edge.Distance(vertex.Position) / edge.Softness);
        return share == 1
            ? vertex
            : new(
                vertex.Position,
                new(Mix(0, vertex.Color.R, share), Mix(0, vertex.Color.G, share), Mix(0, vertex.Color.B, share), Mix(0, vertex.Color.A, share)),
                vertex.Uv);
    }

    /// <summary>Keeps the part of a convex polygon that lies inside one edge.</summary>
    private static int Cut(in Edge edge, ReadOnlySpan<Vertex> polygon, Span<Vertex> kept)
    {
        var count = 0;
        var last = polygon[^1];
        var lastDistance = edge.Distance(last.Position);
        foreach (var corner in polygon)
        {
            var distance = edge.Distance(corner.Position);
            // One distance is below 0 and the other is not, so the divisor is never 0. From -1 to
            // 3 the crossing lies at -1 / -4 = 0.25 of the way.
            if (distance < 0 != lastDistance < 0) kept[count++] = Between(last, corner, lastDistance / (lastDistance - distance));
            if (distance >= 0) kept[count++] = corner;
            (last, lastDistance) = (corner, distance);
        }
        return count;
    }

    /// <summary>
    /// Needs a convex polygon with at least three corners. All triangles share corner 0: five
    /// corners give 0-1-2, 0-2-3 and 0-3-4.
    /// </summary>
    private void Fan(ReadOnlySpan<Vertex> polygon)
    {
        target.Reserve(texture, material, polygon.Length, (polygon.Length - 2) * 3, out var to, out var toIndices, out var first);
        for (var i = 0; i < polygon.Length; i++) to[i] = Faded(polygon[i]);
        for (var i = 0; i < polygon.Length - 2; i++)
        {
            toIndices[i * 3] = (ushort)first;
            toIndices[i * 3 + 1] = (ushort)(first + i + 1);
            toIndices[i * 3 + 2] = (ushort)(first + i + 2);
        }
    }

    private static Vertex Between(in Vertex a, in Vertex b, float t) => new(
        Vector3.LerpUnclamped(a.Position, b.Position, t),
        new(Mix(a.Color.R, b.Color.R, t), Mix(a.Color.G, b.Color.G, t), Mix(a.Color.B, b.Color.B, t), Mix(a.Color.A, b.Color.A, t)),
        a.Uv + (b.Uv - a.Uv) * t);

    /// <summary>
    /// Cuts off the fraction: 255 at a share of 0.25 becomes 63.
    /// </summary>
    private static byte Mix(byte a, byte b, float t) => (byte)(a + (b - a) * t);

    private static void Grow<T>(ref T[] items, int needed)
    {
        // Old contents are not copied, so this may only run once the held list is flushed.
        if (items.Length < needed) items = new T[Math.Max(needed, items.Length * 2)];
    }

    /// <summary>One side of a rectangle in the world; distances are positive inside.</summary>
    private readonly record struct Edge(Vector3 Inward, float Start, float Softness)
    {
        /// <summary>The line where contents are whole.</summary>
        public Edge Inner => new(Inward, Start + Softness, 0);

        /// <summary>
        /// The same line with the other side inside; a point on it counts as inside both.
        /// </summary>
        public Edge Reversed => new(-Inward, -Start, 0);

        public static Edge Along(Vector3 corner, Vector3 side, Vector3 across, float softness)
        {
            var length = side.LengthSquared;
            // Takes out the part that runs along the side, so that inward stands upright on it in
            // a skewed rectangle too. A side without length has no direction to take out.
            var inward = length == 0 ? across : across - side * (Vector3.Dot(across, side) / length);
            // Distances are not in world units but scaled by the length of inward, and softness
            // has to match. With an axis of length 2, a softness of 5 becomes 20: five local units
            // are ten in the world, times 2.
            return new(inward, Vector3.Dot(inward, corner), softness * inward.LengthSquared);
        }

        public float Distance(Vector3 point) => Vector3.Dot(Inward, point) - Start;
    }
}
