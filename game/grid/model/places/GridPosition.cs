namespace Velvet.GridCore;

/// <summary>One cell of a board. Rows count upwards, columns to the right.</summary>
public readonly record struct GridPosition(int row, int col)
{
    public static readonly GridPosition invalid = new(-1, -1);

    public GridPosition Add(int deltaR, int deltaC) => new(row + deltaR, col + deltaC);

    /// <summary>Steps along rows and columns.</summary>
    public int DistanceTo(int r, int c) => Math.Abs(row - r) + Math.Abs(col - c);

    public override string ToString() => $"[GridPosition:({row},{col})]";
    public override int GetHashCode() => row ^ (col << 2);
}
