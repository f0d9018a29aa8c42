/*
 * Builds the JSON record of one board, starting at ToJson, which writes the level-wide entries and
 * then one grid. ToGrid first makes an object for each place on the board; belts, tracks, curtains
 * and camera points are then written into those same objects, and the list of cells is put
 * together last. The split of hidden toys is worked out once and used twice, for the counts in the
 * record and for how each toy is marked. Curtains and borders that are drawn wrongly stop the
 * writing with a fault of the board.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Velvet.GridCore;

namespace Velvet.Tools.Grids;

/// <summary>Writes one board of a level as the game reads it, with all that falls in.</summary>
public sealed class GridSeed(GridLevel level, GridBoard board)
{
    /// <summary>For each kind of umbrella, whether it wants purple, brown and pink beside the first four colours.</summary>
    private static readonly (bool Purple, bool Brown, bool Pink)[] UmbrellaKinds =
        [(true, false, false), (false, true, false), (true, true, false), (false, true, true), (true, true, true), (false, false, false)];

    /// <summary>
    /// Music notes without a kind take 1, 2, 3, 1 and so on in the order they are written. The
    /// count is not reset, so a second ToJson on the same object goes on where the first stopped.
    /// </summary>
    private int notes;

    public JsonObject ToJson(int id)
    {
        var seed = new JsonObject { ["id"] = id, ["levelGenerator"] = GridFalling.LevelWeights(level) };
        var hiding = Hiding();
        if (hiding.Count > 0) seed["collR"] = new JsonObject(hiding.Select(static group => KeyValuePair.Create(group.Key, (JsonNode?)group.Value)));
        if (level.StartColours.Length > 0)
            seed["initUnmatch"] =
                new JsonObject(GridFalling.Weights(level.StartColours)
                    .Select(static colour => KeyValuePair.Create($"{colour.Color}", (JsonNode?)colour.Weight)));
        // Obstacles and pieces are numbered by separate enums, so the key has to say which of them
        // the number belongs to.
        if (level.Clovers is { } aim)
            seed["fishTargetFinder"] = new JsonObject { [aim.Layer == GridLayer.Cover ? "forcedObstacleType" : "forcedElementType"] = aim.Type };
        if (level.IsMixed) seed["generators"] = GridFalling.MixedGenerators(level, board);
        else seed["itemGeneratorManager"] = GridFalling.Generators(level, board);
        seed["grids"] = new JsonArray(ToGrid(hiding));
        return seed;
    }

    /// <summary>
    /// Leaves out whatever is zero, and hits when they are 1. A counted piece is still written at
    /// one hit, since it is stored as 101.
    /// </summary>
    public static JsonObject Element(GridThing thing)
    {
        var json = new JsonObject { ["type"] = thing.Type };
        Add(json, "subType", thing.StoredKind);
        Add(json, "color", (int)thing.Color);
        if (thing.StoredHits > 1) json["hp"] = thing.StoredHits;
        if (thing.Size > 1) (json["rowSpan"], json["colSpan"]) = (thing.Size, thing.Size);
        Add(json, "colorGroupId", thing.Group);
        Add(json, "direction", (int)thing.Facing);
        return json;
    }

    private static void Add(JsonObject json, string key, int value)
    {
        if (value != 0) json[key] = value;
    }

    private JsonObject ToGrid(Dictionary<string, int> hiding)
    {
        // Places that are neither cell nor shaft stay in here as null.
        var cells = board.All.ToDictionary(static cell => cell, cell => ToCell(cell.Row, cell.Column));
        foreach (var (cell, part) in GridRoads.Belts(board)) cells[cell]!["conveyor"] = part;
        foreach (var (cell, part) in GridRoads.Tracks(board)) cells[cell]!["roadNode"] = part;
        foreach (var (cell, isOpen) in Curtains()) cells[cell]!["curtain"] = new JsonObject { ["isOpen"] = isOpen };
        var grid = new JsonObject { ["id"] = 0, ["startRow"] = 0, ["startCol"] = 0, ["rowSpan"] = board.Rows, ["colSpan"] = board.Columns };
        (grid["cameraRowCount"], grid["cameraColCount"]) = (board.Screens[0].Rows, board.Screens[0].Columns);
        if (board.Screens.Length > 1 || board.Screens[0].Water > 0) SetCamera(grid, cells);
        if (board.Toys.Length > 0) grid["collections"] = new JsonArray([.. board.Toys.Select(toy => ToCollection(toy, hiding.ContainsKey(toy.Group)))]);
        if (Borders() is { Count: > 0 } borders) grid["borders"] = borders;
        // Cells carry no coordinates, so only their position in this list places them: gaps must
        // remain as null. SetCamera may put an object in place of a null, so it has to run before
        // the values are copied here.
        grid["cells"] = new JsonArray([.. cells.Values]);
        return grid;
    }

    private JsonObject? ToCell(int row, int column)
    {
        if (!board.IsCell(row, column)) return board.IsShaft(row, column) ? new() { ["isShaft"] = true } : null;
        var cell = new JsonObject();
        foreach (var thing in board[row, column]) Put(cell, thing);
        if (board.PortalNumber(row, column) is > 0 and var portal) cell["teleId"] = portal;
        if (board.IsWayIn(row, column)) cell["generatorId"] = column + 1;
        if (board.IsUnderWater(row, column)) cell["isFill"] = true;
        // A bare cell would otherwise be an empty object. Belts and the like come later, so such a
        // cell can hold both this and a conveyor.
        if (cell.Count == 0) cell["enable"] = true;
        return cell;
    }

    private void Put(JsonObject cell, GridThing thing)
    {
        // Each layer has one key, so of two things of a layer on one cell the last wins. Toys and
        // portals have no case here: ToCollection and the portal number in ToCell write them.
        switch (thing.Layer)
        {
            case GridLayer.Piece: cell["element"] = Element(Settled(thing)); break;
            case GridLayer.Cover: cell["obstacle"] = new JsonObject { ["type"] = thing.Type, ["hp"] = thing.Hits, ["color"] = (int)thing.Color }; break;
            case GridLayer.Floor: cell["addition"] = new JsonObject { ["type"] = thing.Type, ["hp"] = thing.Hits }; break;
            case GridLayer.Jam: cell["Jam"] = true; break;
            case GridLayer.Rug: cell["dyeRug"] = (int)thing.Color; break;
            case GridLayer.Exit: cell["isExit"] = true; break;
            case GridLayer.Pipe: cell["nozzle"] = new JsonObject { ["position"] = thing.Kind }; break;
        }
    }

    /// <summary>Fills in what the level leaves open about a piece, except for its colour.</summary>
    private GridThing Settled(GridThing piece) => piece.Piece switch
    {
        ElementType.MusicNote when piece.Kind == 0 => piece with { Kind = 1 + notes++ % 3 },
        ElementType.Umbrella =>
            piece with
            {
                Kind = Math.Max(Array.IndexOf(UmbrellaKinds, (Falls(ElementColor.Purple), Falls(ElementColor.Brown), Falls(ElementColor.Pink))), 0),
            },
        _ => piece,
    };

    /// <summary>
    /// Colour numbers begin at 1 and the level's list at 0. For umbrellas, brown and pink without
    /// purple find entry 3 of UmbrellaKinds; a mixture missing there, such as purple and pink
    /// alone, becomes kind 0.
    /// </summary>
    private bool Falls(ElementColor color) => level.Colours[(int)color - 1] > 0;

    /// <summary>Curtains are three cells wide and high; their lower left cell holds them.</summary>
    private IEnumerable<((int Row, int Column) Cell, bool IsOpen)> Curtains()
    {
        // The first uncovered cell of a curtain is taken for its lower left one, which relies on
        // the board listing lower rows and columns further left first. Two curtains of one letter
        // side by side thus part correctly after three columns.
        var covered = new HashSet<(int, int)>();
        foreach (var (row, column) in board.All)
        {
            var letter = board.At("curtains", row, column);
            if (letter == '.' || covered.Contains((row, column))) continue;
            for (var i = 0; i < 9; i++)
                if (board.At("curtains", row + i / 3, column + i % 3) != letter || !covered.Add((row + i / 3, column + i % 3))
                    || !board.IsCell(row + i / 3, column + i % 3))
                    throw board.Fault("curtains", $"the curtain at {board.Place(row, column)} is not three cells wide and high");
            yield return ((row, column), letter == 'o');
        }
    }

    /// <summary>Borders are stored at doubled coordinates: a cell has even ones, and a border lies at the odd one between two cells.</summary>
    private JsonObject Borders()
    {
        var borders = new JsonObject();
        foreach (var (row, column) in board.All)
        {
            // For the cell in row 3 and column 2, the border below is stored at 5 and 4, the one
            // beside it at 6 and 5.
            AddBorder(borders, "below", row, column, 2 * row - 1, 2 * column);
            AddBorder(borders, "beside", row, column, 2 * row, 2 * column + 1);
        }
        return borders;
    }

    private void AddBorder(JsonObject borders, string picture, int row, int column, int outer, int inner)
    {
        var letter = board.At(picture, row, column);
        if (letter == '.') return;
        if (letter != 'x' && !char.IsDigit(letter)) throw board.Fault(picture, $"a candy bar is 1, 2 or x, not '{letter}'");
        // The object of a row is made with its first border and shared by those that follow, so a
        // board without borders yields an empty result, which ToGrid leaves out.
        var line = borders[Key(outer)] ??= new JsonObject();
        line[Key(inner)] = letter == 'x' ? new JsonObject { ["isSteady"] = true } : new JsonObject { ["isSteady"] = false, ["hp"] = letter - '0' };
    }

    /// <summary>
    /// A border below row 0 has the number -1, and the invariant culture keeps its minus sign the
    /// same on each machine.
    /// </summary>
    private static string Key(int number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>Each screen has a point in its middle at which the camera looks; the level begins with a flight from the last to the first.</summary>
    private void SetCamera(JsonObject grid, Dictionary<(int Row, int Column), JsonObject?> cells)
    {
        foreach (var (index, screen) in board.Screens.Index())
        {
            var (isBetweenRows, isBetweenColumns) = (screen.Rows % 2 == 0, screen.Columns % 2 == 0);
            // With an even number the middle lies between two cells and the lower or left one is
            // taken; the offset below records this. Ten rows and nine columns from 0, 0 give cell
            // 4, 4 and offset 1.
            var middle = (screen.Row + (screen.Rows - 1) / 2, screen.Column + (screen.Columns - 1) / 2);
            // The middle may fall on a gap, which then gets a disabled cell just to carry the
            // camera's point.
            var cell = cells[middle] ??= new() { ["enable"] = false };
            cell["cameraTarget"] = index + 1;
            if (isBetweenRows || isBetweenColumns) cell["cameraTargetOffset"] = isBetweenRows && isBetweenColumns ? 6 : isBetweenRows ? 1 : 4;
            if (screen.Water > 0) cell["cameraWaterLevel"] = screen.Water;
        }
        grid["cameraMoveSequenceLevelBegin"] = string.Join('|', Enumerable.Range(1, board.Screens.Length).Reverse());
    }

    private static JsonObject ToCollection(GridToy toy, bool hidesAnew) => new()
    {
        ["type"] = (int)toy.Type,
        ["direction"] = (int)(toy.Columns > toy.Rows ? Direction.Left : Direction.Up),
        ["row"] = toy.Row,
        ["col"] = toy.Column,
        ["rowSpan"] = toy.Rows,
        ["colSpan"] = toy.Columns,
        ["occurrence"] = (int)(hidesAnew ? OccurrenceType.Possible : OccurrenceType.Inevitable),
    };

    /// <summary>How many toys of each size hide, where there are more places than the goal asks for: as many of each as its share of the places.</summary>
    private Dictionary<string, int> Hiding()
    {
        var wanted = new Dictionary<string, int>();
        foreach (var goal in level.Goals.Where(goal => goal.Thing.Layer == GridLayer.Toy && goal.Number > 0 && goal.Number < goal.CountIn(board)))
        {
            var groups = board.Toys.Where(toy => (int)toy.Type == goal.Thing.Type)
                .GroupBy(static toy => toy.Group).Select(static group => (group.Key, Places: group.Count())).ToArray();
            // Shares are rounded down and what is left goes to the largest remainders, so the sum
            // is exactly the goal. For a goal of 5 with 3, 3 and 2 places, each group gets 1 at
            // first; the remainders 7, 7 and 2 then make it 2, 2 and 1.
            var all = groups.Sum(static group => group.Places);
            foreach (var (group, places) in groups) wanted[group] = goal.Number * places / all;
            var left = goal.Number - groups.Sum(group => wanted[group.Key]);
            foreach (var (group, _) in groups.OrderByDescending(group => goal.Number * group.Places % all).Take(left)) wanted[group]++;
        }
        return wanted;
    }
}
