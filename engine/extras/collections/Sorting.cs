namespace VelvetEngine;

public static class Sorting
{
    /// <summary>Sorts a list in place; equal items keep their order.</summary>
    public static void SortStable<T>(this List<T> items, Comparison<T> compare)
    {
        var keyed = new (T Item, int Place)[items.Count];
        for (var i = 0; i < keyed.Length; i++) keyed[i] = (items[i], i);
        Array.Sort(keyed, (a, b) => compare(a.Item, b.Item) is var order and not 0 ? order : a.Place.CompareTo(b.Place));
        for (var i = 0; i < keyed.Length; i++) items[i] = keyed[i].Item;
    }
}
