using System.Collections;

namespace Velvet.GridCore;

/// <summary>Pieces that wait for others to come to them, each for a number of its own. The least subtype is served first.</summary>
public sealed class CountedQueue : IReadOnlyCollection<ElementModel>
{
    private readonly List<(ElementModel Piece, int Left)> waiting = [];

    public int Count => waiting.Count;

    public void Add(ElementModel piece)
    {
        var place = waiting.FindIndex(other => other.Piece.subType > piece.subType);
        waiting.Insert(place < 0 ? waiting.Count : place, (piece, piece.hp));
    }

    /// <summary>The piece whose turn it is. It leaves with the last one that comes to it.</summary>
    public ElementModel? Take()
    {
        if (waiting.Count == 0) return null;
        var (piece, left) = waiting[0];
        if (left > 1) waiting[0] = (piece, left - 1);
        else waiting.RemoveAt(0);
        return piece;
    }

    public bool Remove(ElementModel piece)
    {
        var place = waiting.FindIndex(other => other.Piece == piece);
        if (place >= 0) waiting.RemoveAt(place);
        return place >= 0;
    }

    public IEnumerator<ElementModel> GetEnumerator()
    {
        foreach (var (piece, _) in waiting) yield return piece;
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
