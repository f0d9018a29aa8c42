namespace Velvet.ChipCore;

/// <summary>What cells take with them when they move, and what stays at its place.</summary>
public sealed partial class BoardManager
{
    /// <summary>Gives the cells of a square the places that they have after a quarter turn.</summary>
    public List<Slot> TurnCells(MapDataRotationSlot square)
    {
        var (left, top, last) = (square.Left, square.Top, square.size - 1);
        var bottom = top - last;
        List<(Slot Cell, int Chip, IBlockType Block)> lifted = [];
        for (var u = 0; u <= last; u++)
        {
            for (var v = 0; v <= last; v++)
            {
                var (x, y) = (left + u, bottom + v);
                if (GetSlot(x, y) is { } cell)
                {
                    lifted.Add((cell, boardData.chips[x, y], boardData.blocks[x, y]));
                    (cell.x, cell.y) = square.isClockwork ? (left + v, bottom + last - u) : (left + last - v, bottom + u);
                }
                if (IsInvalidCoordi(x, y)) (slots[KeyOf(x, y)], boardData.slots[x, y]) = (null, false);
            }
        }
        foreach (var (cell, chip, block) in lifted)
        {
            (slots[KeyOf(cell.x, cell.y)], boardData.slots[cell.x, cell.y]) = (cell, true);
            (boardData.chips[cell.x, cell.y], boardData.blocks[cell.x, cell.y]) = (chip, block);
            PutGenerator(cell);
        }
        return lifted.ConvertAll(static entry => entry.Cell);
    }

    /// <summary>Generators ride on the cells that slide, unless one is there already.</summary>
    public void CarryGenerators(Dictionary<BoardPosition, BoardPosition> moves)
    {
        foreach (var (from, to) in moves)
        {
            if (bringDownGenerator[from.x, from.y]) (bringDownGenerator[from.x, from.y], bringDownGenerator[to.x, to.y]) = (false, true);
            Carry(dicGeneratorDrop, from, to);
            Carry(dicGeneratorSpecialDrop, from, to);
        }

        static void Carry<T>(Dictionary<BoardPosition, T> generators, BoardPosition from, BoardPosition to)
        {
            if (generators.TryGetValue(from, out var generator) && generators.TryAdd(to, generator)) generators.Remove(from);
        }
    }

    /// <summary>The board's own places refill it, whatever cell has come there.</summary>
    private void PutGenerator(Slot cell)
    {
        var place = new BoardPosition(cell.x, cell.y);
        cell.generator = boardData.dicGeneratorDropBlock.ContainsKey(place) || boardData.dicGeneratorSpecialDropBlock.ContainsKey(place);
        if (cell.generator) cell.Owner.GetOrAdd<SlotGenerator>().Enabled = true;
        else if (cell.Get<SlotGenerator>() is { } generator) generator.Enabled = false;
    }
}
