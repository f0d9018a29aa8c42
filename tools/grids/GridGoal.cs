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

    /// <summary>They count when they are gone, not with each hit.</summary>
    private static readonly ElementType[] CountedOnce =
    [
        ElementType.Button, ElementType.Alternater, ElementType.Umbrella, ElementType.Table, ElementType.CuckooClock, ElementType.Door,
        ElementType.Statue, ElementType.FireWork, ElementType.Lamp, ElementType.Telephone, ElementType.Lawnmower,
    ];

    /// <summary>Goals of these take them in any colour; of all others that have one, a goal asks for a colour.</summary>
    private static readonly ElementType[] AnyColour =
        [ElementType.Clock, ElementType.Climber, ElementType.Mushroom, ElementType.MarkedJelly, ElementType.MusicNote, ElementType.Alternater, ElementType.Lawnmower];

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
        if (Thing.Piece == ElementType.TrainCarriage) return board.Things.Any(Matches) ? 1 : 0;
        return board.Things.Where(Matches).Sum(thing => Array.IndexOf(CountedOnce, thing.Piece) >= 0 ? 1 : thing.Hits);
    }

    public JsonObject ToJson(int count) => new()
    {
        ["type"] = (int)Kinds[Thing.Layer],
        ["subType"] = Thing.Type,
        ["color"] = (int)Thing.Color,
        ["num"] = IsCountedInPlay ? 0 : Number > 0 ? Number : count,
    };

    private bool Matches(GridThing thing) =>
        thing.Layer == Thing.Layer && thing.Type == Thing.Type && (thing.Color == Thing.Color || Array.IndexOf(AnyColour, thing.Piece) >= 0);
}
