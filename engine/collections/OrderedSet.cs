using System.Collections;

namespace VelvetEngine;

/// <summary>
/// A set that is walked in order of insertion, also after removals, so that replays do not drift apart.
/// Its counterpart for maps is <see cref="OrderedDictionary{TKey, TValue}"/>.
/// </summary>
public sealed class OrderedSet<T> : IReadOnlyCollection<T> where T : notnull
{
    private readonly OrderedDictionary<T, bool> items = [];

    public int Count => items.Count;

    /// <summary>False when it was there already.</summary>
    public bool Add(T item) => items.TryAdd(item, true);

    public bool Remove(T item) => items.Remove(item);
    public bool Contains(T item) => items.ContainsKey(item);
    public void Clear() => items.Clear();

    public IEnumerator<T> GetEnumerator() => items.Keys.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
