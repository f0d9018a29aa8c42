/*
 * Gives cells their belt records: the side where a belt comes in, the side where it goes out, and
 * the index of the path's first cell, by which cells of one belt find each other.
 * ConveyerBeltSetting writes the records of a whole path before ConveyerBeltUpdate joins ends that
 * meet and saves each cell. Turn later changes a single open end and passes through the same
 * update, so a ring can also be closed by hand.
 */
using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>A cell's part in a belt.</summary>
public sealed partial class EBoard
{
    private const int Sides = 4;

    /// <summary>Gives a path of cells its belt. One whose end lies beside its start can close into a ring, which has neither.</summary>
    public static void ConveyerBeltSetting(IReadOnlyList<EBoard> path, bool closes)
    {
        // A lone cell would have neither a previous nor a next cell, and reading the missing side
        // below would throw.
        if (path.Count < 2) return;
        for (var k = 0; k < path.Count; k++)
        {
            var cell = path[k];
            var from = k > 0 ? GeDirOtherBoard(cell.INDEX, path[k - 1].INDEX) : default(ConveyerBeltDir?);
            var to = k < path.Count - 1 ? GeDirOtherBoard(cell.INDEX, path[k + 1].INDEX) : default(ConveyerBeltDir?);
            // Of three cells the first becomes Start, the second Mid, the third End. A Start comes
            // in from the Left unless it goes out there; then it takes the side two steps on.
            cell.m_ConveyerBeltInfo = new()
            {
                Type = from is null ? ConveyerBeltType.Start : to is null ? ConveyerBeltType.End : ConveyerBeltType.Mid,
                Dir_In = from ?? Other(ConveyerBeltDir.Left, than: to!.Value),
                Dir_Out = to ?? Other(ConveyerBeltDir.Right, than: from!.Value),
                WaropIndex = path[0].INDEX,
            };
        }
        var (start, end) = (path[0], path[^1]);
        if (closes && path.Count >= Sides && IsArroundBoard(start.INDEX, end.INDEX))
        {
            // Only the sides are set here; both cells stay Start and End until the update below
            // finds them facing each other.
            start.m_ConveyerBeltInfo.Dir_In = GeDirOtherBoard(start.INDEX, end.INDEX);
            end.m_ConveyerBeltInfo.Dir_Out = GeDirOtherBoard(end.INDEX, start.INDEX);
        }
        foreach (var cell in path) cell.ConveyerBeltUpdate(closes);
    }

    /// <summary>Turns an open end of a belt, or changes the number of a warp.</summary>
    public bool Turn(float wheel)
    {
        if (Edit_Mgr.isControl) return Count(Math.Sign(wheel));
        if (!HasBelt || m_ConveyerBeltInfo.Type == ConveyerBeltType.Mid) return false;
        // Three steps forward modulo four equal one step back: side 0 becomes 3.
        var (belt, step) = (m_ConveyerBeltInfo, wheel < 0 ? 1 : Sides - 1);
        // Passes over the side that the belt already uses: with Dir_Out at 1, a step of 1 takes
        // Dir_In from 0 to 2.
        do
        {
            if (belt.Type == ConveyerBeltType.Start) belt.Dir_In = (ConveyerBeltDir)(((int)belt.Dir_In + step) % Sides);
            else belt.Dir_Out = (ConveyerBeltDir)(((int)belt.Dir_Out + step) % Sides);
        }
        while (belt.Dir_In == belt.Dir_Out);
        ConveyerBeltUpdate(closes: true);
        return true;
    }

    private bool Count(int step)
    {
        if (this[PanelSort.Top] is not { m_PanelType: PanelType.Warp_In or PanelType.Warp_Out }) return false;
        PanelT_Value = Math.Max(0, PanelT_Value + step);
        SaveCopyData();
        return true;
    }

    /// <summary>Where an end meets its start, both become cells like all others.</summary>
    private void ConveyerBeltUpdate(bool closes)
    {
        if (closes && OtherEnd() is { } other && Meets(other) && other.Meets(this))
        {
            m_ConveyerBeltInfo.Type = other.m_ConveyerBeltInfo.Type = ConveyerBeltType.Mid;
            // The caller's cell is saved below, but the other end has changed too.
            other.SaveCopyData();
        }
        SaveCopyData();
    }

    private EBoard? OtherEnd()
    {
        // A Mid cell wants null, which no cell's type equals, so it finds no other end.
        var wanted = m_ConveyerBeltInfo.Type switch
        {
            ConveyerBeltType.Start => ConveyerBeltType.End,
            ConveyerBeltType.End => ConveyerBeltType.Start,
            _ => default(ConveyerBeltType?),
        };
        return Edit_Mgr.m_ListEBoard.Find(cell =>
            cell.HasBelt && cell.m_ConveyerBeltInfo.Type == wanted && cell.m_ConveyerBeltInfo.WaropIndex == m_ConveyerBeltInfo.WaropIndex);
    }

    /// <summary>Its open side faces a neighbour.</summary>
    private bool Meets(EBoard other)
    {
        var open = m_ConveyerBeltInfo.Type == ConveyerBeltType.Start ? m_ConveyerBeltInfo.Dir_In : m_ConveyerBeltInfo.Dir_Out;
        return IsArroundBoard(INDEX, other.INDEX) && open == GeDirOtherBoard(INDEX, other.INDEX);
    }

    /// <summary>Nothing comes in where it goes out.</summary>
    private static ConveyerBeltDir Other(ConveyerBeltDir usual, ConveyerBeltDir than) => usual == than ? (ConveyerBeltDir)(((int)usual + 2) % Sides) : usual;
}
