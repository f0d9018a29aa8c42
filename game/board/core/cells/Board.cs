namespace Velvet.BoardCore;

/// <summary>One cell of the board: its panels, its piece, and the side from which it receives new ones.</summary>
public sealed partial class Board : Component
{
    /// <summary>The floor; a gap has none.</summary>
    public Panel? m_DefaultPanel;

    /// <summary>All panels but the floor, the lowest first.</summary>
    public readonly List<Panel> m_ListPanel = [];
    public FoodArvPanel? m_FoodArrive;
    public Item? m_Item;

    /// <summary>What takes the piece's place when its burst is over; none removes it.</summary>
    public ItemType m_NextItemType = ItemType.None;

    /// <summary>The piece that rides the belt through this cell.</summary>
    public Item? CoveyerItem;

    /// <summary>A piece is bursting here or being taken.</summary>
    public bool m_ItemBrusting;
    public bool m_PanelBrusting;

    /// <summary>Bursts of panels that are not over.</summary>
    public int m_PanelBrusting_Ctn;

    /// <summary>Part of a match that was found in this step.</summary>
    public bool m_isMatchBrust;

    /// <summary>Hits that have set out for the cell and are not there yet.</summary>
    private int awaitedHits;

    /// <summary>A piece is on its way here.</summary>
    public bool m_DropAnim;

    /// <summary>Something changed here: look for matches.</summary>
    public bool m_MatchingCheck;

    /// <summary>The stage itself names this cell as the end of a flow of falling pieces.</summary>
    public bool isListDrop;

    private int seleteDropIndex;

    static Board() => World.OnReset(static () =>
    {
        AddMgrVarClear();
        m_WarpCount = 0;
        m_ListWarpPanel.Clear();
        m_ListFoodArvPanel.Clear();
        m_ListBearStartPanel.Clear();
        m_ListConveyerBeltPanel.Clear();
    });

    public int X { get; private set; }
    public int Y { get; private set; }
    public int Index => X + MatchDefine.MaxX * Y;
    public Stage m_CSD { get; private set; } = null!;

    /// <summary>The sides from which pieces can come, in the stage's order.</summary>
    public List<DROP_DIR> PossibleDrop_Dirs { get; } = [];

    public DROP_DIR Drop_Dir
    {
        get => PossibleDrop_Dirs[seleteDropIndex];
        set => seleteDropIndex = PossibleDrop_Dirs.IndexOf(value);
    }

    public Board? Top => At(0, -1);
    public Board? Bottom => At(0, 1);
    public Board? Left => At(-1, 0);
    public Board? Right => At(1, 0);
    public Board? TopLeft => At(-1, -1);
    public Board? TopRight => At(1, -1);
    public Board? BottomLeft => At(-1, 1);
    public Board? BottomRight => At(1, 1);

    /// <summary>The four sides, as walks around a cell take them.</summary>
    public static SQR_DIR[] Sides { get; } = [SQR_DIR.TOP, SQR_DIR.BOTTOM, SQR_DIR.RIGHT, SQR_DIR.LEFT];

    public Board? this[SQR_DIR direction] => direction switch
    {
        SQR_DIR.TOP => Top,
        SQR_DIR.BOTTOM => Bottom,
        SQR_DIR.LEFT => Left,
        SQR_DIR.RIGHT => Right,
        SQR_DIR.TOPRIGHT => TopRight,
        SQR_DIR.TOPLEFT => TopLeft,
        SQR_DIR.BOTTOMLEFT => BottomLeft,
        SQR_DIR.BOTTOMRIGHT => BottomRight,
        _ => null,
    };

    public Board? this[DROP_DIR side] => side switch
    {
        DROP_DIR.U => Top,
        DROP_DIR.D => Bottom,
        DROP_DIR.L => Left,
        DROP_DIR.R => Right,
        _ => null,
    };

    private static MatchManager MatchMgr => MatchManager.Instance;
    private static ItemManager ItemMgr => ItemManager.Instance;

    public bool Equals(Board board) => board.X == X && board.Y == Y;
    public Vector3 GetBoardPos() => Transform.Position;

    /// <summary>Begins a stage: clears the cell and takes its directions from it.</summary>
    public void Init(int x, int y, Stage stage)
    {
        (X, Y, m_CSD) = (x, y, stage);
        PossibleDrop_Dirs.Clear();
        PossibleDrop_Dirs.AddRange(stage.DropDirs[Index]);
        isListDrop = PossibleDrop_Dirs.Remove(DROP_DIR.List);
        seleteDropIndex = 0;
        Transform.LocalPosition = new(MatchDefine.BoardWidth * x, -MatchDefine.BoardHeight * y, 0);

        (m_ItemBrusting, m_PanelBrusting, m_PanelBrusting_Ctn, awaitedHits, m_DropAnim) = (false, false, 0, 0, false);
        (m_isMatchBrust, m_MatchingCheck, m_NextItemType, CoveyerItem) = (false, false, ItemType.None, null);
        ItemDestroy();
        PanelDestroy();
        ForgetFeatures();
        StopAllRoutines();
        ForgetScores();
        sideDir = RandomSource.Range(0, 2) == 0 ? SQR_DIR.TOPLEFT : SQR_DIR.TOPRIGHT;
    }

    private Board? At(int columns, int rows) => MatchMgr.GetBoard(X + columns, Y + rows);

    protected override void ForgetPictures()
    {
        (m_Item, CoveyerItem, m_DefaultPanel, m_FoodArrive) = (null, null, null, null);
        m_ListPanel.Clear();
    }
}
