namespace MySkel;

/// <summary>
/// An attachment with corners of its own, held by the slot's bone or by several bones with weights.
/// Deform keys move them: they hold whole places, or differences for each bone where there are weights.
/// </summary>
public abstract class VertexAttachment(string name) : Attachment(name)
{
    /// <summary>For each corner the count of its bones and their indices; none when the slot's bone carries them all.</summary>
    public int[]? bones;

    /// <summary>x and y of each corner, or x, y and weight for each bone of each corner.</summary>
    public float[] vertices = [];
    public int worldVerticesLength;

    /// <summary>Whether deform keys that were made for another attachment move this one too.</summary>
    public virtual bool ApplyDeform(VertexAttachment source) => ReferenceEquals(this, source);

    /// <summary>Writes all corners as the pose places them.</summary>
    public void ComputeWorldVertices(Slot slot, float[] worldVertices) =>
        ComputeWorldVertices(slot, 0, worldVerticesLength, worldVertices, 0);

    /// <summary>Writes so many numbers of the corners, beginning with the given one, at a place of the array.</summary>
    public void ComputeWorldVertices(Slot slot, int start, int count, float[] worldVertices, int offset)
    {
        if (bones is null) Place(slot, start, count, worldVertices, offset);
        else PlaceWeighted(bones, slot, start, count, worldVertices, offset);
    }

    private void Place(Slot slot, int start, int count, float[] worldVertices, int offset)
    {
        var local = slot.attachmentVertices.Count > 0 ? slot.attachmentVertices.Items : vertices;
        var bone = slot.bone;
        var (a, b, c, d, worldX, worldY) = (bone.a, bone.b, bone.c, bone.d, bone.worldX, bone.worldY);
        for (var end = offset + count; offset < end; offset += 2, start += 2)
        {
            var (x, y) = (local[start], local[start + 1]);
            worldVertices[offset] = x * a + y * b + worldX;
            worldVertices[offset + 1] = x * c + y * d + worldY;
        }
    }

    private void PlaceWeighted(int[] bones, Slot slot, int start, int count, float[] worldVertices, int offset)
    {
        var skeletonBones = slot.bone.skeleton.bones.Items;
        var deform = slot.attachmentVertices.Count > 0 ? slot.attachmentVertices.Items : null;
        var (entry, weight) = (0, 0);
        for (var skipped = 0; skipped < start; skipped += 2)
        {
            weight += bones[entry];
            entry += bones[entry] + 1;
        }
        for (var end = offset + count; offset < end; offset += 2)
        {
            var (worldX, worldY) = (0f, 0f);
            for (var last = entry + bones[entry++]; entry <= last; entry++, weight++)
            {
                var bone = skeletonBones[bones[entry]];
                var (x, y, share) = (vertices[weight * 3], vertices[weight * 3 + 1], vertices[weight * 3 + 2]);
                if (deform is not null) (x, y) = (x + deform[weight * 2], y + deform[weight * 2 + 1]);
                worldX += (x * bone.a + y * bone.b + bone.worldX) * share;
                worldY += (x * bone.c + y * bone.d + bone.worldY) * share;
            }
            worldVertices[offset] = worldX;
            worldVertices[offset + 1] = worldY;
        }
    }
}

/// <summary>An outline for touches; it is not drawn.</summary>
public sealed class BoundingBoxAttachment(string name) : VertexAttachment(name);
