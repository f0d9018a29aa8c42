namespace Velvet.Extras;

/// <summary>A list of indexes, as a tween along a path keeps one for each of its entries.</summary>
public sealed class ArrayIndexes
{
    public int[] indexes = [];
}
