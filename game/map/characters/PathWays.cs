namespace Velvet.HomeMap;

/// <summary>Paths through garden or island, which everybody keeps to. They branch but never meet again.</summary>
/// <param name="points">In pixels of the drawings, each with the number of the point that it is reached from.</param>
public sealed class PathWays(string area, params (int X, int Y, int From)[] points) : IMapWays
{
    private readonly Vector2[] places = [.. points.Select(static point => MapPlaces.Local(point.X, point.Y))];

    public string Area => area;

    public Vector2 Nearest(Vector2 place) => places[IndexOf(place)];
    public Vector2 Before(MapPlace thing) => Nearest(thing.Foot);

    public IEnumerable<Vector2> Find(Vector2 from, Vector2 to)
    {
        var (back, forth) = (WayTo(IndexOf(from)), WayTo(IndexOf(to)));
        // Back to where both ways part, and on from there.
        var shared = back.Zip(forth).TakeWhile(static pair => pair.First == pair.Second).Count();
        return back.Skip(shared - 1).Reverse().Concat(forth.Skip(shared)).Select(index => places[index]);
    }

    private List<int> WayTo(int index)
    {
        List<int> way = [index];
        while (way[0] != 0) way.Insert(0, points[way[0]].From);
        return way;
    }

    private int IndexOf(Vector2 place) => Enumerable.Range(0, places.Length).MinBy(i => (places[i] - place).Length);
}
