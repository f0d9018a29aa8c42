namespace Velvet.ChipCore;

/// <summary>Whether the chip is part of a line of three or more.</summary>
public sealed partial class SlotForChip
{
    /// <summary>The match through this cell; none when there is none. <paramref name="cpuAI"/> also looks at what lies below it.</summary>
    public GameMain.Solution? MatchAnaliz(bool cpuAI)
    {
        if (chip == null || chip.IsMuteki || !chip.IsMatchable()) return null;
        var (right, left, up, down) = (Walk(1, 0), Walk(-1, 0), Walk(0, 1), Walk(0, -1));
        if (right.Length + left.Length < 2 && up.Length + down.Length < 2) return null;
        var match = new GameMain.Solution(slot.x, slot.y, chip.id, right.Length, left.Length, up.Length, down.Length);
        match.potential = chip.GetPotential() + (match.h ? right.Potential + left.Potential : 0) + (match.v ? up.Potential + down.Potential : 0);
        if (cpuAI) CountStones(match);
        return match;
    }

    /// <summary>Whether a chip joins a match of this colour.</summary>
    public bool Joins(int color) => slot.canBeCrush && chip != null && chip.id == color && chip.IsMatchable();

    /// <summary>Equal chips in one direction, and what they are worth.</summary>
    private (int Length, int Potential) Walk(int stepX, int stepY)
    {
        var (length, potential) = (0, 0);
        while (BoardManager.main.GetSlot(slot.x + (length + 1) * stepX, slot.y + (length + 1) * stepY) is { } next && next.slotForChip.Joins(chip!.id))
        {
            length++;
            potential += next.slotForChip.chip!.GetPotential();
        }
        return (length, potential);
    }

    private static void CountStones(GameMain.Solution match)
    {
        foreach (var cell in match.Cells())
        {
            if (cell.IsExistRockCandy())
            {
                match.aiBackStoneCount++;
                continue;
            }
            match.aiBackStoneNullCount++;
            if (BoardManager.main.boardData.rescueGinerManSize[cell.x, cell.y] != RescueGingerManSize.Null) match.aiBackStoneIncludeRescueGingerManCount++;
        }
    }
}
