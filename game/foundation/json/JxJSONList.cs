/*
 * Keeps a JSON array in a buffer that may be longer than Count; reads, writes and removals go
 * through a span cut to Count, so spare slots are out of range.
 */
using System.Collections;

namespace Velvet.Foundation;

/// <summary>The entries of a JSON array; an entry without a value is null.</summary>
public sealed class JxJSONList : IReadOnlyList<JxJSONObject?>
{
    private RawValue[] items = [];

    public JxJSONList()
    {
    }

    internal JxJSONList(ReadOnlySpan<RawValue> entries)
    {
        items = entries.ToArray();
        Count = entries.Length;
    }

    public int Count { get; private set; }

    public JxJSONObject? this[int index]
    {
        // Wrapped stores its wrapper back in the slot through the span, so later reads return the
        // same object.
        get => Entries[index].Wrapped;
        set => Entries[index] = new RawValue(value);
    }

    internal Span<RawValue> Entries => items.AsSpan(0, Count);

    public void Add(JxJSONObject? item)
    {
        if (Count == items.Length) Array.Resize(ref items, Math.Max(4, Count * 2));
        items[Count++] = new RawValue(item);
    }

    public void RemoveAt(int index)
    {
        Entries[(index + 1)..].CopyTo(Entries[index..]);
        // Drops the leftover reference; for the last index the copy above moves nothing.
        items[--Count] = default;
    }

    public void Clear() => (items, Count) = ([], 0);

    public IEnumerator<JxJSONObject?> GetEnumerator()
    {
        for (var i = 0; i < Count; i++) yield return this[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
