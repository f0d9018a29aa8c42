namespace Velvet.BoardCore;

/// <summary>What lies on a cell.</summary>
public sealed partial class Board
{
    private const float HalfCell = MatchDefine.BoardWidth / 2;

    /// <summary>A belt lies just behind the pieces that it carries.</summary>
    private const float BeltDepth = 0.23f;
    private const float BearInset = -0.08f;

    public static readonly List<Board> m_ListMagicColorBoard = [];
    public static readonly List<BottleCagePanel> m_ListBottlePanel = [];
    public static readonly List<RingPanel> m_ListRingPanel = [];
    public static readonly List<Panel> m_ListWarpPanel = [];
    public static readonly List<FoodArvPanel> m_ListFoodArvPanel = [];
    public static readonly List<Panel> m_ListBearStartPanel = [];
    public static readonly List<ConveyerBeltPanel> m_ListConveyerBeltPanel = [];

    /// <summary>Entrances on the board, and so how often a piece may pass one before it stays.</summary>
    public static int m_WarpCount { get; private set; }

    /// <summary>The cell that it feeds spawns pieces as a top cell does.</summary>
    public bool m_IsCreatorEmpty { get; private set; }

    /// <summary>The creator of special pieces that stands here.</summary>
    public PanelType? m_Creator { get; private set; }
    public bool m_IsWarpInBoard { get; private set; }
    public Board? m_WarpOutBoard { get; private set; }
    public bool m_IsWarpOutBoard { get; private set; }
    public Board? m_WarpInBoard { get; private set; }
    public bool m_IsConveyerBeltBoard { get; private set; }
    public bool m_IsCakeBoard { get; private set; }
    public bool m_IsJamBoard { get; private set; }

    /// <summary>A ring lies here that has not caught its piece yet.</summary>
    public bool m_IsRingBoard { get; set; }

    /// <summary>How far back a panel lies: floors behind the pieces, cages in front of them.</summary>
    public static float DepthOf(PanelType type) => (int)type / 100f - (type < (PanelType)1 ? 0.5f : 0);

    /// <summary>A plain loop: it is asked for each cell while pieces fall, and must not allocate.</summary>
    public Panel? GetPanel(PanelType type)
    {
        foreach (var panel in m_ListPanel)
            if (panel.m_PanelType == type) return panel;
        return null;
    }

    public T? GetPanel<T>() where T : Panel => m_ListPanel.Find(static panel => panel is T) as T;
    public ConveyerBeltPanel? GetConveyerBeltPanel() => m_ListConveyerBeltPanel.Find(panel => panel.m_Board == this);

    /// <summary>Lays the floor.</summary>
    public void DefaultPanel(PanelType type, int def, int val, string? addInfo) => m_DefaultPanel = NewPanel(type, def, val, addInfo);

    public void GenPanel(PanelType type, int def, int val, string? addInfo)
    {
        if (SharedPanel(type, val) is { } shared)
        {
            m_ListPanel.Add(shared);
            return;
        }
        if (NewPanel(type, def, val, addInfo) is not { } panel) return;
        m_ListPanel.Add(panel);
        Remember(type, panel);
    }

    /// <summary>Panels that stand at an edge of the cell or move pieces, and are none of its layers.</summary>
    public void GenSpecialPanel(PanelType type, int def, int val, string? addInfo)
    {
        if (type is not (PanelType.ConveyerBelt or (>= PanelType.JellyBearStart and <= PanelType.Warp_In)))
        {
            JxDebug.LogError("특수한 패널 추가 ..");
            return;
        }
        if (NewPanel(type, def, val, addInfo) is not { } panel) return;
        switch (type)
        {
            case PanelType.ConveyerBelt:
                panel.Transform.Position = Transform.Position + new Vector3(0, 0, BeltDepth);
                m_ListConveyerBeltPanel.Add((ConveyerBeltPanel)panel);
                m_IsConveyerBeltBoard = true;
                return;
            case PanelType.JellyBearStart:
                panel.Transform.LocalPosition = GetDropPanelPostion(type, false, BearInset, BearInset);
                m_ListBearStartPanel.Add(panel);
                break;
            case PanelType.FoodArrive:
                panel.Transform.LocalPosition = GetDropPanelPostion(type, false, 0, 0);
                m_ListFoodArvPanel.Add(m_FoodArrive = (FoodArvPanel)panel);
                break;
            case PanelType.Warp_Out:
                panel.Transform.LocalPosition = GetDropPanelPostion(type, true, 0, 0);
                m_ListWarpPanel.Add(panel);
                (m_IsWarpOutBoard, m_WarpInBoard) = (true, FindPartner(PanelType.Warp_In, val));
                break;
            case PanelType.Warp_In:
                panel.Transform.LocalPosition = GetDropPanelPostion(type, false, 0, 0);
                m_ListWarpPanel.Add(panel);
                (m_IsWarpInBoard, m_WarpOutBoard) = (true, FindPartner(PanelType.Warp_Out, val));
                m_WarpCount++;
                break;
        }
        SetDropRotation(panel.Transform);
    }

    /// <summary>A place at the edge where pieces leave the cell, or at the opposite one.</summary>
    public Vector3 GetDropPanelPostion(PanelType type, bool rotate, float offsetX, float offsetY)
    {
        var edge = Drop_Dir switch
        {
            DROP_DIR.U => new Vector3(0, -HalfCell - offsetY, 0),
            DROP_DIR.D => new Vector3(0, HalfCell + offsetY, 0),
            DROP_DIR.L => new Vector3(HalfCell + offsetX, 0, 0),
            DROP_DIR.R => new Vector3(-HalfCell - offsetX, 0, 0),
            _ => Vector3.Zero,
        };
        return edge == Vector3.Zero ? edge : (rotate ? -edge : edge) + new Vector3(0, 0, DepthOf(type));
    }

    public void SetDropRotation(Transform transform)
    {
        float? angle = Drop_Dir switch { DROP_DIR.U => 0, DROP_DIR.D => 180, DROP_DIR.L => 90, DROP_DIR.R => -90, _ => null };
        if (angle is { } turn) transform.LocalAngles = new(0, 0, turn);
    }

    public void PanelDestroy()
    {
        ObjectPool.Instance.Restore(m_DefaultPanel?.Owner);
        m_DefaultPanel = null;
        foreach (var panel in m_ListPanel) ObjectPool.Instance.Restore(panel.Owner);
        m_ListPanel.Clear();
    }

    public void PanelDestroy(PanelType type) => PanelDestroy(GetPanel(type));

    public void PanelDestroy(Panel? panel)
    {
        if (panel is null || !m_ListPanel.Remove(panel)) return;
        ObjectPool.Instance.Restore(panel.Owner);
    }

    /// <summary>Takes the cell's quarter of a cake away.</summary>
    internal void RemoveCake()
    {
        PanelDestroy(GetPanel<CakePanel>());
        m_IsCakeBoard = false;
    }

    /// <summary>Empties what cells share, before a board is set up.</summary>
    public static void AddMgrVarClear()
    {
        m_ListMagicColorBoard.Clear();
        m_ListBottlePanel.Clear();
        m_ListRingPanel.Clear();
        // Colours that a lesson has asked for belong to the board on which it was given.
        isTutorialSeed = false;
        List_Seed.Clear();
    }

    /// <summary>Gives back the panels that are no layers of a cell.</summary>
    public static void SpecialPanelDestory()
    {
        m_WarpCount = 0;
        GiveBack(m_ListWarpPanel);
        GiveBack(m_ListFoodArvPanel);
        GiveBack(m_ListBearStartPanel);
        GiveBack(m_ListConveyerBeltPanel);
    }

    private static void GiveBack<T>(List<T> panels) where T : Panel
    {
        foreach (var panel in panels)
        {
            if (panel != null) ObjectPool.Instance.Restore(panel.Owner);
        }
        panels.Clear();
    }

    private Panel? NewPanel(PanelType type, int def, int val, string? addInfo)
    {
        if (PanelManager.Instance.CreatePanel(type, Transform)?.Get<Panel>() is not { } panel) return null;
        panel.Transform.Position = Transform.Position + new Vector3(0, 0, DepthOf(type));
        panel.Init(this, type, def, val, addInfo);
        return panel;
    }

    /// <summary>For a part of a tree or stele, the panel of its anchor, which all parts share. It is there already: stages name anchors first.</summary>
    private Panel? SharedPanel(PanelType type, int val) => type switch
    {
        PanelType.JewelTree_B => Left?.GetPanel(PanelType.JewelTree_A),
        PanelType.JewelTree_C => Top?.GetPanel(PanelType.JewelTree_A),
        PanelType.JewelTree_D => TopLeft?.GetPanel(PanelType.JewelTree_A),
        PanelType.Stele when val != Index => MatchMgr.m_ListBoard[val].GetPanel(PanelType.Stele),
        _ => null,
    };

    private void Remember(PanelType type, Panel panel)
    {
        switch (type)
        {
            case PanelType.Cake_A or PanelType.Cake_B or PanelType.Cake_C or PanelType.Cake_D: m_IsCakeBoard = true; break;
            case PanelType.MagicColor: m_ListMagicColorBoard.Add(this); break;
            case PanelType.Ring:
                m_IsRingBoard = true;
                m_ListRingPanel.Add((RingPanel)panel);
                break;
            case PanelType.Jam: m_IsJamBoard = true; break;
            case PanelType.Stele: ((StelePanel)panel).SetSteleBoards(panel.Defence); break;
            case PanelType.Bottle_Cage: m_ListBottlePanel.Add((BottleCagePanel)panel); break;
            case PanelType.Creator_Empty: m_IsCreatorEmpty = true; break;
            // Of two creators the one with the higher number works.
            case >= PanelType.Creator_Key_TimeBomb and <= PanelType.Creator_Food: m_Creator = (PanelType)Math.Max((int)type, (int)(m_Creator ?? type)); break;
        }
    }

    private Board? FindPartner(PanelType partner, int val)
    {
        var cell = Array.FindIndex(m_CSD.panels, cell => cell.listinfo.Exists(panel => panel.paneltype == partner && panel.value == val));
        return cell < 0 ? null : MatchMgr.m_ListBoard[cell];
    }

    private void ForgetFeatures()
    {
        (m_IsWarpInBoard, m_WarpOutBoard, m_IsWarpOutBoard, m_WarpInBoard) = (false, null, false, null);
        (m_IsCreatorEmpty, m_Creator, m_FoodArrive) = (false, null, null);
        (m_IsConveyerBeltBoard, m_IsCakeBoard, m_IsJamBoard, m_IsRingBoard) = (false, false, false, false);
    }
}
