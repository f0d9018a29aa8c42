namespace Velvet.ChipCore;

/// <summary>A cell of a board; row 0 is the lowest.</summary>
public readonly record struct BoardPosition(int x, int y);
