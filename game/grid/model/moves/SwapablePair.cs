/*
 * Describes a swap of two cells and ranks it by a weight that is worked out once, on construction,
 * from the kind of swap and the matches on both sides. GetSwapType finds the kind from the two
 * pieces: first as a pair of bombs, then as a bomb with another piece, and last from their
 * combination codes. It is static and looks at no matches, so a caller gets the kind there and
 * passes it to the constructor with the matches.
 */
namespace Velvet.GridCore;

/// <summary>Two neighbours that can be swapped, and what that is worth.</summary>
public sealed class SwapablePair(SwapType type, CellModel activeCell, CellModel passiveCell, MatchInfo? activeMatchInfo, MatchInfo? passiveMatchInfo)
{
    /// <summary>
    /// The kind is multiplied by its number in SwapType, so renumbering that enum changes which
    /// swap ranks highest.
    /// </summary>
    private const int WeightOfKind = 10000;
    private const int WeightOfComplex = 100;
    private const int WeightOfDoubleMatch = 1000;

    /// <summary>From this combination code on pieces go off with some partners only.</summary>
    private const int ColorCombo = 32;

    /// <summary>Whether two pieces, in either order, make a pair of bombs; the first row that fits counts.</summary>
    private static readonly (BombFilter One, BombFilter Other, SwapType Kind)[] BombPairs =
    [
        (Cross, Cross, SwapType.Cross_Cross),
        (Cross, Square, SwapType.Cross_Square),
        (Cross, Striped, SwapType.Cross_Striped),
        (Color, Cross, SwapType.Color_Cross),
        (Color, Color, SwapType.Color_Color),
        (Color, Striped, SwapType.Color_Striped),
        (Color, Square, SwapType.Color_Square),
        (Striped, Striped, SwapType.Striped_Striped),
        (Square, Square, SwapType.Square_Square),
        (Square, Striped, SwapType.Square_Striped),
    ];

    private delegate bool BombFilter(ElementModel piece);

    public SwapType type { get; } = type;
    public string id { get; } = "";
    public CellModel activeCell { get; } = activeCell;
    public CellModel passiveCell { get; } = passiveCell;
    public MatchInfo? activeMatchInfo { get; } = activeMatchInfo;
    public MatchInfo? passiveMatchInfo { get; } = passiveMatchInfo;

    /// <summary>Hints show the swap with the greatest.</summary>
    public int weight { get; } = CalculateWeight(type, activeMatchInfo, passiveMatchInfo);

    /// <summary>What a swap of two cells sets off by itself; a normal one needs a match.</summary>
    public static SwapType GetSwapType(CellModel? active, CellModel? passive)
    {
        // A missing cell ends here too, so both cells exist when their pieces are read below.
        if (active is not { isSwappable: true } || passive is not { isSwappable: true }) return SwapType.None;
        var (one, other) = (active.element!, passive.element!);
        if (one.isBomb && other.isBomb)
        {
            foreach (var pair in BombPairs)
            {
                // Both orders are tried, so the table needs each pair only once. Two bombs that
                // fit no row go on to the combination codes.
                if ((pair.One(one) && pair.Other(other)) || (pair.One(other) && pair.Other(one))) return pair.Kind;
            }
        }
        else if ((one.isBomb || other.isBomb) && GameConfig.ZEL_TYPE == 0)
        {
            // Exactly one of the two is a bomb here, so the other is the partner, whichever cell
            // was active.
            var (bomb, partner) = one.isBomb ? (one, other) : (other, one);
            // None is no final answer: a colour bomb whose partner does not go with it is still
            // judged by the codes below.
            if (KindWithPiece(bomb, partner) is var kind and not SwapType.None) return kind;
        }
        return KindOfCombos((int)one.combo, (int)other.combo);
    }

    public override string ToString() =>
        $"[SwapablePair: type={type}, id={id}, [{activeCell.element?.color}->{passiveCell.element?.color}], " +
        $"aEliminator={activeMatchInfo?.ToString() ?? "null"}, pEliminator={passiveMatchInfo?.ToString() ?? "null"}";

    private static SwapType KindWithPiece(ElementModel bomb, ElementModel partner)
    {
        if (Square(bomb)) return SwapType.Square_Normal;
        if (Cross(bomb)) return SwapType.Cross_Normal;
        if (Striped(bomb)) return SwapType.Striped_Normal;
        return Color(bomb) && partner.isSwappableWithColorBomb() ? SwapType.Color : SwapType.None;
    }

    /// <summary>
    /// Sorting the codes first makes the result the same in either order. Codes 0 and 8 give
    /// Normal, 0 and 32 give None, while 2 and 32 reach the last arm and give the SwapType numbered
    /// 2 + 2 * 32 = 66. The enum's numbers must therefore agree with this sum.
    /// </summary>
    private static SwapType KindOfCombos(int one, int other)
    {
        var (low, high) = one < other ? (one, other) : (other, one);
        return low switch
        {
            < 0 => SwapType.None,
            0 => high < ColorCombo ? SwapType.Normal : SwapType.None,
            2 when high < ColorCombo => SwapType.Normal,
            _ => (SwapType)(low + 2 * high),
        };
    }

    private static int CalculateWeight(SwapType type, MatchInfo? active, MatchInfo? passive)
    {
        // Matches count for normal swaps only. Two plain matches of three cells add 3 + 3 + 1000 =
        // 1006 to the share of the kind; a single match of four cells with combination code 2 adds
        // 204.
        if (type is not SwapType.Normal) return (int)type * WeightOfKind;
        return (int)type * WeightOfKind + Worth(active) + Worth(passive) + (active != null && passive != null ? WeightOfDoubleMatch : 0);
    }

    private static int Worth(MatchInfo? match) => match is null ? 0 : WeightOfComplex * (int)(match.complex?.combo ?? 0) + match.matchCells.Count;

    private static bool Cross(ElementModel piece) => piece.isCrossBomb;
    private static bool Square(ElementModel piece) => piece.isSquareBomb;
    private static bool Striped(ElementModel piece) => piece.isStripedBomb;
    private static bool Color(ElementModel piece) => piece.isColorBomb;
}
