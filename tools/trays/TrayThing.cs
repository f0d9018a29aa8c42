using Velvet.ChipCore;

namespace Velvet.Tools.Trays;

/// <summary>What a letter puts onto its cell; <see cref="TrayWords"/> knows how designers write it.</summary>
public delegate void TrayThing(TrayCell cell);

/// <summary>A cell to put things onto, and how to find that of another letter.</summary>
public readonly record struct TrayCell(MapBoardData Board, BoardPosition Position, Func<char, BoardPosition> Find)
{
    public int X => Position.x;
    public int Y => Position.y;
}
