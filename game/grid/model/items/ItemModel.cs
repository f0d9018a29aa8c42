namespace Velvet.GridCore;

/// <summary>Whatever lies on a cell: a piece, the obstacle over it, the layer under it. It knows where it is, what it bears and what it does.</summary>
public abstract class ItemModel
{
    /// <summary>Seconds for which its cells take no new piece after it died.</summary>
    public float forbiddenRecieveDelayTime;

    protected ItemTraits traits;

    /// <summary>Constructors write hit points here, before the limits of a kind are known.</summary>
    protected int _hp = 1;
    protected int _lastHp = 1;

    public string name { get; protected set; } = "ItemModel";

    /// <summary>With <see cref="col"/> its lowest cell.</summary>
    public int row { get; set; } = -1;
    public int col { get; set; } = -1;
    public int rowSpan { get; set; } = 1;
    public int colSpan { get; set; } = 1;

    public int maxHp { get; protected set; } = 1;

    /// <summary>The hit points before their last change.</summary>
    public int lastHp
    {
        get => _lastHp;
        set => _lastHp = value;
    }

    /// <summary>Stays between 0 and <see cref="maxHp"/>.</summary>
    public int hp
    {
        get => _hp;
        set
        {
            if (isSteady) return;
            value = Math.Clamp(value, 0, Math.Max(0, maxHp));
            if (value != _hp) (_lastHp, _hp) = (_hp, value);
        }
    }

    public GridPosition position
    {
        get => new(row, col);
        set => SetPosition(value.row, value.col);
    }

    public GridSize size
    {
        get => new(rowSpan, colSpan);
        set => SetSize(value.rowSpan, value.colSpan);
    }

    /// <summary>All cells that it covers.</summary>
    public GridRange range => new(row, col, rowSpan, colSpan);
    public bool isRanged => rowSpan * colSpan > 1;
    public bool isDead => _hp < 1;

    public bool isSteady => Has(ItemTraits.Steady);
    public bool isExitable => Has(ItemTraits.Exitable);
    public virtual bool isSwappable => Has(ItemTraits.Swappable);
    public virtual bool isMovable => Has(ItemTraits.Movable);
    public bool isMatchElement => Has(ItemTraits.MatchElement);
    public virtual bool isElimByMatch => Has(ItemTraits.ElimByMatch);

    public virtual bool isSideElimByMatch
    {
        get => Has(ItemTraits.SideElimByMatch | ItemTraits.SideElimByPoint);
        set => Set(ItemTraits.SideElimByMatch, value);
    }

    public bool isSideElimByPoint => Has(ItemTraits.SideElimByPoint);
    public virtual bool isElimByBomb => Has(ItemTraits.ElimByBomb);
    public virtual bool isElimByFireWork => Has(ItemTraits.ElimByFireWork);
    public bool isElimOnUpDead => Has(ItemTraits.ElimOnUpDead);
    public bool isElimBySideElimUp => Has(ItemTraits.ElimBySideElimUp);
    public bool isElimByMatchElimDown => Has(ItemTraits.ElimByMatchElimDown);
    public bool isElimBySideElimDown => Has(ItemTraits.ElimBySideElimDown);
    public bool isBlockStripedBomb => Has(ItemTraits.BlockStripedBomb);
    public bool isCoverColor => Has(ItemTraits.CoverColor);
    public bool isPassElim => Has(ItemTraits.PassElim);
    public bool isReverse => Has(ItemTraits.Reverse);
    public virtual bool isSupportMoveToLawnmower => Has(ItemTraits.SupportMoveToLawnmower);
    public bool isBlockConveyor => Has(ItemTraits.BlockConveyor);

    public bool isInvincible
    {
        get => Has(ItemTraits.Invincible);
        set => Set(ItemTraits.Invincible, value);
    }

    /// <summary>What keeps it from being eliminated for now.</summary>
    public ItemModel? elimLocker { get; set; }
    public bool isElimLocked => elimLocker != null;

    public virtual bool CanUseProp(PropsType prop) => false;

    public void SetPosition(int row, int col) => (this.row, this.col) = (row, col);
    public void SetSize(int rowSpan, int colSpan) => (this.rowSpan, this.colSpan) = (rowSpan, colSpan);

    /// <summary>Its cells stay closed for a moment after it died.</summary>
    public void OnEliminate()
    {
        if (isDead && forbiddenRecieveDelayTime > 0) Engine.Instance?.SetCellRecvDelayTime(range, forbiddenRecieveDelayTime);
    }

    public override string ToString() => $"Item{row}_{col}";

    protected void Set(ItemTraits trait, bool on) => traits = on ? traits | trait : traits & ~trait;

    private bool Has(ItemTraits any) => (traits & any) != 0;
}
