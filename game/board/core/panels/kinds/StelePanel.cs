namespace Velvet.BoardCore;

/// <summary>Lies hidden under several cells, and is found when the last of them is uncovered.</summary>
public sealed class StelePanel : Panel
{
    private readonly List<Board> listSteleBoard = [];

    private SteleType Shape => (SteleType)Defence;

    public override void Init(Board board, PanelType type, int def, int val, string? addInfo)
    {
        base.Init(board, type, def, val, addInfo);
        SetSprite(Defence);
        if (Look is not { } look) return;
        var (columns, rows) = SizeOf(Shape);
        look.Transform.LocalPosition = new((columns - 1) * MatchDefine.BoardWidth / 2, -(rows - 1) * MatchDefine.BoardHeight / 2, 0);
    }

    /// <summary>Takes the cells of its shape, beginning with its own.</summary>
    public void SetSteleBoards(int type)
    {
        listSteleBoard.Clear();
        var (columns, rows) = SizeOf((SteleType)type);
        for (var y = 0; y < rows; y++)
        {
            for (var x = 0; x < columns; x++)
            {
                if (m_MatchMgr.GetBoard(m_Board.X + x, m_Board.Y + y) is { } cell) listSteleBoard.Add(cell);
            }
        }
    }

    /// <summary>A cover has gone: when it was the last one, the stele is found.</summary>
    public void CheckSteleClear()
    {
        if (listSteleBoard.Exists(static cell => cell.GetPanel(PanelType.Stele_Hide) is { Defence: > 0 })) return;
        Sound("slate_find");
        MissionApply();
        m_MatchMgr.ScoreTextShow(DestoryScore, m_Board, ColorType.None);
        foreach (var cell in listSteleBoard) cell.PanelDestroy(PanelType.Stele);
    }

    public override void MissionApply() => MissionManager.Instance.MissionApply_Stele(Owner, MissionType.Stele, MissionKind.Stele, Defence);

    public static (int Columns, int Rows) SizeOf(SteleType type) => type switch
    {
        SteleType.Stele_2X1 => (2, 1),
        SteleType.Stele_1X2 => (1, 2),
        SteleType.Stele_2X2 => (2, 2),
        SteleType.Stele_3X2 => (3, 2),
        SteleType.Stele_2X3 => (2, 3),
        _ => (0, 0),
    };
}
