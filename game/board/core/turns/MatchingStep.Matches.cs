namespace Velvet.BoardCore;

/// <summary>Finds matches, the rarest shape first, and says which special each one makes.</summary>
public sealed partial class MatchingStep
{
    /// <summary>The shapes in the order in which they are looked for, with what they make.</summary>
    private static readonly (ItemType Shape, ItemType Makes, string Sound)[] Shapes =
    [
        (ItemType.Rainbow, ItemType.Rainbow, "5m"),
        (ItemType.Bomb, ItemType.Bomb, "6m"),
        (ItemType.Line_C, ItemType.Line_C, "6m"),
        (ItemType.Line_Y, ItemType.Line_X, "4m"),
        (ItemType.Line_X, ItemType.Line_Y, "4m"),
        (ItemType.Butterfly, ItemType.Butterfly, "4m"),
        (ItemType.Normal, ItemType.None, ""),
    ];

    private const float LineDelay = 0.1f;

    // Partners of the examined cell, without itself.
    private readonly List<Board> listX = [];
    private readonly List<Board> listY = [];
    private readonly List<Board> match = [];

    /// <summary>Looks around every cell that has changed, then bursts all that matches.</summary>
    private void CheckMatchCondition(List<Board> boards)
    {
        foreach (var (shape, makes, sound) in Shapes)
        {
            foreach (var cell in boards)
            {
                if (cell is not { m_MatchingCheck: true, m_DropAnim: false, m_ItemBrusting: false, IsNowItemMatch: true } || !Matches(cell, shape)) continue;
                match.Clear();
                match.AddRange(listX);
                match.Add(cell);
                match.AddRange(listY);
                Board? special = null;
                if (makes == ItemType.None) cell.m_NextItemType = ItemType.None;
                else if ((special = PlaceFor(cell)) is not null) special.m_NextItemType = makes;
                Mark();
                ShowMatch(special, match, sound);
            }
        }
        foreach (var cell in boards) cell.m_MatchingCheck = false;
        foreach (var cell in boards)
        {
            if (!cell.m_isMatchBrust) continue;
            cell.m_isMatchBrust = false;
            cell.Brust(false, cell.m_Item is LineItem or LineCItem ? LineDelay : 0, false, true, ItemType.None);
        }
    }

    private bool Matches(Board cell, ItemType shape)
    {
        if (shape == ItemType.Butterfly)
        {
            listY.Clear();
            cell.FindMatchesSquare(listX);
            return listX.Count == 3;
        }
        cell.FindMatchesHorizontal(listX);
        cell.FindMatchesVertical(listY);
        return shape switch
        {
            ItemType.Rainbow => listX.Count >= 4 || listY.Count >= 4,
            ItemType.Bomb => listX.Count >= 2 && listY.Count >= 2 && IsCorner(cell),
            ItemType.Line_C => listX.Count >= 2 && listY.Count >= 2,
            ItemType.Line_Y => listY.Count >= 3,
            ItemType.Line_X => listX.Count >= 3,
            _ => listX.Count == 2 || listY.Count == 2,
        };
    }

    /// <summary>Both runs leave the cell to one side only.</summary>
    private bool IsCorner(Board cell) =>
        listX.TrueForAll(other => other.X < cell.X == listX[0].X < cell.X) && listY.TrueForAll(other => other.Y < cell.Y == listY[0].Y < cell.Y);

    /// <summary>None when at most one piece of the match goes: the special in its place would match with the others for ever.</summary>
    private Board? PlaceFor(Board cell)
    {
        if (match.Count(static other => other.IsItemBrust) < 2) return null;
        return cell is { IsItemBrust: true, IsItemHaveNextItem: false } ? cell : match.Find(static other => other.IsItemBrust);
    }

    private void Mark()
    {
        var isJam = match.Exists(static cell => cell.m_IsJamBoard);
        foreach (var cell in match)
        {
            (cell.m_MatchingCheck, cell.m_isMatchBrust) = (false, true);
            if (isJam) cell.JamPanelCreate();
        }
        MatchBrust = true;
    }
}
