namespace Velvet.ChipCore;

/// <summary>Neighbours, as the compass has them and as chips fall, and the walls that part them.</summary>
public sealed partial class Slot
{
    /// <summary>The sides of a cell as a falling chip sees them.</summary>
    private readonly record struct Fall(Side Up, Side Down, Side Left, Side Right, Side DownLeft, Side DownRight);

    /// <summary>By the direction of the fall.</summary>
    private static readonly Fall[] Falls =
    [
        new(Side.Top, Side.Bottom, Side.Left, Side.Right, Side.BottomLeft, Side.BottomRight),
        new(Side.Left, Side.Right, Side.Bottom, Side.Top, Side.BottomRight, Side.TopRight),
        new(Side.Right, Side.Left, Side.Top, Side.Bottom, Side.TopLeft, Side.BottomLeft),
        new(Side.Bottom, Side.Top, Side.Right, Side.Left, Side.TopRight, Side.TopLeft),
    ];

    private const int Sides = 9;

    /// <summary>By side; none where there is no cell or a wall stands between.</summary>
    [Fresh] public Slot?[] nearSlot { get; } = new Slot?[Sides];
    [Fresh] public bool[] wallMask { get; } = new bool[Sides];
    [Fresh] public bool[] dropWallMask { get; } = new bool[Sides];

    /// <summary>Its chip never slides off to a side.</summary>
    [Fresh] public bool DropLock { get; set; }

    public Slot? this[Side side] => nearSlot[(int)side];

    /// <summary>How chips fall through it.</summary>
    [Fresh] public DropDirection DropDir { get; set; }

    private Fall Falling => Falls[(int)DropDir];

    /// <summary>Where its chips come from and where they go.</summary>
    public Slot? GetNearSlotDropUp() => this[Falling.Up];
    public Slot? GetNearSlotDropDown() => this[Falling.Down];
    public Slot? GetNearSlotDropLeft() => this[Falling.Left];
    public Slot? GetNearSlotDropRight() => this[Falling.Right];
    public Slot? GetNearSlotDropDownLeft() => this[Falling.DownLeft];
    public Slot? GetNearSlotDropDownRight() => this[Falling.DownRight];
    public Side GetSideSlotHead() => Falling.Up;
    public bool IsExistDropWall() => dropWallMask[(int)Falling.Down];

    /// <summary>The neighbour whose chips fall into this cell.</summary>
    public Slot? GetNearSlotDropHead()
    {
        foreach (var side in Utils.straightSides)
            if (this[side] is { } near && near != null && near.Falling.Down == Utils.MirrorSide(side)) return near;
        return null;
    }

    public bool GetShadow() => slotGravity != null && slotGravity.shadow;

    /// <summary>Whether a chip is on its way here from above. Falls that run in a circle always bring one.</summary>
    public bool GetChipShadow()
    {
        var from = GetNearSlotDropHead();
        for (var steps = 0; steps < MapData.MaxWidth * MapData.MaxHeight; steps++)
        {
            if (from is not { gravity: true, isPausingGravity: false }) return false;
            if (from.GetChip() != null) return true;
            from = from.GetNearSlotDropHead();
        }
        return true;
    }

    /// <summary>Parts the cell from a neighbour, for good.</summary>
    public void SetWall(Side side)
    {
        wallMask[(int)side] = true;
        if (this[side] is { } near) near.nearSlot[(int)Utils.MirrorSide(side)] = null;
        nearSlot[(int)side] = null;
    }

    /// <summary>Marks an edge for falling chips; the cells stay neighbours.</summary>
    public void SetDropWall(Side side) => dropWallMask[(int)side] = true;

    public void LookUpNeighbours()
    {
        foreach (var side in Utils.allSides) nearSlot[(int)side] = Board.GetNearSlot(x, y, side);
    }
}
