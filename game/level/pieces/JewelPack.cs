namespace Velvet.Levels;

/// <summary>A look of the plain pieces, on boards and in goals. Its pictures are named like the usual ones, with its id behind them.</summary>
public sealed class JewelPack(string id, int unlockGemCost)
{
    /// <summary>The usual pieces, which everybody has from the beginning.</summary>
    [Names<Sprite>]
    public static readonly string[] Pieces =
    [
        "board/jelly-red",
        "board/jelly-yellow",
        "board/jelly-green",
        "board/jelly-blue",
        "board/jelly-purple",
        "board/jelly-orange",
    ];

    public static readonly JewelPack[] All = [new("jp", 0), new("fruit", 120), new("gem", 250)];

    /// <summary>Chips of the same colours wear the same looks.</summary>
    [Names<Sprite>]
    private static readonly string[] Chips = ["chip/chip-red", "chip/chip-yellow", "chip/chip-green", "chip/chip-blue", "chip/chip-purple", "chip/chip-orange"];

    /// <summary>The house has its own.</summary>
    [Names<Sprite>]
    private static readonly string[] House = ["goals/jelly-red", "goals/jelly-yellow", "goals/jelly-green", "goals/jelly-blue"];

    private readonly Dictionary<string, string> pictures = Pieces.ToDictionary(static piece => piece, piece => id == "jp" ? piece : $"{piece}-{id}");

    public string Id => id;
    public int UnlockGemCost => unlockGemCost;

    /// <summary>Its six pieces.</summary>
    public IEnumerable<string> Pictures => pictures.Values;

    private static JewelPack Selected => Array.Find(All, static pack => pack.Id == PlayerData.current?.match3Data.jewelPackId) ?? All[0];

    /// <summary>The picture in the place of a usual one in the player's pack; others stay as they are.</summary>
    public static string Dress(string picture) => Selected.LookOf(picture);

    public static Sprite Dress(Sprite picture) => Dress(picture.Path) is var path && path == picture.Path ? picture : Resources.Picture(path);

    /// <summary>A chip and a piece of the house in the colour of a jelly.</summary>
    public static Sprite[] OtherPieces(ColorType colour) => [Resources.Picture(Dress(Chips[(int)colour - 1])), Resources.Picture(House[(int)colour - 1])];

    private string LookOf(string picture)
    {
        if (this != All[0] && Array.IndexOf(Chips, picture) is >= 0 and var colour) return pictures[Pieces[colour]];
        return pictures.GetValueOrDefault(picture, picture);
    }
}
