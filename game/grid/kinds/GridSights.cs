/*
 * Lists the notable things on a part of a board, each as a key with the positions of the cells to
 * light. In runs through a table of keys and cell tests, in table order, and then through the two
 * kinds of border. The small factories at the end build most of the tests; those for pieces go
 * through PieceOn, so a closed box hides its content from them.
 */
using Velvet.Tutorials;

namespace Velvet.GridCore;

/// <summary>What a board has besides plain jellies and bombs. What a level is about comes before what it only contains.</summary>
public static class GridSights
{
    /// <summary>
    /// Curtain, Fairy and Letter have names because In treats their keys in a special way; the
    /// table has to use the same constants for that to work.
    /// </summary>
    [NamesText] private const string Curtain = "grid.sight.curtain";

    /// <summary>The road of the fairy is lit with her.</summary>
    [NamesText] private const string Fairy = "grid.sight.fairy";

    /// <summary>Letters are to be found: one is lit, and the others keep their secret.</summary>
    [NamesText] private const string Letter = "grid.sight.letter";

    /// <summary>
    /// The order of the rows is the order in which sights are given out, so moving a row changes
    /// what comes first. The test for the large bomb asks for isBomb as well, because subType means
    /// something else on other pieces: on a jelly, for instance, it can mark a colour group.
    /// </summary>
    [NamesText]
    private static readonly (string Key, Predicate<CellModel> IsAt)[] Table =
    [
        ("grid.sight.door", Piece(ElementType.Door)),
        ("grid.sight.key", Piece(ElementType.Key)),
        ("grid.sight.lock", Piece(ElementType.Lock)),
        (Curtain, static cell => cell.Curtain is not null),
        (Fairy, Piece(ElementType.Fairy)),
        ("grid.sight.train-ticket", Piece(ElementType.TrainTicket)),
        ("grid.sight.lawnmower", Piece(ElementType.Lawnmower)),
        ("grid.sight.umbrella", Piece(ElementType.Umbrella)),
        ("grid.sight.table", Piece(ElementType.Table)),
        ("grid.sight.treasure", Piece(ElementType.Treasure)),
        ("grid.sight.note", static cell => cell.isExit),
        (Letter, Toy(CollectionType.ToyUnicorn)),
        ("grid.sight.duck", Toy(CollectionType.ToyDuck)),
        ("grid.sight.jam-jar", Piece(ElementType.JamJar)),
        ("grid.sight.jam", static cell => cell.hasJam),
        ("grid.sight.popcorn-bucket", Piece(ElementType.PopcornBucket)),
        ("grid.sight.bubble-nozzle", Piece(ElementType.BubbleNozzle)),
        ("grid.sight.red-carpet-roll", Piece(ElementType.RedCarpetRolls)),
        ("grid.sight.waffle", Piece(ElementType.Waffle)),
        ("grid.sight.cupcake", Piece(ElementType.CupCake)),
        ("grid.sight.button", Piece(ElementType.Button)),
        ("grid.sight.antique-box", Piece(ElementType.AntiqueBox)),
        ("grid.sight.mice-box", Piece(ElementType.MiceBox)),
        ("grid.sight.stone", Piece(ElementType.Stone)),
        ("grid.sight.statue", Piece(ElementType.Statue)),
        ("grid.sight.lamp", Piece(ElementType.Lamp)),
        ("grid.sight.bulb", Piece(ElementType.PowerSupply)),
        ("grid.sight.cuckoo-clock", Piece(ElementType.CuckooClock)),
        ("grid.sight.clock", Piece(ElementType.Clock)),
        ("grid.sight.telephone", Piece(ElementType.Telephone)),
        ("grid.sight.balloon", Piece(ElementType.Climber)),
        ("grid.sight.mirror", Piece(ElementType.ColorCopier)),
        ("grid.sight.mushroom", Piece(ElementType.Mushroom)),
        ("grid.sight.safe", Piece(ElementType.Alternater)),
        ("grid.sight.fly-mob", Piece(ElementType.FlyMob)),
        ("grid.sight.firework", Piece(ElementType.FireWork)),
        ("grid.sight.well", Piece(ElementType.EndlessWell)),
        ("grid.sight.cotton-candy", Piece(ElementType.CottonCandy)),
        ("grid.sight.cotton-candy-maker", Piece(ElementType.CottonCandyCreator)),
        ("grid.sight.honey-jar", Piece(ElementType.HoneyJar)),
        ("grid.sight.gift", Piece(ElementType.Gift)),
        ("grid.sight.fish", Piece(ElementType.Fish)),
        ("grid.sight.marked-jelly", Piece(ElementType.MarkedJelly)),
        ("grid.sight.add-moves", Piece(ElementType.AddStep)),
        ("grid.sight.water-pot", Piece(ElementType.WaterPot)),
        ("grid.sight.bomb-big", static cell => PieceOn(cell) is { isBomb: true, subType: (int)BombType.BigBomb2x2 }),
        ("grid.sight.book", Piece(ElementType.Book)),
        ("grid.sight.bubble", Cover(ObstacleType.Bubble)),
        ("grid.sight.pretzel", Cover(ObstacleType.Pretzel)),
        ("grid.sight.ice-block", Cover(ObstacleType.IceBlock)),
        ("grid.sight.container", Cover(ObstacleType.Container)),
        ("grid.sight.ice-layer", Floor(AdditionType.IceLayer)),
        ("grid.sight.tiles", Floor(AdditionType.Tiles)),
        ("grid.sight.cloud", Floor(AdditionType.Cloud)),
        ("grid.sight.honey", Floor(AdditionType.Honey)),
        ("grid.sight.dye-rug", static cell => cell.dyeRug is not null),
        ("grid.sight.conveyor", static cell => cell.conveyor is not null),
        ("grid.sight.teleporter", static cell => cell.teleporterId > 0),
        ("grid.sight.water", static cell => cell.isFill),
    ];

    /// <summary>Candy bars lie between cells.</summary>
    [NamesText]
    private static readonly (string Key, bool IsSteady)[] Borders = [("grid.sight.border", false), ("grid.sight.border-steady", true)];

    /// <summary>
    /// Runs only while its result is enumerated, so it reads the board as it is at that moment. A
    /// key comes at most once, with all its cells together, and a sight without cells is left out.
    /// </summary>
    public static IEnumerable<Sight> In(GridModel board, GridRange part)
    {
        var cells = board.AllCells(part).Where(static cell => cell.available).ToList();
        // Nothing is told of what a closed curtain hides: that is left to the first level that shows it.
        var seen = cells.FindAll(static cell => !cell.IsUnderClosedCurtain);
        // Only the curtain is looked for among all cells, since the cells under a closed one are
        // missing from the others. The road is added only if a fairy was found, and Union keeps a
        // cell that is both from being listed twice. For letters, the first cell found decides:
        // the cells that share its collection model stay, so a letter that spans several cells is
        // lit whole.
        foreach (var (key, isAt) in Table)
            if ((key == Curtain ? cells : seen).FindAll(isAt) is { Count: > 0 } some)
                yield return SightAt(key, key switch
                {
                    Fairy => [.. some.Union(seen.FindAll(static cell => cell.HasRoadNode()))],
                    Letter => some.FindAll(cell => cell.collectionModel == some[0].collectionModel),
                    _ => some,
                });
        // Borders are looked for among all available cells, those under a closed curtain included.
        foreach (var (key, isSteady) in Borders)
            if (cells.FindAll(cell => HasBorder(board, cell, isSteady)) is { Count: > 0 } some) yield return SightAt(key, some);
    }

    /// <summary>
    /// The column becomes x and the row y: a cell in row 2, column 5 gives (5, 2).
    /// </summary>
    private static Sight SightAt([NamesText] string key, List<CellModel> cells) => new(key, cells.ConvertAll(static cell => new Vector2(cell.col, cell.row)));

    /// <summary>
    /// Looking up and right is enough to meet a border between two cells of the part from one of
    /// them, the lower or the left one. Where there is no border, the comparison is of null with a
    /// bool, which is false for both kinds.
    /// </summary>
    private static bool HasBorder(GridModel board, CellModel cell, bool isSteady) =>
        board.GetBorder(cell.row, cell.col, Direction.Up)?.IsSteady == isSteady || board.GetBorder(cell.row, cell.col, Direction.Right)?.IsSteady == isSteady;

    /// <summary>The piece that is seen on a cell: none in a closed box.</summary>
    private static ElementModel? PieceOn(CellModel cell) => cell.obstacle is { type: ObstacleType.Container } ? null : cell.element;

    /// <summary>
    /// An empty cell or a closed box gives null, which equals no type, so the test simply fails.
    /// </summary>
    private static Predicate<CellModel> Piece(ElementType type) => cell => PieceOn(cell)?.type == type;
    /// <summary>
    /// Reads the obstacle directly, so the box itself is still found although PieceOn hides what is
    /// in it.
    /// </summary>
    private static Predicate<CellModel> Cover(ObstacleType type) => cell => cell.obstacle?.type == type;
    private static Predicate<CellModel> Floor(AdditionType type) => cell => cell.addition?.type == type;
    /// <summary>
    /// Does not go through PieceOn: a toy is found whatever obstacle lies on its cell.
    /// </summary>
    private static Predicate<CellModel> Toy(CollectionType type) => cell => cell.collectionModel?.type == type;
}
