/*
 * Checks a level that has been read and tells what breaks the rules, one sentence for each fault.
 * FaultsOf joins the checks of goals and hits with FaultsOfBoard, which runs for each board and
 * calls the checks of colours, toys, chains, keys, train and ways. They keep no state between them
 * and run only as the result is walked through. Rows grow upwards throughout. Wrong arrows on a
 * train's track throw from GridRoads instead of giving a sentence.
 */
using Velvet.GridCore;

namespace Velvet.Tools.Grids;

/// <summary>What every level of the third board keeps to.</summary>
public static class GridRules
{
    public const int MostGoals = 3;

    /// <summary>
    /// Asked of each screen by itself, not of the board as a whole.
    /// </summary>
    private const int LeastOpenColumns = 3;

    /// <summary>The board does nothing with them.</summary>
    private static readonly string[] Unused = [nameof(ElementType.Mob), nameof(CollectionType.Bear)];
    private static readonly BombType[] UnusedBombs = [BombType.Dye, BombType.EightDirection];

    /// <summary>
    /// Matched against Thing.Name, so an entry has to be spelled as that property has it.
    /// </summary>
    private static readonly string[] NeverGoals =
        [nameof(AdditionType.Honey), nameof(AdditionType.Cloud), nameof(ElementType.Lampe), nameof(ElementType.Lollipop), nameof(ElementType.FlyMob), nameof(ObstacleType.Chain)];

    /// <summary>The camera moves on when none of these is left on a screen, and knows no other goals.</summary>
    private static readonly string[] GoalsOfScreens =
    [
        nameof(ElementType.MusicNote),
        nameof(CollectionType.ToyUnicorn),
        nameof(GridLayer.Jam),
    ];

    /// <summary>More of these come by themselves while a level is played.</summary>
    private static readonly string[] Growing =
    [
        nameof(ElementType.Jelly),
        nameof(ElementType.Bomb),
        nameof(ElementType.Fish),
        nameof(ElementType.Climber),
        nameof(ElementType.CottonCandy),
        nameof(ElementType.EndlessWell),
        nameof(ObstacleType.Bubble),
        nameof(AdditionType.RedCarpet),
        nameof(GridLayer.Jam),
    ];

    private static readonly (int Row, int Column)[] Sides = [(1, 0), (-1, 0), (0, -1), (0, 1)];

    public static IEnumerable<string> FaultsOf(GridLevel level) => FaultsOfGoals(level).Concat(FaultsOfHits(level)).Concat(level.Boards.SelectMany((board, index) =>
        FaultsOfBoard(level, board).Select(fault => level.Boards.Length > 1 ? $"board {index + 1}: {fault}" : fault)));

    private static IEnumerable<string> FaultsOfGoals(GridLevel level)
    {
        if (level.Goals.Count is 0 or > MostGoals) yield return $"a level has one to {MostGoals} goals";
        foreach (var goal in level.Goals)
        {
            var counts = level.Boards.Select(goal.CountIn).Distinct().ToArray();
            if (NeverGoals.Contains(goal.Thing.Name)) yield return $"{goal.Thing.Name} cannot be a goal";
            if (level.Boards[0].Screens.Length > 1 && !GoalsOfScreens.Contains(goal.Thing.Name)) yield return $"the camera does not move on for {goal.Thing.Name}";
            // Such a goal is written to the table as one number for all boards, the smallest
            // count, so they have to hold the same and more than none. Boards with 12 and 12 leave
            // [12] and pass; 12 and 14 are told as "12 or 14".
            if (goal.Number == 0 && !goal.IsCountedInPlay && counts is not [> 0]) yield return $"the boards hold {string.Join(" or ", counts)} of {goal.Thing.Name}";
            if (goal.Thing.IsJelly && !ComesIn(level, goal.Thing.Color)) yield return $"{goal.Thing.Color} jellies are asked for and do not fall";
            // A goal without a number passes, since no count is below its 0.
            if (!Growing.Contains(goal.Thing.Name) && MostOf(level, goal) is var most && most < goal.Number)
                yield return $"{goal.Number} of {goal.Thing.Name} are asked for, and there are {most}";
        }
    }

    /// <summary>What lies on the boards and what falls in.</summary>
    private static int MostOf(GridLevel level, GridGoal goal)
    {
        // A spawn without a colour is given the goal's, or it would not match a goal that asks for
        // one colour.
        var spawns = level.Spawns.FindAll(spawn => goal.Takes(spawn.Thing.Color == ElementColor.None ? spawn.Thing with { Color = goal.Thing.Color } : spawn.Thing));
        // A Total of 0 sets no limit, hence the largest int. Otherwise the board that holds least
        // decides: with 6 and 8 on the boards and a spawn of 3 things that count twice each, there
        // are 6 + 3 * 2 = 12.
        return spawns.Exists(static spawn => spawn.Total == 0)
            ? int.MaxValue
            : level.Boards.Min(goal.CountIn) + spawns.Sum(static spawn => spawn.Total * GridGoal.CountOf(spawn.Thing));
    }

    /// <summary>Hits that a thing does not bear would be counted for a goal and never come.</summary>
    private static IEnumerable<string> FaultsOfHits(GridLevel level) =>
        level.Text.Legend.Values.SelectMany(static things => things).Concat(level.Spawns.Select(static spawn => spawn.Thing)).Distinct()
            .Where(static thing => thing.Hits > thing.MostHits).Select(static thing => $"{thing.Name} {thing.Hits}: it bears {thing.MostHits} at most");

    /// <summary>Whether jellies of a colour come in: they fall, or popcorn turns others into them.</summary>
    private static bool ComesIn(GridLevel level, ElementColor colour) =>
        level.Colours[(int)colour - 1] > 0
            || colour == ElementColor.Purple && level.Boards.All(static board =>
                board.Things.Any(static thing => thing.Piece == ElementType.PopcornBucket));

    private static IEnumerable<string> FaultsOfBoard(GridLevel level, GridBoard board)
    {
        foreach (var thing in board.Things.Distinct())
        {
            if (Unused.Contains(thing.Name) || thing.Piece == ElementType.Bomb && UnusedBombs.Contains((BombType)thing.Kind))
                yield return $"the board does nothing with {thing.Name}";
            // On a level of 17 moves, a clock may have 1 to 16.
            if (thing.Piece == ElementType.Clock && (thing.Number < 1 || thing.Number >= level.Moves))
                yield return $"a clock of {thing.Number} moves does not ring before the moves are over";
            // The "or" belongs to the pattern, so both kinds are asked for a number.
            if (thing.Piece is ElementType.Lawnmower or ElementType.AddStep && thing.Number < 1) yield return $"a {thing.Name} needs a number";
        }
        if (board.Screens.Any(screen => Enumerable.Range(screen.Column, screen.Columns).Count(column => IsOpen(board, screen, column)) < LeastOpenColumns))
            yield return $"fewer than {LeastOpenColumns} columns are open at the top";
        foreach (var fault in FaultsOfColours(board).Concat(FaultsOfToys(board)).Concat(FaultsOfChains(board))
            .Concat(FaultsOfKeys(level, board)).Concat(FaultsOfTrain(level, board)).Concat(FaultsOfWays(board))) yield return fault;
    }

    /// <summary>Whether things can come in at a column: what lies at its top has to be able to fall, which makes room for them.</summary>
    private static bool IsOpen(GridBoard board, GridScreen screen, int column)
    {
        // Rows come from the bottom up, so the last is the highest cell of the column on this
        // screen. A column without cells gives -1, a row below the board.
        var top = Enumerable.Range(screen.Row, screen.Rows).Where(row => board.IsCell(row, column)).DefaultIfEmpty(-1).Last();
        // A larger piece, one that cannot move, a cover, or a place that lists nothing closes the
        // column.
        return board[top, column].Any(static thing =>
            thing.Layer == GridLayer.Piece && PieceKinds.Of(thing.Piece).Traits.HasFlag(ItemTraits.Movable) && thing.Size == 1)
            && !board[top, column].Any(static thing => thing.Layer == GridLayer.Cover);
    }

    /// <summary>Pieces whose colour is fixed must not lie in a match from the start.</summary>
    private static IEnumerable<string> FaultsOfColours(GridBoard board)
    {
        // Each cell is taken as the left, lower or lower left end of a match, so it is enough to
        // look right and up. A line of four is told twice, from its first and its second cell.
        foreach (var (row, column) in board.Cells)
        {
            if (ColourAt(board, row, column) is not { } colour) continue;
            // Three in a row, three in a column, or a square of two by two. Near the edge this
            // also asks for places outside the board, so the board's indexer has to answer there.
            if (Enumerable.Range(1, 2).All(step => ColourAt(board, row, column + step) == colour) || Enumerable.Range(1, 2)
                .All(step => ColourAt(board, row + step, column) == colour)
                || ColourAt(board, row + 1, column) == colour && ColourAt(board, row, column + 1) == colour && ColourAt(board, row + 1, column + 1) == colour)
                yield return $"there is a ready match at {board.Place(row, column)}";
        }
    }

    /// <summary>
    /// Colour and group are compared together, so pieces without a colour still match when they
    /// share a group. Null stands for a place with nothing to match and equals no colour.
    /// </summary>
    private static (ElementColor, int)? ColourAt(GridBoard board, int row, int column) =>
        board[row, column].FirstOrDefault(static thing => thing.Layer == GridLayer.Piece && (thing.Color != ElementColor.None || thing.Group > 0)) is { } piece
            && PieceKinds.Of(piece.Piece).Traits.HasFlag(ItemTraits.MatchElement) ? (piece.Color, piece.Group) : null;

    private static IEnumerable<string> FaultsOfToys(GridBoard board)
    {
        foreach (var toy in board.Toys.Where(static toy => toy.Type is CollectionType.ToyUnicorn or CollectionType.ToyDuck))
        {
            var cells =
                board.All.Where(cell =>
                    cell.Row >= toy.Row && cell.Row < toy.Row + toy.Rows && cell.Column >= toy.Column && cell.Column < toy.Column + toy.Columns)
                .ToArray();
            // Row is the lowest row of a toy, while the message names its upper left corner: a toy
            // from row 2 with 3 rows has its top in row 4.
            var place = board.Place(toy.Row + toy.Rows - 1, toy.Column);
            if (cells.Any(cell => !board[cell.Row, cell.Column].Any(static thing => thing.Layer == GridLayer.Floor))) yield return $"the toy at {place} can be seen";
            if (cells.Any(cell => board.At("belts", cell.Row, cell.Column) != '.')) yield return $"the toy at {place} lies on a belt";
        }
    }

    /// <summary>Every chain hangs on a lock of its colour.</summary>
    private static IEnumerable<string> FaultsOfChains(GridBoard board)
    {
        // Chains that are joined to a lock. Hang also uses the set to know where it has been.
        var hanging = new HashSet<(int Row, int Column)>();
        foreach (var start in board.Cells.Where(cell => LockAt(board, cell.Row, cell.Column) is not null))
            Hang(start, LockAt(board, start.Row, start.Column)!.Value);
        foreach (var (row, column) in board.Cells)
            if (ChainAt(board, row, column) is not null && !hanging.Contains((row, column)))
                yield return $"the chain at {board.Place(row, column)} hangs on no lock of its colour";

        void Hang((int Row, int Column) cell, ElementColor colour)
        {
            // Add comes last in the condition: only chains of the lock's colour are to enter the
            // set, and its false for a known cell keeps the recursion from going round in circles.
            foreach (var (y, x) in Sides)
                if ((cell.Row + y, cell.Column + x) is var next && ChainAt(board, next.Item1, next.Item2) == colour && hanging.Add(next)) Hang(next, colour);
        }
    }

    /// <summary>
    /// Null means no chain at all, which differs from a chain without a colour.
    /// </summary>
    private static ElementColor? ChainAt(GridBoard board, int row, int column) =>
        board[row, column].FirstOrDefault(static thing => thing.Layer == GridLayer.Cover && thing.Type == (int)ObstacleType.Chain)?.Color;
    private static ElementColor? LockAt(GridBoard board, int row, int column) =>
        board[row, column].FirstOrDefault(static thing => thing.Piece == ElementType.Lock)?.Color;

    private static IEnumerable<string> FaultsOfKeys(GridLevel level, GridBoard board)
    {
        // The hits of all doors together are the keys needed: doors of 2 and 3 hits take 5. Pieces
        // of the type Lock, which hold chains, are not counted here.
        var locks = board.Things.Where(static thing => thing.Piece == ElementType.Door).Sum(static door => door.Hits);
        if (board.Things.Count(static thing => thing.Piece == ElementType.Key) is var keys && keys < locks && !FallsIn(level, ElementType.Key))
            yield return $"there are {keys} keys for {locks} locks";
    }

    /// <summary>
    /// One spawn of the type is enough, whatever its Total.
    /// </summary>
    private static bool FallsIn(GridLevel level, ElementType type) => level.Spawns.Exists(spawn => spawn.Thing.Piece == type);

    private static IEnumerable<string> FaultsOfTrain(GridLevel level, GridBoard board)
    {
        if (!board.Things.Any(static thing => thing.Piece == ElementType.TrainCarriage)) yield break;
        // Only the first road is looked at. Follow gives lines before rings, and nothing when the
        // picture has no arrows.
        var road = GridRoads.Follow(board, "track").FirstOrDefault();
        if (road is null || !Stands(road.Cells[0], ElementType.TrainCarriage) || !Stands(road.Cells[^1], ElementType.TrainStation))
        {
            yield return "its track does not lead from a carriage to a station";
            yield break;
        }
        // The cells between the foremost carriage and the station, each of which takes a ticket: 8
        // cells with 2 carriages at the beginning leave 8 - 1 - 2 = 5.
        var way = road.Cells.Length - 1 - road.Cells.TakeWhile(cell => Stands(cell, ElementType.TrainCarriage)).Count();
        if (board.Things.Count(static thing => thing.Piece == ElementType.TrainTicket) < way && !FallsIn(level, ElementType.TrainTicket))
            yield return $"there are too few tickets for {way} cells of track";

        bool Stands((int Row, int Column) cell, ElementType type) => board[cell.Row, cell.Column].Any(thing => thing.Piece == type);
    }

    /// <summary>Portals, exits, and what drives off.</summary>
    private static IEnumerable<string> FaultsOfWays(GridBoard board)
    {
        foreach (var (row, column) in board.Cells)
        {
            // Odd portal numbers are ways in, even ones above 0 are ways out. Going down from a
            // way in, the first cell that is no shaft has to be a way out; the check below asks
            // the same from the other end.
            if (IsWayIn(board, row, column) && !IsWayOut(board, Next(board, row, column, -1), column))
                yield return $"below the portal at {board.Place(row, column)} lies no way out of one";
            if (IsWayOut(board, row, column) && !IsWayIn(board, Next(board, row, column, 1), column))
                yield return $"above the way out at {board.Place(row, column)} lies no portal";
            if (board[row, column].FirstOrDefault(static thing => thing.Piece == ElementType.Lawnmower) is { } mower
                && Foundation.DirectionUtil.dirToV2(mower.Facing) is var step && !board.IsCell(row + (int)step.Y, column + (int)step.X))
                yield return $"the mower at {board.Place(row, column)} has no cell in front of it";
        }
        // This ends the whole method, so a check that also concerns boards without notes has to
        // stand above it.
        if (!board.Things.Any(static thing => thing.Piece == ElementType.MusicNote)) yield break;
        // Rows start at the bottom, so Take(1) leaves the lowest cell of a column on this screen.
        // A column without cells does not fit the pattern and needs no exit.
        foreach (var screen in board.Screens)
            for (var column = screen.Column; column < screen.Column + screen.Columns; column++)
                if (Enumerable.Range(screen.Row, screen.Rows).Where(row => board.IsCell(row, column)).Take(1).ToArray() is [var last]
                    && !board[last, column].Any(static thing => thing.Layer == GridLayer.Exit))
                    yield return $"the column of {board.Place(last, column)} has no exit for notes";
    }

    private static bool IsWayIn(GridBoard board, int row, int column) => board.PortalNumber(row, column) % 2 == 1;
    private static bool IsWayOut(GridBoard board, int row, int column) => board.PortalNumber(row, column) is > 0 and var number && number % 2 == 0;

    /// <summary>The next cell up or down, through shafts.</summary>
    private static int Next(GridBoard board, int row, int column, int step)
    {
        // The first step is taken before any shaft is looked for, so a portal does not find
        // itself. From row 6 with shafts in rows 5 and 4, a step of -1 gives 3. The result may lie
        // outside the board, where IsShaft has to be false for the loop to end.
        do row += step;
        while (board.IsShaft(row, column));
        return row;
    }
}
