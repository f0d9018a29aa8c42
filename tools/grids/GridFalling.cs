/*
 * Builds the JSON that tells which things fall into a level: colour weights and caps for the whole
 * level, and one generator for each column, in a newer or an older form. Spawns with a share take
 * their percentage, and jellies get what is left of a hundred. The newer form splits a generator's
 * spawns into weights, conditions and waves, and its helpers leave out limits of 0. Generators are
 * numbered from 1, while the board counts its columns from 0.
 */
using System.Text.Json.Nodes;
using Velvet.GridCore;

namespace Velvet.Tools.Grids;

/// <summary>Writes what falls in. Each column has a generator of its own, numbered like the column.</summary>
public static class GridFalling
{
    private const int Percent = 100;
    /// <summary>
    /// Weights are whole numbers, so a percent is cut into hundredths before colours divide it: 5
    /// percent over three equal colours gives 166 each, where plain percents would give 1.
    /// </summary>
    private const int Unit = 100;

    /// <summary>A generator draws from its own things and from the level's colours.</summary>
    private const int OwnAndCommon = 1;

    /// <summary>
    /// The place in the array names the colour, counted from 1, and is taken before zeros are
    /// dropped: [3, 0, 2] gives colour 1 a weight of 3 and colour 3 a weight of 2.
    /// </summary>
    public static IEnumerable<(ElementColor Color, int Weight)> Weights(int[] colours) =>
        colours.Select(static (weight, index) => ((ElementColor)(index + 1), weight)).Where(static colour => colour.weight > 0);

    public static JsonObject LevelWeights(GridLevel level) => new()
    {
        ["colorWeight"] = Numbers(level.Colours),
        ["dropController"] = new JsonArray([
            .. level.Spawns.Where(static spawn => spawn.Most > 0)
                .Select(static spawn => new JsonObject { ["type"] = spawn.Thing.Type, ["maxIn"] = spawn.Most }),
        ]),
    };

    public static JsonObject Generators(GridLevel level, GridBoard board)
    {
        var manager = new JsonObject
        {
            ["UseNewMethod"] = true,
            ["weightedItems"] = WeightedColours(level),
            ["itemGenerators"] = new JsonArray([.. Enumerable.Range(1, board.Columns).Select(column => Generator(level, board, column))]),
        };
        if (level.Carpet > 0) manager["minRedCarpetOnBoard"] = level.Carpet;
        // Does not match when the level has no pairs. A pair of 2 and 5 starts with a count of 2
        // and then allows intervals from 2 to 5.
        if (level.Pairs is var (least, most))
            manager["multiDrop"] = new JsonObject { ["initCount"] = Numbers([least]), ["minInterval"] = least, ["maxInterval"] = most };
        return manager;
    }

    /// <summary>The older generators, which hardly ever give the same colour twice running.</summary>
    public static JsonArray MixedGenerators(GridLevel level, GridBoard board)
    {
        // The older form writes only type, kind and weight, so anything else that the level asks
        // for would be lost without a word. It stops here instead.
        if (level.Pairs is not null || level.Carpet > 0 || level.Spawns.Exists(static spawn => spawn.Share == 0) || board.Has("first"))
            throw level.Text.Fault(1, "\"mixed\" goes with % alone");
        // The jelly's weight is the same in every column, since it leaves out all shares, even of
        // spawns that do not come there. With one spawn of 10 in column 1 alone, that column has
        // 90 and 10, the others just 90.
        return new([.. Enumerable.Range(1, board.Columns).Select(column => new JsonObject
        {
            ["id"] = column,
            ["elements"] = new JsonArray([
                new JsonObject { ["type"] = (int)ElementType.Jelly, ["weight"] = Percent - level.Spawns.Sum(static spawn => spawn.Share) },
                .. level.Spawns.Where(spawn => spawn.ComesAt(column))
                    .Select(static spawn =>
                        new JsonObject { ["type"] = spawn.Thing.Type, ["subType"] = spawn.Thing.StoredKind, ["weight"] = spawn.Share }),
            ]),
        })]);
    }

    private static JsonObject Generator(GridLevel level, GridBoard board, int column)
    {
        // A spawn may pass several of the filters below and is then written under each of those
        // keys.
        var spawns = level.Spawns.Where(spawn => spawn.ComesAt(column)).ToArray();
        var shares = spawns.Where(static spawn => spawn.Share > 0).ToArray();
        var generator = new JsonObject { ["generatorID"] = column, ["geneConditionDefault"] = new JsonArray([.. shares.Select(Limits)]) };
        if (shares.Length > 0)
            generator["generatorWeights"] =
                new JsonObject { ["mode"] = OwnAndCommon, ["elemWeights"] = new JsonArray([.. shares.SelectMany(spawn => WeightsOf(level, spawn))]) };
        // The board counts from 0, hence the step back. The queue is written only where the
        // picture puts something first.
        if (board.First(column - 1).ToArray() is { Length: > 0 } first)
            generator["geneConditionPresetQueue"] = new JsonObject { ["presetQueue"] = new JsonArray([.. first.Select(GridSeed.Element)]) };
        Add(generator, "geneConditionElim", spawns.Where(static spawn => spawn.Always).Select(static spawn => With(Limits(spawn), "maxOnBoard", spawn.Most)));
        Add(generator, "geneConditionRound", spawns.Where(static spawn => spawn.Every is not null).Select(spawn => Wave(spawn, board.Columns)));
        if (level.Carpet > 0) generator["geneRedCarpetRolls"] = true;
        return generator;
    }

    private static void Add(JsonObject generator, string key, IEnumerable<JsonObject> conditions)
    {
        if (conditions.ToArray() is { Length: > 0 } some) generator[key] = new JsonArray([.. some]);
    }

    /// <summary>
    /// The cap from Most is written only for spawns with a share; those that always come get theirs
    /// as maxOnBoard from the caller.
    /// </summary>
    private static JsonObject Limits(GridSpawn spawn)
    {
        var json = new JsonObject { ["element"] = GridSeed.Element(spawn.Thing) };
        if (spawn.Share > 0) With(json, "maxLimit", spawn.Most);
        With(json, "maxSpawnPerRound", spawn.Wave);
        return With(json, "maxSpawnTotal", spawn.Total);
    }

    /// <summary>
    /// Each column counts its own moves. Where their number varies, the columns are due at different
    /// moves, so each waits as many times longer as there are columns.
    /// </summary>
    private static JsonObject Wave(GridSpawn spawn, int columns)
    {
        // Every must be set, which the caller has checked. On 6 columns, 2 to 3 moves become 12 to
        // 18, while a fixed 4 stays 4 and falls due in all columns alike.
        var (least, most) = spawn.Every!.Value;
        if (least < most) (least, most) = (least * columns, most * columns);
        var json = With(With(Limits(spawn), "minInterval", least), "maxInterval", most);
        // Overrides the limit set above, so that a wave without a size still brings one thing.
        json["maxSpawnPerRound"] = Math.Max(spawn.Wave, 1);
        // A varying wave may first come after any count from 1 to the widened maximum, here 18,
        // which spreads the columns from the start. A fixed one has its interval as the only
        // choice.
        json["initCountDown"] = Numbers(least < most ? [.. Enumerable.Range(1, most)] : [least]);
        return json;
    }

    /// <summary>The colours share what other things that fall in leave of a hundred.</summary>
    private static JsonArray WeightedColours(GridLevel level)
    {
        // Shares of 10 and 5 leave 8500, which colours weighted 1, 1 and 2 split into 2125, 2125
        // and 4250. Division drops remainders, so the sum may fall slightly short.
        var left = (Percent - level.Spawns.Sum(static spawn => spawn.Share)) * Unit;
        return new([
            .. Weights(level.Colours).Select(colour =>
                Weighted(GridThing.Jelly with { Color = colour.Color }, left * colour.Weight / level.Colours.Sum())),
        ]);
    }

    /// <summary>
    /// A thing that comes in each colour splits its share as the jellies do: 10 percent over
    /// weights 1, 1 and 2 gives 250, 250 and 500. Otherwise it is one entry of 1000.
    /// </summary>
    private static IEnumerable<JsonObject> WeightsOf(GridLevel level, GridSpawn spawn) => spawn.ComesInEachColour
        ? Weights(level.Colours).Select(colour => Weighted(spawn.Thing with { Color = colour.Color }, spawn.Share * Unit * colour.Weight / level.Colours.Sum()))
        : [Weighted(spawn.Thing, spawn.Share * Unit)];

    private static JsonObject Weighted(GridThing thing, int weight) => new() { ["element"] = GridSeed.Element(thing), ["weight"] = weight };

    /// <summary>
    /// A value of 0 or less means no limit was given, so the key is left out. Changes the object it
    /// is handed and returns the same one, so that calls can be nested.
    /// </summary>
    private static JsonObject With(JsonObject json, string key, int value)
    {
        if (value > 0) json[key] = value;
        return json;
    }

    private static JsonArray Numbers(int[] numbers) => new([.. numbers.Select(static number => (JsonNode)number)]);
}
