namespace Velvet.Developer;

/// <summary>How many of a piece, and in which colour.</summary>
public sealed record ItemData(ItemType items, ColorType colors, int value);
