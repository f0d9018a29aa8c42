namespace Velvet.BoardCore;

/// <summary>A cell of the grid in which outlines are traced.</summary>
public sealed class MeshInfo(int x, int y)
{
    public int x { get; } = x;
    public int y { get; } = y;
    public bool Exist { get; set; }

    /// <summary>The region that it belongs to, from 1 on.</summary>
    public int Label { get; set; }
}

public sealed class ListMeshInfo : List<MeshInfo>
{
    /// <summary>None outside of the grid.</summary>
    public MeshInfo? this[int x, int y] => Find(cell => cell.x == x && cell.y == y);
}
