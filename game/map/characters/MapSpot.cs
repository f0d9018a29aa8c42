namespace Velvet.HomeMap;

/// <summary>A place where somebody can do something, and the ways that lead there.</summary>
/// <param name="Place">What people walk to.</param>
/// <param name="Seat">Where one sits on the thing; none for most.</param>
public sealed record MapSpot(MapPointItem Point, MapPlace Thing, IMapWays Ways, Transform Place, Vector2? Seat);
