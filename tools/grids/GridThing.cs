using Velvet.GridCore;

namespace Velvet.Tools.Grids;

/// <summary>Where on its cell a thing belongs.</summary>
public enum GridLayer
{
    Piece,
    Cover,
    Floor,
    Toy,
    Jam,
    Rug,
    Exit,
    Portal,
    Pipe,
}

/// <summary>
/// A thing that a letter stands for, or that falls in: "blue Chain", "Lawnmower right 10", "MusicNote GClef", "portal to a" or just "red".
/// What is left out is any colour, any kind and all its hits.
/// </summary>
public sealed record GridThing(GridLayer Layer, int Type = 0)
{
    public static readonly GridThing Jelly = new(GridLayer.Piece, (int)ElementType.Jelly);

    /// <summary>Colours as levels name them, in the order of their numbers.</summary>
    public static readonly string[] Colours = ["", "red", "blue", "green", "yellow", "purple", "brown", "pink"];

    /// <summary>Added to the stored hits of pieces that give something after so many of them: this tells the game that it is a count.</summary>
    private const int IsCount = 100;

    /// <summary>How levels name the variants of a piece.</summary>
    private static readonly Dictionary<ElementType, Func<string, int>> Kinds = new()
    {
        [ElementType.Bomb] = static kind => (int)Enum.Parse<BombType>(kind),
        [ElementType.MusicNote] = static kind => (int)Enum.Parse<MusicNoteType>(kind),
        [ElementType.HoneyJar] = static kind => (int)Enum.Parse<HoneyJarType>(kind),
        [ElementType.Lawnmower] = static kind => (int)Enum.Parse<Direction>(kind, ignoreCase: true),
        [ElementType.Alternater] = static kind => kind == "open" ? 1 : throw new FormatException($"a safe is open or says nothing, not \"{kind}\""),
    };

    public ElementColor Color { get; init; }

    /// <summary>Its kind; the side of a pipe; the letter to which a portal leads.</summary>
    public int Kind { get; init; }

    /// <summary>0 when its level leaves it open.</summary>
    public int Number { get; init; }

    /// <summary>Jellies of a group have one colour, another one in each game.</summary>
    public int Group { get; init; }

    public ElementType Piece => Layer == GridLayer.Piece ? (ElementType)Type : ElementType.None;
    public PieceKind PieceKind => PieceKinds.Of(Piece);
    public bool IsJelly => Piece == ElementType.Jelly;

    /// <summary>Columns and rows that it takes.</summary>
    public int Size => Piece == ElementType.Bomb && (BombType)Kind == BombType.BigBomb2x2 ? 2 : PieceKind.Span;

    /// <summary>Hits that it takes.</summary>
    public int Hits => Number > 0 && !PieceKind.IsNumbered ? Number : MostHits;

    /// <summary>More hits than these are lost on it.</summary>
    public int MostHits => Layer switch
    {
        GridLayer.Piece => GameConfig.GetMaxHP(Piece, Kind),
        GridLayer.Cover => Type == (int)ObstacleType.Chain ? 1 : GameConfig.GetMaxHP((ObstacleType)Type),
        GridLayer.Floor => GameConfig.GetMaxHP((AdditionType)Type),
        _ => 1,
    };

    /// <summary>Hits as the game stores them, with <see cref="IsCount"/> where they are a count.</summary>
    public int StoredHits => PieceKind.CountsHits ? IsCount + Hits : Hits;

    public int StoredKind => Piece == ElementType.Lawnmower ? 0 : PieceKind.IsNumbered ? Number : Kind;
    public Direction Facing => Piece == ElementType.Lawnmower ? (Direction)Kind : Direction.None;
    public string Name => Layer switch
    {
        GridLayer.Piece => $"{Piece}",
        GridLayer.Cover => $"{(ObstacleType)Type}",
        GridLayer.Floor => $"{(AdditionType)Type}",
        GridLayer.Toy => $"{(CollectionType)Type}",
        _ => $"{Layer}",
    };

    public static GridThing Read(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var color = words.Length == 0 ? -1 : Array.IndexOf(Colours, words[0]);
        if (color > 0) words = words[1..];
        if (words is [] or ["o"]) return color > 0 || words.Length > 0
            ? Jelly with { Color = (ElementColor)Math.Max(color, 0) }
            : throw new FormatException("nothing stands behind the letter");

        var thing = words switch
        {
            ["exit"] => new(GridLayer.Exit),
            ["portal", "to", [var way]] => new(GridLayer.Portal) { Kind = way },
            ["pipe", var side] => new(GridLayer.Pipe) { Kind = (int)Enum.Parse<Direction>(side, ignoreCase: true) },
            _ => ReadName(words),
        };
        return thing with { Color = (ElementColor)Math.Max(color, 0) };
    }

    private static GridThing ReadName(string[] words)
    {
        var thing = Named(words[0]);
        foreach (var word in words[1..])
        {
            if (int.TryParse(word, out var number)) thing = thing with { Number = number };
            else
                thing = thing with
                {
                    Kind = Kinds.TryGetValue(thing.Piece, out var kind) ? kind(word) : throw new FormatException($"there is no \"{word}\" of {words[0]}"),
                };
        }
        return thing;
    }

    private static GridThing Named(string name)
    {
        if (name == "Jam") return new(GridLayer.Jam);
        if (name == "DyeRug") return new(GridLayer.Rug);
        if (Known<ElementType>(name) is { } piece) return new(GridLayer.Piece, piece);
        if (Known<ObstacleType>(name) is { } cover) return new(GridLayer.Cover, cover);
        if (Known<AdditionType>(name) is { } floor) return new(GridLayer.Floor, floor);
        if (Known<CollectionType>(name) is { } toy) return new(GridLayer.Toy, toy);
        throw new FormatException($"nothing is called \"{name}\"");
    }

    private static int? Known<T>(string name) where T : struct, Enum =>
        char.IsUpper(name[0]) && Enum.TryParse<T>(name, out var value) ? Convert.ToInt32(value) : null;
}
