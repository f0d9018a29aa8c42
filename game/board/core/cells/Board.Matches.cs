namespace Velvet.BoardCore;

/// <summary>Looks for partners of the same colour around a cell. Nothing here changes a piece, and no answer holds the cell itself.</summary>
public sealed partial class Board
{
    private const int LeastPartners = 2;

    /// <summary>Two sides of a cell and the corner between them, in the order in which squares are tried.</summary>
    private static readonly (SQR_DIR First, SQR_DIR Second, SQR_DIR Corner)[] Squares =
    [
        (SQR_DIR.TOP, SQR_DIR.LEFT, SQR_DIR.TOPLEFT), (SQR_DIR.TOP, SQR_DIR.RIGHT, SQR_DIR.TOPRIGHT),
        (SQR_DIR.BOTTOM, SQR_DIR.LEFT, SQR_DIR.BOTTOMLEFT), (SQR_DIR.BOTTOM, SQR_DIR.RIGHT, SQR_DIR.BOTTOMRIGHT),
    ];

    private readonly List<Board> matchItemList = [];
    private readonly List<Board> tempList = [];

    public bool CheckColorMatch(ColorType color, SQR_DIR dir) => this[dir] is { } neighbour && neighbour.IsPartner(color);

    /// <summary>Adds the partners that are met in one direction, the nearest first.</summary>
    public void FindMatches_Dir_Recursive(ColorType color, List<Board> list, SQR_DIR dir)
    {
        for (var cell = this[dir]; cell is not null && cell.IsPartner(color); cell = cell[dir]) list.Add(cell);
    }

    public void FindMatchesHorizontal(List<Board> list) => FindRun(list, SQR_DIR.LEFT, SQR_DIR.RIGHT, LeastPartners);
    public void FindMatchesVertical(List<Board> list) => FindRun(list, SQR_DIR.TOP, SQR_DIR.BOTTOM, LeastPartners);

    /// <summary>The three other cells of the first square of one colour.</summary>
    public void FindMatchesSquare(List<Board> list)
    {
        list.Clear();
        var color = m_Item!.m_Color;
        foreach (var (first, second, corner) in Squares)
        {
            if (!CheckColorMatch(color, first) || !CheckColorMatch(color, second) || !CheckColorMatch(color, corner)) continue;
            list.AddRange([this[first]!, this[second]!, this[corner]!]);
            return;
        }
    }

    /// <summary>All that would burst with this cell. The list is used again by the next call.</summary>
    public List<Board> FindMatchesAround(int matches)
    {
        matchItemList.Clear();
        if (!IsItemMatch) return matchItemList;
        FindRun(tempList, SQR_DIR.LEFT, SQR_DIR.RIGHT, matches);
        Keep();
        FindRun(tempList, SQR_DIR.TOP, SQR_DIR.BOTTOM, matches);
        Keep();
        FindMatchesSquare(tempList);
        Keep();
        return matchItemList;

        void Keep()
        {
            foreach (var cell in tempList)
            {
                if (!matchItemList.Contains(cell)) matchItemList.Add(cell);
            }
        }
    }

    private void FindRun(List<Board> list, SQR_DIR one, SQR_DIR other, int least)
    {
        list.Clear();
        var color = m_Item!.m_Color;
        FindMatches_Dir_Recursive(color, list, one);
        FindMatches_Dir_Recursive(color, list, other);
        if (list.Count < least) list.Clear();
    }

    private bool IsPartner(ColorType color) => IsNowItemMatch && !m_ItemBrusting && !m_DropAnim && m_Item!.m_Color == color;
}
