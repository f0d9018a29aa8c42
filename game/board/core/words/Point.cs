namespace Velvet.BoardCore;

/// <summary>Column and row of a cell, counted from the upper left.</summary>
public readonly record struct Point(int x, int y);
