namespace Velvet.GridCore;

/// <summary>Moves on the third board as people do who know the game: towards the goals, glad of bombs, and not always with a clear head.</summary>
public static class GridPlayer
{
    private const float Wanted = 7;
    private const float Obstacle = 5;

    /// <summary>Added to what a piece is worth when a goal needs only that one; the more the goal still needs, the less is added.</summary>
    private const float Last = 14;

    /// <summary>A clock that rings soon comes before all else.</summary>
    private const float Urgent = 100;

    /// <summary>What it is worth to have a bomb, and so to make one.</summary>
    private static readonly Dictionary<BombType, float> Bombs = new()
    {
        [BombType.Horizontal] = 9,
        [BombType.Vertical] = 9,
        [BombType.Square] = 10,
        [BombType.Cross] = 18,
        [BombType.Color] = 24,
        [BombType.BigBomb2x2] = 20,
    };

    /// <summary>
    /// Cells that a bomb reaches, from its own. For a cross bomb a row and a column stand for the large square that it clears: they have about as many.
    /// </summary>
    private static readonly Dictionary<BombType, Func<int, int, bool>> Reaches = new()
    {
        [BombType.Horizontal] = static (rows, _) => rows == 0,
        [BombType.Vertical] = static (_, columns) => columns == 0,
        [BombType.Square] = static (rows, columns) => Math.Abs(rows) <= 1 && Math.Abs(columns) <= 1,
        [BombType.Cross] = static (rows, columns) => rows == 0 || columns == 0,
    };

    private static LevelModel Level => LevelController.Current!.level;
    private static GridModel Board => Level.currGrid;

    /// <summary>None when there is no move.</summary>
    public static SwapablePair? Choose() =>
        Engine.Instance!.GetAllSwapablePairs(Board.activeRange) is { } moves ? HumanChoice.Among(moves, WorthOf) : null;

    /// <summary>What a move brings towards the goals.</summary>
    public static float WorthOf(SwapablePair move)
    {
        var cells = new HashSet<CellModel>();
        var worth = WorthOfMatch(move.activeMatchInfo, cells) + WorthOfMatch(move.passiveMatchInfo, cells);
        if (move.type == SwapType.Normal) return worth;
        return worth + 1.3f * (WorthOfBlast(move.activeCell, move.passiveCell) + WorthOfBlast(move.passiveCell, move.activeCell));
    }

    private static float WorthOfMatch(MatchInfo? match, HashSet<CellModel> counted)
    {
        if (match is null) return 0;
        var spreadsJam = match.matchCells.Exists(static cell => cell.hasJam);
        var worth = match.complex is { } bomb ? bomb.isFish ? 2 * Wanted : Bombs.GetValueOrDefault((BombType)bomb.subType) : 0;
        worth += WorthOfGoal(ItemType_N.Element, (int)ElementType.Jelly, match.color) * match.matchCells.Count;
        foreach (var cell in match.matchCells)
        {
            if (counted.Add(cell)) worth += WorthOfHit(cell) + (spreadsJam && !cell.hasJam ? Wanted : 0) + (LiesBelowNote(cell) ? Obstacle : 0);
            foreach (var side in Engine.SIDE_DIRECTIONS)
                if (Board.GetActiveCellByDirection(cell.row, cell.col, side) is { isSideElimByMatch: true } beside && counted.Add(beside))
                    worth += WorthOfHit(beside, match.color);
        }
        return worth;
    }

    /// <summary>What a bomb brings where the swap takes it.</summary>
    private static float WorthOfBlast(CellModel from, CellModel to)
    {
        if (from.element is not { isBomb: true } bomb) return 0;
        var type = (BombType)bomb.subType;
        var worth = Bombs.GetValueOrDefault(type) / 2;
        if (Reaches.TryGetValue(type, out var reaches))
            worth +=
                Board.AllCells(Board.activeRange).Where(cell => reaches(cell.row - to.row, cell.col - to.col)).Sum(static cell => WorthOfHit(cell)) / 2;
        return worth;
    }

    /// <summary>What a hit on a cell does for the goals, and for room on the board.</summary>
    private static float WorthOfHit(CellModel cell, ElementColor from = ElementColor.None)
    {
        if (cell.obstacle is { } cover) return Math.Max(WorthOfGoal(ItemType_N.Obstacle, (int)cover.type), Obstacle);
        var worth = cell.collectionModel is { } hidden ? WorthOfGoal(ItemType_N.Collection, (int)hidden.type) : 0;
        if (cell.addition is { } layer) worth += Math.Max(WorthOfGoal(ItemType_N.Addition, (int)layer.type), 1);
        if (cell.element is not { isJelly: false } piece || piece.isElementLock && from != ElementColor.None && from != piece.color) return worth;
        return worth + piece.type switch
        {
            ElementType.Clock => 2 * Wanted + Urgent / Math.Max(piece.subType, 1),
            ElementType.Lock => 4 * Wanted,
            ElementType.AddStep => 2 * Wanted,
            ElementType.Bomb => Bombs.GetValueOrDefault((BombType)piece.subType) / 2,
            _ when piece.kind.FallsInFor is not ElementType.None => 2 * Wanted,
            _ => Math.Max(WorthOfGoal(ItemType_N.Element, (int)piece.type, piece.color), piece.isMarkedJelly ? 0 : Obstacle),
        };
    }

    /// <summary>0 when nothing of it is wanted any more.</summary>
    private static float WorthOfGoal(ItemType_N kind, int type, ElementColor color = ElementColor.None) =>
        Level.CheckThenGetRemainNumOfTarget(kind, type, color) is > 0 and var left ? Wanted + Last / left : 0;

    private static bool LiesBelowNote(CellModel cell)
    {
        for (var up = cell.prev; up is not null; up = up.prev)
            if (up.element is { isMusicNote: true }) return true;
        return false;
    }
}
