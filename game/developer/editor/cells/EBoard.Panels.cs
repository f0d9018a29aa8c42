using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>How panels come onto a cell and leave it.</summary>
public sealed partial class EBoard
{
    /// <summary>Where the four parts of a cake or a tree lie, from its anchor.</summary>
    private static readonly int[] Quarters = [0, 1, MatchDefine.MaxX, MatchDefine.MaxX + 1];

    /// <summary>What the designer has chosen comes here, with all cells that it covers. What would stick out of the board is refused.</summary>
    public void SetPanel_Click(PanelComp pcomp)
    {
        switch (pcomp.m_PanelType)
        {
            case PanelType.Cake_A or PanelType.JewelTree_A: SetQuarters(pcomp); break;
            case PanelType.Stele: SetStele(pcomp); break;
            case PanelType.Warp_In or PanelType.Warp_Out: SetWarp(pcomp); break;
            default: SetPanel(pcomp, save: true); break;
        }
    }

    public void SetPanel(PanelComp pcomp, bool save)
    {
        var heldNoPiece = !CheckPossbleItem();
        if (pcomp.m_PanelSort == PanelSort.Default && (pcomp != CompManager.Full || !IsFull)) Free(Enum.GetValues<PanelSort>());
        if (!CheckPossbleItem(pcomp)) Item_Comp = null;
        if (!CheckPossbleTogetherMission(pcomp)) this[PanelSort.Floor] = null;
        if (pcomp.m_PanelSort == PanelSort.Default) SetGround(pcomp);
        else if (pcomp.m_PanelSort != PanelSort.Floor || CheckBoardMission()) Lay(pcomp);
        // No match would open a cage without a piece.
        if (heldNoPiece) SetItem(CompManager.AnyJelly, save: false);
        if (save) SaveCopyData();
    }

    /// <summary>Takes away what lies where the chosen panel would.</summary>
    public void DeletePanel(PanelComp pcomp)
    {
        switch (pcomp.m_PanelType)
        {
            case PanelType.Default_Full: SetPanel(CompManager.Empty, save: true); return;
            case PanelType.Default_Empty or PanelType.Creator_Empty: SetPanel(CompManager.Full, save: true); return;
        }
        if (this[pcomp.m_PanelSort] is not { } present) return;
        Free(pcomp.m_PanelSort);
        if (!CheckPossbleItem(present)) SetItem(CompManager.AnyJelly, save: false);
        SaveCopyData();
    }

    /// <summary>The cells that a stele of a shape takes from here on; none when it would leave the board or lie on another one.</summary>
    public List<EBoard> GetSteleBoads(int type)
    {
        var (columns, rows) = StelePanel.SizeOf((SteleType)type);
        if (X + columns > MatchDefine.MaxX || Y + rows > MatchDefine.MaxY) return [];
        List<EBoard> cells =
        [
            .. from y in Enumerable.Range(0, rows)
               from x in Enumerable.Range(0, columns)
               select Edit_Mgr.GetEBoard(INDEX + x + y * MatchDefine.MaxX),
        ];
        return cells.Exists(static cell => cell[PanelSort.Bottom] is not null) ? [] : cells;
    }

    private void SetGround(PanelComp ground)
    {
        this[PanelSort.Default] = ground;
        if (ground == CompManager.Full) SetItem(CompManager.AnyJelly, save: false);
        else Drop_EBoard.DeleteDropImage();
    }

    private void Lay(PanelComp panel)
    {
        if (!IsFull) this[PanelSort.Default] = CompManager.Full;
        if (panel.m_PanelType is >= PanelType.Cake_A and <= PanelType.Cake_D or >= PanelType.JewelTree_A and <= PanelType.JewelTree_D)
        {
            if (panel.m_PanelType >= PanelType.JewelTree_A) Free(PanelSort.Bottom, PanelSort.Floor);
            Free(PanelSort.Upper, PanelSort.Top);
            Item_Comp = null;
        }
        else if (panel.m_PanelType is >= PanelType.Creator_Key_TimeBomb and <= PanelType.Creator_Food)
        {
            Free(PanelSort.Bottom, PanelSort.Floor, PanelSort.Under, PanelSort.Top);
            Item_Comp = null;
        }
        // A belt that is touched once more runs on as it did.
        if (this[panel.m_PanelSort] != panel) Free(panel.m_PanelSort);
        this[panel.m_PanelSort] = panel;
    }

    private void SetQuarters(PanelComp anchor)
    {
        if (X == MatchDefine.MaxX - 1 || Y == MatchDefine.MaxY - 1)
        {
            Edit_Mgr.Refuse(this);
            return;
        }
        foreach (var (i, way) in Quarters.Index())
            Edit_Mgr.GetEBoard(INDEX + way)!.SetPanel(CompManager.GetPanelComp(anchor.m_PanelType + i, anchor.Defence)!, save: true);
    }

    private void SetStele(PanelComp stele)
    {
        var cells = GetSteleBoads(stele.Defence);
        if (cells.Count == 0 && this[PanelSort.Bottom] is null) Edit_Mgr.Refuse(this);
        foreach (var cell in cells)
        {
            cell.SetPanel(stele, save: false);
            cell.PanelB_Value = INDEX;
            cell.SaveCopyData();
        }
    }

    /// <summary>A new warp takes the first number that lacks one of its kind, so that two make a pair.</summary>
    private void SetWarp(PanelComp warp)
    {
        SetPanel(warp, save: false);
        var taken = Edit_Mgr.m_ListEBoard.Where(cell => cell != this && cell[PanelSort.Top] == warp).Select(static cell => cell.PanelT_Value).ToHashSet();
        PanelT_Value = Enumerable.Range(1, MatchDefine.Cells).First(number => !taken.Contains(number));
        SaveCopyData();
    }

    private List<EBoard> CellsOfSame(PanelSort sort)
    {
        if (this[sort] is not { } panel) return [];
        if (panel.m_PanelType == PanelType.Stele)
            return Edit_Mgr.m_ListEBoard.FindAll(cell => cell != this && cell[PanelSort.Bottom] is not null && cell.PanelB_Value == PanelB_Value);
        var anchor = panel.m_PanelType switch
        {
            >= PanelType.Cake_A and <= PanelType.Cake_D => PanelType.Cake_A,
            >= PanelType.JewelTree_A and <= PanelType.JewelTree_D => PanelType.JewelTree_A,
            _ => default(PanelType?),
        };
        if (anchor is not { } first) return [];
        var start = INDEX - Quarters[panel.m_PanelType - first];
        return [.. Quarters.Select((way, i) => (Cell: Edit_Mgr.GetEBoard(start + way), Type: first + i))
            .Where(part => part.Cell is { } cell && cell != this && cell[sort]?.m_PanelType == part.Type).Select(static part => part.Cell!)];
    }

    /// <summary>A panel that goes takes its settings along, and leaves all cells that it covers.</summary>
    private void Free(params PanelSort[] sorts)
    {
        foreach (var sort in sorts)
        {
            var others = CellsOfSame(sort);
            this[sort] = null;
            if (sort == PanelSort.Under) m_ConveyerBeltInfo = new() { WaropIndex = INDEX };
            if (sort == PanelSort.Bottom) PanelB_Value = 0;
            if (sort == PanelSort.Top) PanelT_Value = 0;
            foreach (var cell in others)
            {
                cell.Free(sort);
                if (sort == PanelSort.Under) cell.SetItem(CompManager.AnyJelly, save: false);
                cell.SaveCopyData();
            }
        }
    }
}
