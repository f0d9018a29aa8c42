using System.Collections;

namespace MySkel;

/// <summary>A list whose backing array is open, so that loops over a pose index it directly. The array can be longer than the list.</summary>
public sealed class ExposedList<T> : IEnumerable<T>
{
    private const int DefaultCapacity = 4;

    public T[] Items;
    public int Count;
    private int version;

    public ExposedList(int capacity = 0) => Items = capacity == 0 ? [] : new T[capacity];

    /// <summary>The length of the backing array; it cannot become shorter than the list.</summary>
    public int Capacity
    {
        get => Items.Length;
        set
        {
            ArgumentOutOfRangeException.ThrowIfLessThan(value, Count);
            Array.Resize(ref Items, value);
        }
    }

    public void Add(T item)
    {
        GrowIfNeeded(1);
        Items[Count++] = item;
        version++;
    }

    /// <summary>Makes room for so many further items.</summary>
    public void GrowIfNeeded(int newCount)
    {
        var needed = Count + newCount;
        if (needed > Items.Length) Capacity = Math.Max(Math.Max(Items.Length * 2, DefaultCapacity), needed);
    }

    public void EnsureCapacity(int capacity)
    {
        if (capacity > Items.Length) Capacity = capacity;
    }

    /// <summary>Sets the count; items that come new are whatever the array holds.</summary>
    public void Resize(int count)
    {
        EnsureCapacity(count);
        Count = count;
        version++;
    }

    /// <summary>Empties the list; the array keeps its length, and its old items unless told to drop them.</summary>
    public void Clear(bool clearArray = true)
    {
        if (clearArray) Array.Clear(Items);
        Count = 0;
        version++;
    }

    public int IndexOf(T item) => Array.IndexOf(Items, item, 0, Count);
    public bool Contains(T item) => IndexOf(item) >= 0;
    public void CopyTo(T[] array) => Array.Copy(Items, array, Count);
    public T[] ToArray() => Items.AsSpan(0, Count).ToArray();

    public Enumerator GetEnumerator() => new(this);
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Walks the list and fails when it was changed meanwhile.</summary>
    public struct Enumerator(ExposedList<T> list) : IEnumerator<T>
    {
        private readonly int version = list.version;
        private int next;

        public T Current { get; private set; } = default!;
        readonly object? IEnumerator.Current => Current;

        public bool MoveNext()
        {
            if (version != list.version) throw new InvalidOperationException("The list was changed while it was walked");
            if (next >= list.Count) return false;
            Current = list.Items[next++];
            return true;
        }

        public void Reset() => next = 0;
        public readonly void Dispose() { }
    }
}
