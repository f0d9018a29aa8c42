namespace Velvet.BoardCore;

/// <summary>What a cell can do at this moment, from the flags of its piece and its panels.</summary>
public sealed partial class Board
{
    public bool IsItemExist => m_Item is { } item && item.Owner.ActiveInScene;
    public bool IsItemMatch => m_Item is { Match: true };
    public bool IsItemSwitch => m_Item is { Switch: true };
    public bool IsItemDrop => m_Item is { Drop: true };
    public bool IsItemBrust => m_Item is { m_Brust: true };

    /// <summary>The piece bursts when one beside it does.</summary>
    public bool IsItemArountBrust => m_Item is { ArountBrust: true };
    public bool IsItemHaveNextItem => m_Item is { HaveNextItem: true };

    public bool IsPanelItemExist => m_ListPanel.TrueForAll(static panel => panel.ItemExist);
    public bool IsPanelItemDrop => m_ListPanel.TrueForAll(static panel => panel.ItemDrop);
    public bool IsPanelItemMatch => m_ListPanel.TrueForAll(static panel => panel.ItemMatch);
    public bool IsPanelItemSwitch => m_ListPanel.TrueForAll(static panel => panel.ItemSwitch);
    public bool IsPanelItemBrust => m_ListPanel.TrueForAll(static panel => panel.ItemBrust);
    public bool IsPanelDestory => m_ListPanel.TrueForAll(static panel => panel.PanelDestroy);

    /// <summary>No piece can ever stand here.</summary>
    public bool IsPanelFixed => m_ListPanel.Exists(static panel => panel is { ItemExist: false, PanelDestroy: false });
    public bool IsPanelArountBrust => m_ListPanel.Exists(static panel => panel.ArountBrust);

    /// <summary>The piece is held where it is.</summary>
    public bool IsPanelCage => m_ListPanel.Exists(static panel => panel is { ItemExist: true, ItemDrop: false });

    /// <summary>Jam never comes here.</summary>
    public bool IsPanelNeverMission => m_ListPanel.Exists(static panel => panel is { TogetherMission: false, PanelDestroy: false });
    public bool IsPanelBrustDestroy => m_ListPanel is [.., { PanelBrust: true, PanelDestroy: true }];

    /// <summary>A piece could come.</summary>
    public bool IsNowItemEmpty => !IsItemExist && IsPanelItemExist;
    public bool IsNowItemMatch => IsItemMatch && IsPanelItemMatch;
    public bool IsNowItemSwitch => IsItemSwitch && IsPanelItemSwitch;
    public bool IsNowItemBrust => IsItemExist && IsPanelItemBrust && IsItemBrust && !m_ItemBrusting;
    public bool IsNowPanelBrustDestroy => IsPanelBrustDestroy && !m_PanelBrusting;
    public bool IsNowBoardBrust => IsNowItemBrust || IsNowPanelBrustDestroy;
    public bool IsNowItemDrop => !m_ItemBrusting && !m_DropAnim && !IsWarpSpent && IsItemDrop && IsPanelItemDrop;

    /// <summary>Pieces can pass.</summary>
    public bool IsCondItemDrop => IsPanelItemExist && IsPanelItemDrop && (!IsItemExist || IsItemDrop && !IsWarpSpent);
    public bool IsJamPanelPossible => !IsPanelFixed && IsPanelItemExist && IsPanelItemBrust && !IsPanelNeverMission;

    /// <summary>Neither its piece nor its panels are in the middle of anything.</summary>
    public bool IsQuiet => !m_ItemBrusting && m_PanelBrusting_Ctn == 0 && !m_DropAnim && awaitedHits == 0;

    /// <summary>A piece that has been through every warp stays, or it would circle for ever.</summary>
    private bool IsWarpSpent => m_IsWarpInBoard && IsItemExist && m_Item!.m_WarpPassCount >= m_WarpCount;
}
