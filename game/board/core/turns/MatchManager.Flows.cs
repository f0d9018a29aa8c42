/*
 * Fills m_ListDropStart. Cells flagged isListDrop are used alone if there are any; otherwise flows
 * are walked by recursion and their ends gathered without duplicates.
 */
namespace Velvet.BoardCore;

/// <summary>Finds the cells where flows of falling pieces end. A stage may name them itself.</summary>
public sealed partial class MatchManager
{
    private void FindDropStarts()
    {
        m_ListDropStart.Clear();
        m_ListDropStart.AddRange(m_ListBoard.FindAll(static cell => cell.isListDrop));
        if (m_ListDropStart.Count > 0) return;
        foreach (var cell in m_ListBoard)
        {
            if (cell.IsPanelFixed) continue;
            if (HasWays(cell)) AddOnce(m_ListDropStart, cell);
            // Walks begin where Drop is missing, fixed or has several ways; other cells lie
            // further along a flow.
            if (cell.Drop is null || cell.Drop.IsPanelFixed || HasWays(cell.Drop))
                foreach (var end in FindListDropBoards(cell, [])) AddOnce(m_ListDropStart, end);
        }
    }

    /// <summary>Follows the flow downstream from a cell. A cell that was passed before ends the way, as in a ring of warps.</summary>
    private static List<Board> FindListDropBoards(Board board, HashSet<Board> passed)
    {
        List<Board> ends = [];
        // The set is shared by the whole walk, so a ring returns nothing here instead of recursing
        // forever.
        if (!passed.Add(board)) return ends;
        foreach (var side in Board.Sides)
        {
            if (board[side] is not { } cell || board.IsPanelFixed || cell.IsPanelFixed) continue;
            if (HasWays(cell))
            {
                // A cell with several ways is not entered, since FindDropStarts lists it itself.
                if (cell.PossibleDrop_Dirs.Contains(board.Drop_Dir)) AddOnce(ends, board);
                continue;
            }
            // Only neighbours that name this cell as their Drop continue the flow.
            if (cell.Drop != board) continue;
            if (cell.m_IsWarpOutBoard && cell.Drop_Dir != board.Drop_Dir) continue;
            if (board.m_IsWarpInBoard && cell.Drop_Dir == board.Drop_Dir) continue;
            if (cell.m_IsWarpOutBoard) AddOnce(ends, board);
            Follow(cell);
        }
        // The exit need not be a neighbour, so the loop over the sides could miss it.
        if (board is { m_IsWarpInBoard: true, m_WarpOutBoard: { IsPanelFixed: false } exit }) Follow(exit);
        // Nothing lies beyond: if B drops from A and C from B, the walk from A yields C.
        if (ends.Count == 0) ends.Add(board);
        return ends;

        void Follow(Board cell)
        {
            foreach (var end in FindListDropBoards(cell, passed)) AddOnce(ends, end);
        }
    }

    private static bool HasWays(Board cell) => cell.PossibleDrop_Dirs.Count > 1;

    private static void AddOnce(List<Board> list, Board cell)
    {
        if (!list.Contains(cell)) list.Add(cell);
    }
}
