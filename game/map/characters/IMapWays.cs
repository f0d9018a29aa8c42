namespace Velvet.HomeMap;

/// <summary>Where one can walk in a place of the map. Points count in units from the middle of the map.</summary>
public interface IMapWays
{
    string Area { get; }

    Vector2 Nearest(Vector2 place);

    /// <summary>Where one stands to look at a thing.</summary>
    Vector2 Before(MapPlace thing);

    /// <summary>The corners of the way, with its end.</summary>
    IEnumerable<Vector2> Find(Vector2 from, Vector2 to);
}
