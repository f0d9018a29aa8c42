namespace MySkel;

/// <summary>A picture on a net of triangles that bones and deform keys bend.</summary>
public sealed class MeshAttachment(string name, AtlasRegion region) : VertexAttachment(name), IDrawnAttachment
{
    public int[] triangles = [];
    public float width, height;

    /// <summary>The mesh whose net this one shares.</summary>
    public MeshAttachment? parentMesh;

    /// <summary>The parent's deform keys move this mesh too.</summary>
    public bool inheritDeform;

    private float[] regionUVs = [];

    public AtlasRegion Region { get; } = region;
    public (float R, float G, float B, float A) Color { get; set; } = (1, 1, 1, 1);

    /// <summary>Texture coordinates of the corners on the atlas page.</summary>
    public float[] UVs { get; private set; } = [];

    /// <summary>Sets the corners' places in the picture: from 0 to 1, v down.</summary>
    public void SetRegionUVs(float[] uvs)
    {
        regionUVs = uvs;
        UVs = Region.Place(uvs);
    }

    /// <summary>Takes the net of another mesh for a picture of its own.</summary>
    public void SetParent(MeshAttachment parent)
    {
        parentMesh = parent;
        (bones, vertices, worldVerticesLength, triangles) = (parent.bones, parent.vertices, parent.worldVerticesLength, parent.triangles);
        SetRegionUVs(parent.regionUVs);
    }

    public override bool ApplyDeform(VertexAttachment source) =>
        ReferenceEquals(this, source) || inheritDeform && ReferenceEquals(parentMesh, source);
}
