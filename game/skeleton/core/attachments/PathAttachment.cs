namespace MySkel;

/// <summary>A chain of curves along which a path constraint lines bones up: a point, then for each curve two control points and its end.</summary>
public sealed class PathAttachment(string name) : VertexAttachment(name)
{
    /// <summary>The length of the path at the end of each curve.</summary>
    public float[] lengths = [];
    public bool closed;

    /// <summary>Equal steps along the path take equal ways.</summary>
    public bool constantSpeed;
}
