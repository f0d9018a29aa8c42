namespace Velvet.GridCore;

/// <summary>How matching pieces lie. The shapes around one cell add up to a pattern.</summary>
public enum MatchType
{
    None = 0,
    Horizontal = 1,
    Vertical = 2,
    Foursquare = 4,
}
