namespace MySkel;

/// <summary>Something that a pool hands out again.</summary>
public interface IPoolable
{
    /// <summary>Lets go of everything that belonged to the last use.</summary>
    void Reset();
}

/// <summary>Keeps used objects for later, up to a number of free ones.</summary>
public sealed class Pool<T>(int initialCapacity = 16, int max = int.MaxValue) where T : class, IPoolable, new()
{
    private readonly Stack<T> free = new(initialCapacity);

    /// <summary>The most objects that were ever free at once.</summary>
    public int Peak { get; private set; }
    public int Count => free.Count;

    public T Obtain() => free.TryPop(out var item) ? item : new();

    public void Free(T item)
    {
        if (free.Count < max)
        {
            free.Push(item);
            Peak = Math.Max(Peak, free.Count);
        }
        item.Reset();
    }
}
