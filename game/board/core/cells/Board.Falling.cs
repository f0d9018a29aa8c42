namespace Velvet.BoardCore;

/// <summary>How a board refills: each cell takes a piece from upstream, which takes one from further up, to the cell that makes new ones.</summary>
public sealed partial class Board
{
    /// <summary>Keeps a piece in a warp just behind those at rest.</summary>
    private const float WarpDepth = 0.02f;

    /// <summary>Which side is asked first when no piece comes straight down: the one that gave the last piece.</summary>
    private SQR_DIR sideDir;

    /// <summary>The neighbour that pieces come from.</summary>
    public Board? Drop => this[Drop_Dir];

    /// <summary>The cells to the left and to the right of the one upstream, for somebody who looks upstream.</summary>
    public Board? DropLeft =>
        Drop is not { } up ? null : Drop_Dir switch { DROP_DIR.U => up.Left, DROP_DIR.D => up.Right, DROP_DIR.L => up.Bottom, _ => up.Top };
    public Board? DropRight =>
        Drop is not { } up ? null : Drop_Dir switch { DROP_DIR.U => up.Right, DROP_DIR.D => up.Left, DROP_DIR.L => up.Top, _ => up.Bottom };

    /// <summary>Whether it always takes from the same side. A cell with several sides begins a flow of its own.</summary>
    private bool HasOneWay => PossibleDrop_Dirs.Count == 1;
    private bool IsGap => GetPanel(PanelType.Default_Empty) is not null;

    /// <summary>Towards the cell upstream.</summary>
    public Vector3 GetDropVector() => Drop_Dir switch
    {
        DROP_DIR.D => new(0, -1, 0),
        DROP_DIR.L => new(-1, 0, 0),
        DROP_DIR.R => new(1, 0, 0),
        _ => new(0, 1, 0),
    };

    /// <summary>Towards the cell downstream, one cell long.</summary>
    public Vector3 GetWarpDropVector() => GetDropVector() * -MatchDefine.BoardWidth + new Vector3(0, 0, WarpDepth);

    /// <summary>Whether one of the cells that could feed this one is the given one.</summary>
    public bool DropsFrom(Board source) => PossibleDrop_Dirs.Exists(side => this[side] == source);

    /// <summary>
    /// Moves the chain that ends here by one cell, asked by the cell downstream or, at the end of a flow, by none.
    /// Answers whether pieces can still come this way.
    /// </summary>
    public bool GravityDropItemRow(Board? pb)
    {
        // An entrance feeds its exit only.
        if (IsPanelFixed || m_IsWarpInBoard && (pb is null || pb != m_WarpOutBoard)) return false;
        if (!HasOneWay)
        {
            if (IsItemExist || !IsPanelItemExist) return false;
            ChangeDropDir();
        }

        var source = GetDropBoard();
        bool hasItem, canCome = false;
        if (!IsNowItemEmpty)
        {
            if (source is { HasOneWay: true }) source.GravityDropItemRow(this);
            hasItem = true;
        }
        else if (source is null)
        {
            hasItem = TopSpawnItem();
        }
        else
        {
            hasItem = TakeFrom(source);
            if (source.HasOneWay)
            {
                canCome = source.GravityDropItemRow(this);
                if (!canCome && m_Item is null) hasItem |= TakeFromSide();
            }
        }
        return (hasItem || canCome) && IsCondItemDrop;
    }

    /// <summary>Where pieces come from, through gaps and warps.</summary>
    public Board? GetDropBoard()
    {
        if (m_IsWarpOutBoard) return m_WarpInBoard;
        var source = Drop;
        // Gaps can form a circle, so the search takes no more steps than there are cells.
        for (var i = 0; i < MatchDefine.Cells && source is not null; i++)
        {
            if (!source.IsGap || source.Drop is { HasOneWay: false }) return source;
            source = source.Drop;
        }
        return null;
    }

    /// <summary>Chooses the side of a cell that has several, rather one where a piece waits.</summary>
    public void ChangeDropDir()
    {
        if (HasOneWay) return;
        seleteDropIndex = RandomSource.Range(0, PossibleDrop_Dirs.Count);
        if (Drop is not { IsNowItemDrop: false }) return;
        for (var i = 0; i < PossibleDrop_Dirs.Count; i++)
        {
            if (this[PossibleDrop_Dirs[i]] is { IsNowItemDrop: true }) seleteDropIndex = i;
        }
    }

    /// <summary>Whether the piece here has nowhere to fall straight on to, so that a cell beside may take it.</summary>
    public bool CheckLastDrop()
    {
        if (m_IsWarpInBoard) return IsBlocked(m_WarpOutBoard);
        foreach (var side in Sides)
        {
            if (this[side] is { } cell && TakesFromHere(cell) && !IsPanelFixed && !cell.IsPanelFixed && !IsBlocked(cell)) return false;
        }
        return true;
    }

    /// <summary>Cells from which pieces can come here.</summary>
    public IEnumerable<Board> GravityReference() => m_IsWarpOutBoard ? [m_WarpInBoard!] : PossibleDrop_Dirs.Select(side => this[side]).OfType<Board>();

    /// <summary>Cells that take pieces from here.</summary>
    public List<Board> DropReference()
    {
        List<Board> cells = [];
        foreach (var side in Sides)
        {
            if (this[side] is { } cell && !IsPanelFixed && !cell.IsPanelFixed && TakesFromHere(cell)) cells.Add(cell);
        }
        return cells;
    }

    /// <summary>Whether a cell that takes from here, creators aside, holds a piece.</summary>
    public bool HasPieceDownstream()
    {
        foreach (var side in Sides)
        {
            if (this[side] is { m_IsCreatorEmpty: false, IsItemExist: true } cell && TakesFromHere(cell)) return true;
        }
        return false;
    }

    public void ItemDropAnim(bool create, bool side)
    {
        if (m_Item is not { } item) return;
        m_DropAnim = true;
        if (!Owner.ActiveInScene)
        {
            item.Transform.Position = Transform.Position;
            Arrive();
            return;
        }
        if (create || Drop is { IsGap: true }) item.StayInside(true);
        StartRoutine(item.DropAnim(Transform.Position, create, side, this, Arrive, Drop_Dir));
    }

    private void Arrive()
    {
        ChangeDropDir();
        m_MatchingCheck = true;
        m_DropAnim = false;
    }

    private bool TakeFrom(Board source)
    {
        if (CreatorSpawnItem(source)) return true;
        if (!source.IsNowItemDrop) return false;
        ItemDrop(source, side: false);
        return true;
    }

    private bool TakeFromSide()
    {
        if (SideDrop() is { } side)
        {
            if (!side.CheckLastDrop()) return false;
            ItemDrop(side, side: true);
            return true;
        }
        return Drop is { IsGap: true } && !m_IsWarpInBoard && (CreatorSpawnItemSide(DropLeft) || CreatorSpawnItemSide(DropRight));
    }

    internal void ItemDrop(Board drop, bool side)
    {
        (m_Item, drop.m_Item) = (drop.m_Item, null);
        m_Item!.m_Board = this;
        ItemDropAnim(create: false, side);
    }

    private Board? SideDrop()
    {
        var (first, second) = sideDir == SQR_DIR.TOPLEFT ? (DropLeft, DropRight) : (DropRight, DropLeft);
        if (CanGiveAcross(first)) return first;
        if (!CanGiveAcross(second)) return null;
        sideDir = sideDir == SQR_DIR.TOPLEFT ? SQR_DIR.TOPRIGHT : SQR_DIR.TOPLEFT;
        return second;
    }

    private bool CanGiveAcross(Board? cell) =>
        cell is { IsNowItemDrop: true } && (HasOneWay && cell.HasOneWay && cell.Drop_Dir == Drop_Dir || IsCheckDropLine(cell));

    /// <summary>Whether a cell feeds one that feeds this one.</summary>
    private bool IsCheckDropLine(Board side) => PossibleDrop_Dirs.Exists(way => this[way] is { } up && up.DropsFrom(side));

    private bool TakesFromHere(Board cell) => cell.HasOneWay ? cell.Drop == this : cell.DropsFrom(this);

    /// <summary>Whether nothing can fall straight on to a cell.</summary>
    private static bool IsBlocked(Board? cell)
    {
        if (cell is null || !cell.IsGap && (!cell.IsCondItemDrop || cell.m_ItemBrusting)) return true;
        if (cell.IsNowItemEmpty) return false;
        return !cell.m_IsWarpInBoard || cell.CheckLastDrop();
    }
}
