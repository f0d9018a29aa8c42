namespace Velvet.ChipCore;

public sealed partial class GameMain
{
    /// <summary>A match, seen from one of its cells: how far it reaches to each side.</summary>
    public sealed class Solution(int x, int y, int color, int posH, int negH, int posV, int negV)
    {
        public readonly int x = x;
        public readonly int y = y;
        public readonly int color = color;
        public readonly int posH = posH;
        public readonly int negH = negH;
        public readonly int posV = posV;
        public readonly int negV = negV;

        /// <summary>What it is worth: the best match of the board goes first.</summary>
        public int potential;

        /// <summary>For an opponent: its cells with rock candy, those without, and of these those above a gingerman.</summary>
        public int aiBackStoneCount;
        public int aiBackStoneNullCount;
        public int aiBackStoneIncludeRescueGingerManCount;

        /// <summary>A row or a column of three or more.</summary>
        public bool h => posH + negH >= 2;
        public bool v => posV + negV >= 2;

        public int count => 1 + (h ? posH + negH : 0) + (v ? posV + negV : 0);

        /// <summary>Special shapes in it: lines of five and of four, and a crossing.</summary>
        public int itemBlock51Count => (posH + negH >= 4 ? 1 : 0) + (posV + negV >= 4 ? 1 : 0);
        public int itemBlock41Count => (posH + negH == 3 ? 1 : 0) + (posV + negV == 3 ? 1 : 0);
        public int itemBlock33Count => h && v ? 1 : 0;

        /// <summary>To the right, to the left, up, down, and the cell itself at last.</summary>
        public IEnumerable<Slot> Cells()
        {
            var board = BoardManager.main;
            for (var i = 1; h && i <= posH; i++) yield return board.GetSlot(x + i, y)!;
            for (var i = 1; h && i <= negH; i++) yield return board.GetSlot(x - i, y)!;
            for (var i = 1; v && i <= posV; i++) yield return board.GetSlot(x, y + i)!;
            for (var i = 1; v && i <= negV; i++) yield return board.GetSlot(x, y - i)!;
            yield return board.GetSlot(x, y)!;
        }
    }
}
