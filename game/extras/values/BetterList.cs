namespace gemRound;

/// <summary>A growing list that lends its array: only the first <see cref="size"/> places of it count.</summary>
public sealed class BetterList<T>
{
    private const int LeastRoom = 32;

    /// <summary>Negative, zero or positive, as the left one belongs before, beside or behind the right one.</summary>
    public delegate int CompareFunc(T left, T right);

    public T[]? buffer;
    public int size;

    public T this[int i]
    {
        get => buffer![i];
        set => buffer![i] = value;
    }

    public void Add(T item) => Insert(size, item);

    /// <summary>An index outside of the list appends.</summary>
    public void Insert(int index, T item)
    {
        if (buffer is null || size == buffer.Length) AllocateMore();
        if (index < 0 || index > size) index = size;
        Array.Copy(buffer!, index, buffer!, index + 1, size - index);
        buffer![index] = item;
        size++;
    }

    public bool Contains(T item) => IndexOf(item) >= 0;
    public int IndexOf(T item) => buffer is null ? -1 : Array.IndexOf(buffer, item, 0, size);

    /// <summary>Takes the first such item out; false when there is none.</summary>
    public bool Remove(T item)
    {
        var index = IndexOf(item);
        RemoveAt(index);
        return index >= 0;
    }

    public void RemoveAt(int index)
    {
        if (buffer is null || index < 0 || index >= size) return;
        size--;
        Array.Copy(buffer, index + 1, buffer, index, size - index);
        buffer[size] = default!;
    }

    /// <summary>Takes the last item; the type's default from an empty list.</summary>
    public T? Pop()
    {
        if (buffer is null || size == 0) return default;
        var last = buffer[size - 1];
        RemoveAt(size - 1);
        return last;
    }

    /// <summary>Keeps the array for what comes next.</summary>
    public void Clear() => size = 0;

    public void Release() => (size, buffer) = (0, null);

    /// <summary>Makes the array exactly as long as the list; an empty one has none.</summary>
    public void Trim()
    {
        if (size == 0) buffer = null;
        else Array.Resize(ref buffer, size);
    }

    /// <summary>The list's own array, without spare places.</summary>
    public T[]? ToArray()
    {
        Trim();
        return buffer;
    }

    public IEnumerator<T> GetEnumerator()
    {
        for (var i = 0; i < size; i++) yield return buffer![i];
    }

    /// <summary>Equal items keep their order.</summary>
    public void Sort(CompareFunc comparer)
    {
        for (var i = 1; i < size; i++)
        {
            var item = buffer![i];
            var place = i;
            for (; place > 0 && comparer(buffer[place - 1], item) > 0; place--) buffer[place] = buffer[place - 1];
            buffer[place] = item;
        }
    }

    private void AllocateMore() => Array.Resize(ref buffer, Math.Max(LeastRoom, 2 * size));
}
