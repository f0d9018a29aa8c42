/*
 * Puts the chosen palette entry on a cell or takes it off again, with the entry's record type
 * picking the method. Pieces and ways change the cell first and reach the stage through
 * SaveCopyData, while marks go straight into the stage's focus. The save flags let a caller make
 * several changes and write the cell once.
 */
using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>Pieces, ways and marks of a cell.</summary>
public sealed partial class EBoard
{
    /// <summary>Paints the chosen entry.</summary>
    public void OnLeftSingleDown(Comp comp)
    {
        switch (comp)
        {
            case ItemComp piece: SetItem(piece, save: true); break;
            case PanelComp panel: SetPanel_Click(panel); break;
            case DropComp way: SetDropDir(way, save: true); break;
            case EtcComp mark: SetEtc(mark); break;
        }
    }

    /// <summary>Takes away what is of the chosen entry's kind.</summary>
    public void OnRightSingleDown(Comp comp)
    {
        switch (comp)
        {
            case ItemComp piece: DeleteItem(piece); break;
            case PanelComp panel: DeletePanel(panel); break;
            case DropComp way: DeleteDropDir(way); break;
            case EtcComp mark: DeleteEtc(mark); break;
        }
    }

    public void SetItem(ItemComp? icomp, bool save)
    {
        // Null changes nothing here, and a piece is dropped silently when the cell has no panel or
        // one of its panels allows no piece.
        if (icomp is not null && CheckPossbleItem()) Item_Comp = icomp;
        if (save) SaveCopyData();
    }

    /// <summary>Any jelly takes the place of a piece; with Control held the cell begins empty.</summary>
    public void DeleteItem(ItemComp icomp)
    {
        if (Item_Comp is null) return;
        // Cleared first because SetItem ignores null: with Control held, its call then just saves
        // the empty cell.
        Item_Comp = null;
        SetItem(Edit_Mgr.isControl ? null : CompManager.AnyJelly, save: true);
    }

    public void SetDropDir(DropComp dcomp, bool save)
    {
        Drop_EBoard.SetDropImage(dcomp);
        if (save) SaveCopyData();
    }

    public void DeleteDropDir(DropComp dcomp)
    {
        Drop_EBoard.DeleteDropImage();
        SaveCopyData();
    }

    public void SetEtc(EtcComp ecomp)
    {
        // The check keeps a cell from being added twice; IsStale is set by hand since SaveCopyData
        // is not called.
        if (!HasFocus) CCS.focus.Add(INDEX);
        IsStale = true;
    }

    public void DeleteEtc(EtcComp ecomp)
    {
        CCS.focus.Remove(INDEX);
        IsStale = true;
    }

    /// <summary>
    /// Replaces the ways without saving, as Load calls it with what the stage already holds.
    /// </summary>
    private void IninDropDir(DROP_DIR[] drop_dirs)
    {
        Drop_EBoard.DeleteDropImage();
        foreach (var dir in drop_dirs) Drop_EBoard.SetDropImage(CompManager.GetDropComp(dir)!);
    }
}
