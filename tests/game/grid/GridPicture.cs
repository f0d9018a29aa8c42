using Velvet.GridCore;

namespace Velvet.Tests.Grid;

/// <summary>
/// Boards of the third kind as text, one word a cell: a piece, then what lies over and under it.
/// <code>
/// r g b y p n k m     jellies: red, green, blue, yellow, purple, brown, pink and magic mirrors
/// - ! * x @           bombs: along the row, along the column, square, cross, colour
/// r~                  a fish
/// _ . "               an empty cell, a gap, a cell that belongs to the large piece below it or to its left
/// rI2 _H              ice, honey H, clouds L, tiles T, red carpet R, jam J
/// rP2 rB              pretzels, bubbles B, chains N, containers O, blocks of ice K
/// gNr                 a red chain
/// w                   other pieces by letters that the text explains: "w = Waffle 2"
/// </code>
/// What cells are shows only before the move:
/// <code>
/// :                   things fall through it
/// r_ r]               a wall below the cell, on its right
/// rv rv2 r^ r^2       the entrance of a portal, and its exit
/// rE rD3              notes leave the board, a rug dyes in the third colour
/// r→ r↓ r← r↑         a belt, which closes in a ring
/// </code>
/// </summary>
internal sealed class GridPicture
{
    /// <summary>What falls in: it matches nothing.</summary>
    public const ElementType Newcomer = ElementType.CupCake;

    private const string Colours = "_rbgypnkm";

    private static readonly (char Letter, BombType Type)[] Bombs =
        [('-', BombType.Horizontal), ('!', BombType.Vertical), ('*', BombType.Square), ('x', BombType.Cross), ('@', BombType.Color)];

    private static readonly (char Letter, AdditionType Type)[] Additions =
        [('I', AdditionType.IceLayer), ('H', AdditionType.Honey), ('L', AdditionType.Cloud), ('T', AdditionType.Tiles), ('R', AdditionType.RedCarpet)];

    private static readonly (char Letter, ObstacleType Type)[] Obstacles =
        [('P', ObstacleType.Pretzel), ('B', ObstacleType.Bubble), ('N', ObstacleType.Chain), ('O', ObstacleType.Container), ('K', ObstacleType.IceBlock)];

    /// <summary>Marks of cells, and what their record says with the number behind the mark.</summary>
    private static readonly Dictionary<char, Action<JxJSONObject, int>> Places = new()
    {
        ['J'] = static (cell, _) => cell["Jam"] = true,
        ['D'] = static (cell, color) => cell["dyeRug"] = color,
        ['E'] = static (cell, _) => cell["isExit"] = true,
        ['v'] = static (cell, number) => cell["teleId"] = number * 2 - 1,
        ['^'] = static (cell, number) => cell["teleId"] = number * 2,
    };

    private readonly Dictionary<char, (ElementType Type, int Hp, int SubType, ElementColor Color)> others = new() { ['+'] = (Newcomer, 1, 0, ElementColor.None) };

    /// <summary>"w = Waffle 2" or, with variant and colour, "u = Umbrella 1 0 Red".</summary>
    public void Explain(char letter, string[] words) => others[letter] = (
        Enum.Parse<ElementType>(words[0]),
        words.Length > 1 ? int.Parse(words[1]) : 1,
        words.Length > 2 ? int.Parse(words[2]) : 0,
        words.Length > 3 ? Enum.Parse<ElementColor>(words[3]) : ElementColor.None);

    public static ElementColor ColorOf(char letter) => (ElementColor)Colours.IndexOf(letter);

    /// <summary>A cell's record.</summary>
    public JxJSONObject Read(string word)
    {
        var cell = JxJSONObject.CreateDict();
        if (word == ".") cell["enable"] = false;
        if (word == ":") cell["isShaft"] = true;
        if (word is "." or ":" or "\"") return cell;
        if (PieceOf(word) is { } piece) cell["element"] = piece;
        for (var i = 1; i < word.Length; i++)
        {
            var hp = i + 1 < word.Length && char.IsDigit(word[i + 1]) ? word[i + 1] - '0' : 1;
            if (Places.TryGetValue(word[i], out var mark)) mark(cell, hp);
            if (Additions.FirstOrDefault(known => known.Letter == word[i]) is { Letter: not '\0' } addition) cell["addition"] = Record((int)addition.Type, hp);
            if (Obstacles.FirstOrDefault(known => known.Letter == word[i]) is { Letter: not '\0' } obstacle)
                cell["obstacle"] = Colored(Record((int)obstacle.Type, hp), word[^1]);
        }
        return cell;
    }

    public string WordOf(CellModel? cell)
    {
        if (cell is null or { isShaft: true }) return cell is null ? "." : ":";
        if (cell.HasBigElementCellAndNotAnchor()) return "\"";
        var over = cell.obstacle is { } obstacle ? Obstacles.First(known => known.Type == obstacle.type).Letter + NumberOf(obstacle) : "";
        var under = cell.addition is { } addition ? Additions.First(known => known.Type == addition.type).Letter + NumberOf(addition) : "";
        return WordOf(cell.element) + over + under + (cell.hasJam ? "J" : "");
    }

    private static string NumberOf(ItemModel item) => item.hp > 1 ? $"{item.hp}" : "";

    private static JxJSONObject Record(int type, int hp)
    {
        var record = JxJSONObject.CreateDict();
        (record["type"], record["hp"]) = (type, hp);
        return record;
    }

    private static JxJSONObject Colored(JxJSONObject record, char letter)
    {
        if (ColorOf(letter) > ElementColor.None) record["color"] = (int)ColorOf(letter);
        return record;
    }

    private string WordOf(ElementModel? piece)
    {
        if (piece is null) return "_";
        if (piece.isJelly) return $"{Colours[(int)piece.color]}";
        if (piece.isFish) return $"{Colours[(int)piece.color]}~";
        if (piece.isBomb) return $"{Bombs.First(known => known.Type == (BombType)piece.subType).Letter}";
        var letter = others.First(other => other.Value.Type == piece.type && (other.Value.Color == ElementColor.None || other.Value.Color == piece.color)).Key;
        return letter + (piece.hp != others[letter].Hp ? $"{piece.hp}" : "");
    }

    private JxJSONObject? PieceOf(string word)
    {
        if (word[0] == '_') return null;
        if (Bombs.FirstOrDefault(known => known.Letter == word[0]) is { Letter: not '\0' } bomb)
            return Piece(ElementType.Bomb, 1, (int)bomb.Type, ElementColor.None);
        if (others.TryGetValue(word[0], out var other)) return Piece(other.Type, other.Hp, other.SubType, other.Color);
        return Piece(word.Contains('~') ? ElementType.Fish : ElementType.Jelly, 1, 0, ColorOf(word[0]));
    }

    private static JxJSONObject Piece(ElementType type, int hp, int subType, ElementColor color)
    {
        var record = Record((int)type, hp);
        (record["subType"], record["color"]) = (subType, (int)color);
        if (PieceKinds.Of(type).Span is > 1 and var span) (record["rowSpan"], record["colSpan"]) = (span, span);
        return record;
    }
}
