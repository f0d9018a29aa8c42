using System.Text.Json.Nodes;
using Velvet.GridCore;

namespace Velvet.Tools.Grids;

/// <summary>What a level asks for, as "Waffle", "blue Key 4" or "red 20". Without a number it is all that the board holds.</summary>
public sealed record GridGoal(GridThing Thing, int Number)
{
    /// <summary>The board counts them by itself, since they grow or are many.</summary>
    private static readonly string[] CountedInPlay =
    [
        nameof(ElementType.Waffle),
        nameof(ElementType.CottonCandy),
        nameof(AdditionType.Tiles),
        nameof(GridLayer.Jam),
    ];

    private static readonly Dictionary<GridLayer, ItemType_N> Kinds = new()
    {
        [GridLayer.Piece] = ItemType_N.Element,
        [GridLayer.Cover] = ItemType_N.Obstacle,
        [GridLayer.Floor] = ItemType_N.Addition,
        [GridLayer.Toy] = ItemType_N.Collection,
        [GridLayer.Jam] = ItemType_N.Jam,
    };

    public bool IsCountedInPlay => Number == 0 && Array.IndexOf(CountedInPlay, Thing.Name) >= 0;

    public static GridGoal Read(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var number = words.Length > 1 && int.TryParse(words[^1], out var last) ? last : 0;
        var thing = GridThing.Read(string.Join(' ', number > 0 ? words[..^1] : words));
        return Kinds.ContainsKey(thing.Layer) ? new(thing, number) : throw new FormatException($"{thing.Name} is no goal");
    }

    /// <summary>What a board holds of it.</summary>
    public int CountIn(GridBoard board)
    {
        if (Thing.Layer == GridLayer.Toy) return board.Toys.Count(toy => (int)toy.Type == Thing.Type);
        if (Thing.Piece == ElementType.TrainCarriage) return board.Things.Any(Takes) ? 1 : 0;
        return board.Things.Where(Takes).Sum(CountOf);
    }

    public JsonObject ToJson(GridBoard[] boards)
    {
        var goal = new JsonObject
        {
            ["type"] = (int)Kinds[Thing.Layer],
            ["subType"] = Thing.Type,
            ["color"] = (int)Thing.Color,
            ["num"] = IsCountedInPlay ? 0 : Number > 0 ? Number : boards.Min(CountIn),
        };
        // The goal's picture has as many hits as most of these things take.
        var hits = boards.SelectMany(static board => board.Things).Where(Takes).CountBy(static thing => thing.Hits)
            .OrderBy(static kind => (kind.Value, kind.Key)).LastOrDefault().Key;
        if (hits > 1) goal["hits"] = hits;
        return goal;
    }

    /// <summary>How often one of them counts.</summary>
    public static int CountOf(GridThing thing) => thing.PieceKind.Counted is CountedHits.Each ? thing.Hits : 1;

    /// <summary>Mowers count without their colour.</summary>
    public bool Takes(GridThing thing) => thing.Layer == Thing.Layer && thing.Type == Thing.Type
        && (thing.Color == Thing.Color || thing.PieceKind.CountsInAnyColor || thing.Piece == ElementType.Lawnmower);
}
