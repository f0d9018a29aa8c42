namespace VelvetEngine;

/// <summary>A list borrowed for one loop, so that callbacks may change what the loop runs over and nothing is allocated.</summary>
internal readonly struct Rented<T>(List<T> items) : IDisposable
{
    private static readonly Stack<List<T>> Spare = new();

    public List<T> Items => items;

    public static Rented<T> List() => new(Spare.TryPop(out var list) ? list : []);

    public void Dispose()
    {
        items.Clear();
        Spare.Push(items);
    }
}
