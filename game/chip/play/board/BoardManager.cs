namespace Velvet.ChipCore;

/// <summary>The board of a level: its cells, and everything that is asked about them.</summary>
public sealed partial class BoardManager : Component
{
    /// <summary>Seconds in which a cell moves by one place.</summary>
    public const float MOVING_SLOT_TIME = 1;

    /// <summary>World units of a cell.</summary>
    public const float slotoffset = 68;

    static BoardManager() => World.OnReset(static () => main = null!);

    public static BoardManager main { get; private set; } = null!;

    /// <summary>The board that is played.</summary>
    [Fresh] public MapBoardData boardData { get; private set; } = null!;

    /// <summary>Its number within the level.</summary>
    [Fresh] public int CurrentMapIndex { get; set; }

    /// <summary>The parent of all cells; none before the first board.</summary>
    [Fresh] public SceneObject? slotGroup { get; private set; }

    /// <summary>Column by column from below; none where there is no cell.</summary>
    [Fresh] public Slot?[] slots { get; } = new Slot?[MapData.MaxWidth * MapData.MaxHeight];

    public static int width => MapData.MaxWidth;
    public static int height => MapData.MaxHeight;

    public static int KeyOf(int x, int y) => y + x * MapData.MaxHeight;

    public static bool IsInvalidCoordi(int x, int y) => x >= 0 && x < width && y >= 0 && y < height;

    public static bool IsInvalidChipID(int id) => id is >= 0 and < MapData.MaxBlockColor;

    /// <summary>None outside of the board and on its holes.</summary>
    public Slot? GetSlot(int x, int y) => IsInvalidCoordi(x, y) && slots[KeyOf(x, y)] is { } cell && cell != null ? cell : null;

    public BlockInterface? GetBlock(int x, int y) => GetSlot(x, y)?.GetBlock();

    public Slot? GetNearSlot(int x, int y, Side side) => GetSlot(x + Utils.SideOffsetX(side), y + Utils.SideOffsetY(side));

    /// <summary>Where a cell stands or would stand, also outside of the board.</summary>
    public Vector3 GetSlotPosition(int x, int y) => slotGroup!.Transform.PointToWorld(PlaceOf(x, y));

    /// <summary>Within the group of cells.</summary>
    public static Vector3 PlaceOf(int x, int y) => new(slotoffset * (x - (width - 1) / 2f), slotoffset * (y - (height - 1) / 2f), 0);

    /// <summary>All cells, column by column.</summary>
    public IEnumerable<Slot> Cells()
    {
        foreach (var cell in slots)
            if (cell != null) yield return cell;
    }

    /// <summary>All chips that a cell owns. Those that act inside another one are not among them.</summary>
    public List<Chip> Chips()
    {
        List<Chip> chips = [];
        foreach (var cell in Cells())
            if (cell.GetChip() is { } chip && chip != null) chips.Add(chip);
        return chips;
    }

    protected override void OnCreate() => main = this;

    protected override void ForgetPictures()
    {
        Array.Clear(slots);
        ForgetBlocks();
        listRailStartSlot.Clear();
        listWall.Clear();
        listCowBell.Clear();
        ObjRescueGingerMan.Clear();
    }
}
