/*
 * Sets off the joint effect of two swapped specials, centred on the cell of Item.Swap_B. A and B
 * look up the two cells, so Item.Swap_A and Item.Swap_B must both be set before a call. Line and
 * butterfly pairs act within the call and pass on to the abilities of single specials, while bomb
 * pairs with lines, crosses or bombs run as routines with waits. The big shots hold the board
 * still through RunAlone; two bombs only mark it busy through Run.
 */
using System.Collections;

namespace Velvet.BoardCore;

/// <summary>What two specials do together. It happens where the piece that was pressed has moved to.</summary>
public sealed partial class AbilityManager
{
    private static readonly SQR_DIR[] Straight = [SQR_DIR.TOP, SQR_DIR.BOTTOM, SQR_DIR.RIGHT, SQR_DIR.LEFT];
    private static readonly SQR_DIR[] Slanted = [SQR_DIR.TOPRIGHT, SQR_DIR.BOTTOMLEFT, SQR_DIR.TOPLEFT, SQR_DIR.BOTTOMRIGHT];

    /// <summary>The step after the first cell of a big shot; slanted cells lie further apart.</summary>
    private const float StraightStart = 0.04f;
    /// <summary>
    /// This is 1.4 times the straight step, close to the square root of two, which is how much
    /// further away a diagonal neighbour lies.
    /// </summary>
    private const float SlantedStart = 0.056f;

    /// <summary>
    /// Looked up through the piece on each use, so the result follows a piece that moves. A routine
    /// that waits has to keep the cell in a local first.
    /// </summary>
    private static Board A => Item.Swap_A!.m_Board;
    private static Board B => Item.Swap_B!.m_Board;

    public void Ability_ButterflyButterfly(Board bd, ColorType color)
    {
        // Colours are read before the burst, because a burst ends by emptying the cell or
        // replacing its piece.
        var (first, second) = (A.m_Item!.m_Color, B.m_Item!.m_Color);
        RemoveBoth();
        // Three butterflies leave from B, two in the colour of A's piece and one in that of B's:
        // red on A and blue on B give red, red, blue.
        foreach (var each in new[] { first, first, second }) Ability_Butterfly(B, each, ItemType.Butterfly);
    }

    public void Ability_LineXButterfly() => CarryByButterfly(ItemType.Line_X);
    public void Ability_LineYButterfly() => CarryByButterfly(ItemType.Line_Y);
    public void Ability_CrossButterfly() => CarryByButterfly(ItemType.Line_C);
    public void Ability_BombButterfly(Board board) => CarryByButterfly(ItemType.Bomb);

    /// <summary>A row and a column.</summary>
    public void Ability_LineLine()
    {
        var (centre, color) = (B, B.m_Item!.m_Color);
        RemoveBoth();
        Ability_LineX(centre, color);
        Ability_LineY(centre, color);
    }

    /// <summary>All eight directions.</summary>
    public void Ability_CrossLine()
    {
        // Ability_LineLine starts the burst of both pieces, so the cell and colour for the cross
        // are saved before it.
        var (centre, color) = (B, B.m_Item!.m_Color);
        Ability_LineLine();
        Ability_Cross(centre, color);
    }

    /// <summary>Three rows and three columns.</summary>
    public void Ability_BombLine(ColorType color, Action? complete) => RunAlone(CoBigShots(color, Straight, isCross: false, StraightStart, complete));

    /// <summary>Three diagonals each way.</summary>
    public void Ability_BombCross(ColorType color, Action? complete) => RunAlone(CoBigShots(color, Slanted, isCross: true, SlantedStart, complete));

    public void Ability_BombBomb(Board board, int range, Action? complete) => Run(CoAbilityBombBomb(range, complete));

    private void CarryByButterfly(ItemType carried)
    {
        // The swap can go either way, so the type of A's piece decides the roles. With a butterfly
        // on A and a Line_X on B the test fails: special is B, butterfly is A, and the flight
        // starts from B in the colour of A's piece.
        var (special, butterfly) = A.m_Item!.m_ItemType == carried ? (A, B) : (B, A);
        var (centre, color) = (B, butterfly.m_Item!.m_Color);
        // A bomb that is carried gets no burst from this method; only its butterfly does.
        if (carried != ItemType.Bomb) special.CombineBrust(ItemType.None);
        butterfly.CombineBrust(ItemType.None);
        Ability_Butterfly(centre, color, carried);
    }

    private static void RemoveBoth()
    {
        A.CombineBrust(ItemType.None);
        B.CombineBrust(ItemType.None);
    }

    private IEnumerator CoBigShots(ColorType color, SQR_DIR[] directions, bool isCross, float firstStep, Action? complete)
    {
        // Both cells are kept before the first wait, since the swap may change in the 1.2 seconds
        // until the burst.
        var (first, centre) = (A, B);
        yield return Wait.Seconds(0.1f);
        Sound("line_ready");
        var effect = EffectMgr.GetLineEffect();
        effect.CombineBrust_Sprite1(centre.GetBoardPos(), color, isCross);
        yield return Wait.Seconds(1.1f);
        effect.LineShotBigEffect(centre.GetBoardPos(), color, isCross ? LineType.CrossRT : LineType.LineX);
        effect.LineShotBigEffect(centre.GetBoardPos(), color, isCross ? LineType.CrossLT : LineType.LineY);
        if (isCross) Sound("bigshot");
        first.CombineBrust(ItemType.None);
        centre.CombineBrust(ItemType.None);
        complete?.Invoke();
        foreach (var direction in directions)
        {
            // Four directions with three starts each give twelve shots side by side. In a straight
            // shot the left neighbour starts upwards, downwards and to the left, which covers the
            // column beside the centre. Run lists the shots as running only, so IsBusy lasts until
            // they end, while this routine stops holding the board 0.3 seconds after starting
            // them.
            foreach (var start in StartsOf(centre, direction)) Run(ShotDir(start, direction, centre.m_IsJamBoard, firstStep, ItemType.Bomb));
        }
        yield return Wait.Seconds(0.3f);
    }

    /// <summary>The three neighbours from which a broad shot sets out.</summary>
    private static Board?[] StartsOf(Board board, SQR_DIR direction) => direction switch
    {
        SQR_DIR.TOP => [board.Left, board.Top, board.Right],
        SQR_DIR.BOTTOM => [board.Left, board.Bottom, board.Right],
        SQR_DIR.RIGHT => [board.Top, board.Right, board.Bottom],
        SQR_DIR.LEFT => [board.Top, board.Left, board.Bottom],
        SQR_DIR.TOPRIGHT => [board.Top, board.Right, board.TopRight],
        SQR_DIR.BOTTOMLEFT => [board.Bottom, board.Left, board.BottomLeft],
        SQR_DIR.TOPLEFT => [board.Top, board.Left, board.TopLeft],
        _ => [board.Bottom, board.Right, board.BottomRight],
    };

    private static IEnumerator CoAbilityBombBomb(int range, Action? complete)
    {
        var centre = B;
        yield return null;
        yield return Swell(Item.Swap_A!);
        EffectMgr.BombBigEffect(centre.GetBoardPos());
        yield return Wait.Seconds(0.3f);
        Sound("bomb");
        // RingsAround begins at distance 1, so the centre needs a burst of its own. The piece of
        // Swap_A gets none here and is hit only when a ring reaches it.
        centre.CombineBrust(ItemType.None);
        complete?.Invoke();
        yield return HitRings(RingsAround(centre, range), ItemType.None, centre.m_IsJamBoard, 0.1f);
    }
}
