namespace Velvet.GridCore;

/// <summary>The cells that a search still has to look at, and those that it has looked at. Each list begins with a node that holds no cell.</summary>
public sealed class AstarList
{
    public AstarListNode open { get; } = new();
    public AstarListNode closed { get; } = new();
}

/// <summary>A cell on the way of a search.</summary>
public sealed class AstarListNode
{
    public int x, y;

    /// <summary>Steps from the start, and the fewest that can lead from here to the end.</summary>
    public int f, g;

    /// <summary>The length of the way through it.</summary>
    public int h => f + g;

    /// <summary>From where it was reached.</summary>
    public AstarListNode? father;
    public AstarListNode? next;
}
