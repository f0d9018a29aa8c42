using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>
/// A cell of the edited stage. It knows what may lie together, and writes itself into the stage after each change. What covers several cells
/// goes and comes as a whole.
/// </summary>
public sealed partial class EBoard
{
    private readonly PanelComp?[] layers = new PanelComp?[Enum.GetValues<PanelSort>().Length];

    public required EditorManager Edit_Mgr { get; init; }
    public required int INDEX { get; init; }

    public int X => INDEX % MatchDefine.MaxX;
    public int Y => INDEX / MatchDefine.MaxX;

    public ItemComp? Item_Comp { get; private set; }
    public DropEBoard Drop_EBoard { get; } = new();
    public ConveyerBeltInfo m_ConveyerBeltInfo { get; private set; } = new();

    /// <summary>The cell where its stele begins.</summary>
    public int PanelB_Value { get; private set; }

    /// <summary>The number that joins two warps.</summary>
    public int PanelT_Value { get; private set; }

    public bool HasFocus => CCS.focus.Contains(INDEX);

    /// <summary>What its pictures show is no longer what lies there.</summary>
    public bool IsStale { get; set; } = true;

    private Stage CCS => Edit_Mgr.CSD;

    public PanelComp? this[PanelSort sort]
    {
        get => layers[(int)sort];
        private set => layers[(int)sort] = value;
    }

    public bool IsFull => this[PanelSort.Default] is { m_PanelType: PanelType.Default_Full };

    /// <summary>It belongs to the board.</summary>
    public bool HasGround => this[PanelSort.Default] is { m_PanelType: not PanelType.Default_Empty };
    public bool HasBelt => this[PanelSort.Under] is { m_PanelType: PanelType.ConveyerBelt };

    /// <summary>Shows what the stage has here.</summary>
    public void Load()
    {
        Reset();
        foreach (var panel in CCS.panels[INDEX].listinfo)
        {
            if (CompManager.GetPanelComp(panel.paneltype, panel.defence) is not { } comp) continue;
            this[comp.m_PanelSort] = comp;
            if (comp.m_PanelSort == PanelSort.Top) PanelT_Value = panel.value;
            if (comp.m_PanelSort == PanelSort.Bottom) PanelB_Value = panel.value;
            if (comp.m_PanelType == PanelType.ConveyerBelt) m_ConveyerBeltInfo = DataManager.Deserialize<ConveyerBeltInfo>(panel.addData ?? "") ?? new();
        }
        if (CheckPossbleItem()) Item_Comp = CompManager.GetItemComp(CCS.items[INDEX], CCS.colors[INDEX]);
        IninDropDir(CCS.DropDirs[INDEX]);
    }

    /// <summary>Writes what lies here into the stage.</summary>
    public void SaveCopyData()
    {
        CCS.DropDirs[INDEX] = Drop_EBoard.DropComps;
        CCS.panels[INDEX].listinfo = [.. layers.OfType<PanelComp>().Select(DataOf)];
        // An inlet lies on a floor, as gates and blocks do.
        if (this[PanelSort.Default] is { m_PanelType: PanelType.Creator_Empty }) CCS.panels[INDEX].listinfo.Insert(0, DataOf(CompManager.Full));
        (CCS.items[INDEX], CCS.colors[INDEX]) = Item_Comp is { } piece ? (piece.m_ItemType, piece.m_ColorType) : (ItemType.None, ColorType.None);
        IsStale = true;
    }

    private PanelData DataOf(PanelComp comp)
    {
        var isWarp = comp.m_PanelType is PanelType.Warp_In or PanelType.Warp_Out;
        return new()
        {
            paneltype = comp.m_PanelType,
            // Warps look different by their number.
            defence = isWarp ? PanelT_Value : comp.Defence,
            value = comp.m_PanelSort switch { PanelSort.Bottom => PanelB_Value, PanelSort.Top => PanelT_Value, _ => 0 },
            addData = comp.m_PanelType == PanelType.ConveyerBelt ? DataManager.Serialize(m_ConveyerBeltInfo) : null,
        };
    }

    private void Reset()
    {
        Array.Clear(layers);
        (Item_Comp, PanelB_Value, PanelT_Value, m_ConveyerBeltInfo, IsStale) = (null, 0, 0, new(), true);
    }
}
