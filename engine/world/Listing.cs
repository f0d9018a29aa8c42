using System.Collections;

namespace VelvetEngine;

/// <summary>A list to look at. Walking it allocates nothing and goes on when items come or leave meanwhile.</summary>
public readonly struct Listing<T>(List<T> items) : IReadOnlyList<T>
{
    public int Count => items.Count;
    public T this[int index] => items[index];

    public Walk GetEnumerator() => new(items);
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Walk(List<T> items) : IEnumerator<T>
    {
        private int at = -1;

        public readonly T Current => items[at];
        readonly object? IEnumerator.Current => Current;

        public bool MoveNext() => ++at < items.Count;
        public void Reset() => at = -1;
        public readonly void Dispose() { }
    }
}
