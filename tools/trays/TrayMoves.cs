/*
 * Deals a tray's first board once for each seed from 0 up and counts the deals that offer no move.
 * HasMove tries every movable cell with its right and its upper neighbour, and IsMove swaps the
 * two chips, looks for a line of three and swaps them back. The random seed and MapData.main are
 * shared state, and they keep what the last trial set.
 */
using Velvet.ChipCore;

namespace Velvet.Tools.Trays;

/// <summary>Looks for moves on boards that do not run.</summary>
public static class TrayMoves
{
    /// <summary>
    /// Right and up are enough: the pair to the left or below is tried from its other cell.
    /// </summary>
    private static readonly (int X, int Y)[] Ways = [(1, 0), (0, 1)];

    /// <summary>How many of so many first boards have no move.</summary>
    public static int TrialsWithout(Tray tray, int trials) => Enumerable.Range(0, trials).Count(seed => !HasMove(FirstBoard(tray, seed)));

    private static MapBoardData FirstBoard(Tray tray, int seed)
    {
        RandomSource.SetSeed(seed);
        var board = new MapBoardData(tray.ToBoardRows().First());
        MapData.main = tray.Level;
        board.InitForGamePlay();
        board.FirstChipGeneration();
        return board;
    }

    /// <summary>A move is a swap that makes a line, or one of two power-ups. A candy is always one, since it rolls.</summary>
    private static bool HasMove(MapBoardData board) => TrayGoals.Cells(board).Where(cell => CanMove(board, cell.x, cell.y)).Any(cell =>
        board.powerUps[cell.x, cell.y] == Powerup.CandyChip
        || Ways.Any(way => CanMove(board, cell.x + way.X, cell.y + way.Y) && !IsWalled(board, cell, way) && IsMove(board, cell, new(cell.x + way.X, cell.y + way.Y))));

    private static bool IsMove(MapBoardData board, BoardPosition a, BoardPosition b)
    {
        if (board.powerUps[a.x, a.y] != Powerup.None && board.powerUps[b.x, b.y] != Powerup.None) return true;
        Swap();
        var matches = CompletesLine(board, a) || CompletesLine(board, b);
        // The board must be as it was before the next pair is tried.
        Swap();
        return matches;

        void Swap() => (board.chips[a.x, a.y], board.chips[b.x, b.y]) = (board.chips[b.x, b.y], board.chips[a.x, a.y]);
    }

    /// <summary>
    /// The 1 is the cell itself: two like chips to its left and none to its right give 1 + 0 + 2 =
    /// 3.
    /// </summary>
    private static bool CompletesLine(MapBoardData board, BoardPosition cell) =>
        Ways.Any(way => 1 + Run(board, cell, way.X, way.Y) + Run(board, cell, -way.X, -way.Y) >= 3);

    private static int Run(MapBoardData board, BoardPosition cell, int stepX, int stepY)
    {
        var length = 0;
        while (board.GetSlot(cell.x + (length + 1) * stepX, cell.y + (length + 1) * stepY)
            && board.chips[cell.x + (length + 1) * stepX, cell.y + (length + 1) * stepY] == board.chips[cell.x, cell.y]) length++;
        return length;
    }

    private static bool CanMove(MapBoardData board, int x, int y) => board.GetSlot(x, y) && board.chips[x, y] >= 0 && board.blocks[x, y] == IBlockType.None;

    /// <summary>
    /// A wall is kept with the left or lower cell of a pair, which is always this cell, as Ways
    /// leads only right and up.
    /// </summary>
    private static bool IsWalled(MapBoardData board, BoardPosition cell, (int X, int Y) way) => way.X > 0 ? board.wallsV[cell.x, cell.y] : board.wallsH[cell.x, cell.y];
}
