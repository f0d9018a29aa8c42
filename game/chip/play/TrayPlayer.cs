namespace Velvet.ChipCore;

/// <summary>Moves on the chip board as people do who know the game: towards the goals, glad of powers, and not always with a clear head.</summary>
public static class TrayPlayer
{
    private const float Wanted = 7;
    private const float Obstacle = 6;

    /// <summary>What it is worth to set a power off.</summary>
    private static readonly Dictionary<ChipType, float> Powers = new()
    {
        [ChipType.HBomb] = 6,
        [ChipType.VBomb] = 6,
        [ChipType.SimpleBomb] = 10,
        [ChipType.RainbowBomb] = 24,
        [ChipType.CandyChip] = 14,
    };

    /// <summary>Cells that a power reaches, from its own.</summary>
    private static readonly Dictionary<ChipType, Func<int, int, bool>> Reaches = new()
    {
        [ChipType.HBomb] = static (x, y) => y == 0,
        [ChipType.VBomb] = static (x, y) => x == 0,
        [ChipType.SimpleBomb] = static (x, y) => Math.Abs(x) + Math.Abs(y) <= 2,
    };

    private static GameMain Level => GameMain.main;
    private static BoardManager Board => BoardManager.main;

    /// <summary>The chip to move and where to; none when there is no move.</summary>
    public static (Chip Chip, Side Side)? Choose()
    {
        List<(float Worth, Chip Chip, Side Side)> moves =
        [
            .. GameMain.FindMoves(false)
                .Where(static move => move.From.GetChip() != null).Select(static move => (WorthOf(move), move.From.GetChip()!, SideOf(move))),
            .. Board.Cells().Where(static cell => cell.GetChip() is CandyChip && cell.GetBlock() == null).SelectMany(Rolls),
        ];
        if (moves.Count == 0) return null;
        var (_, chip, side) = HumanChoice.Among(moves, static move => move.Worth);
        return (chip, side);
    }

    private static Side SideOf(GameMain.Move move) =>
        Utils.straightSides.First(side => (move.fromX + Utils.SideOffsetX(side), move.fromY + Utils.SideOffsetY(side)) == (move.toX, move.toY));

    /// <summary>A candy rolls over all that lies on its way, at best into a pocket.</summary>
    private static IEnumerable<(float, Chip, Side)> Rolls(Slot cell)
    {
        foreach (var side in Utils.straightSides)
        {
            var worth = 0f;
            var next = Board.GetNearSlot(cell.x, cell.y, side);
            if (next is not { canBeControl: true }) continue;
            for (; next is not null; next = Board.GetNearSlot(next.x, next.y, side))
            {
                if (next.GetBlock() is { } block && block != null)
                {
                    worth += block.blockType == IBlockType.Pocket && IsOpen(CollectBlockType.PocketCandy) ? 4 * Wanted : Obstacle;
                    break;
                }
                worth += WorthOf(next) / 2;
            }
            yield return (worth, cell.GetChip()!, side);
        }
    }

    private static float WorthOf(GameMain.Move move)
    {
        if (move.solution is not { } match) return 1.3f * (PowerOf(move.From) + PowerOf(move.To)) + WorthOf(move.From) + WorthOf(move.To);
        List<Slot> cells = [.. match.Cells()];
        var spreadsJam = MapData.main.target == GoalTarget.Jelly && cells.Exists(static cell => cell.IsPaintedJelly);
        return cells.Sum(WorthOf) + cells.Count(cell => spreadsJam && !cell.IsPaintedJelly) * Wanted + WorthOfMaking(match)
            + cells.SelectMany(static cell => Utils.straightSides.Select(side => Board.GetNearSlot(cell.x, cell.y, side)))
                .Distinct().Sum(cell => WorthFromBeside(cell, match.color));
    }

    /// <summary>How much the power is worth that a match makes.</summary>
    private static float WorthOfMaking(GameMain.Solution match)
    {
        if (match.itemBlock51Count > 0) return IsOpen(CollectBlockType.MakeRainbowChip) ? 60 : 22;
        if (match.itemBlock33Count > 0) return IsOpen(CollectBlockType.MakeSimpleBomb) ? 40 : 18;
        if (match.itemBlock41Count > 0) return IsOpen(match.h ? CollectBlockType.MakeVBomb : CollectBlockType.MakeHBomb) ? 40 : 9;
        return 0;
    }

    /// <summary>What a burst of a cell brings.</summary>
    private static float WorthOf(Slot cell) =>
        PowerOf(cell) + (Level.IdNeedCollected(cell.GetChip()?.id ?? -1) ? Wanted : 0) + (cell.GetBlock() != null ? Obstacle : 0)
            + (cell.IsExistRockCandy() ? Wanted : 0) + (LiesBelowLoad(cell) ? Obstacle : 0);

    private static float WorthFromBeside(Slot? cell, int color)
    {
        if (cell?.GetBlock() is not { } block || block == null || !block.CanBeCrushedByNearSlot()) return 0;
        return block.blockType is >= IBlockType.SpriteDrink_1_HP1 and <= IBlockType.SpriteDrink_6_HP3
            && (block.blockType - IBlockType.SpriteDrink_1_HP1) / 3 != color
            ? 0
            : Obstacle;
    }

    /// <summary>What a power on a cell is worth, with all that it reaches: some obstacles break for nothing else.</summary>
    private static float PowerOf(Slot cell)
    {
        var type = cell.GetChip()?.chipType ?? ChipType.None;
        return Powers.GetValueOrDefault(type)
            + (Reaches.TryGetValue(type, out var reaches) ? Board.Cells().Where(other => reaches(other.x - cell.x, other.y - cell.y)).Sum(WorthOfHit) : 0);
    }

    private static float WorthOfHit(Slot cell) => (cell.GetBlock() != null ? Obstacle : 0) + (cell.IsExistRockCandy() ? Obstacle / 2 : 0);
    private static bool IsOpen(CollectBlockType goal) => Level.countOfEachTargetCountPreValue[(int)goal] > 0;

    private static bool LiesBelowLoad(Slot cell)
    {
        for (var up = Board.GetNearSlot(cell.x, cell.y, Side.Top); up is not null; up = Board.GetNearSlot(up.x, up.y, Side.Top))
            if (up.GetChip() is { chipType: ChipType.BringDown or ChipType.CreamCracker }) return true;
        return false;
    }
}
