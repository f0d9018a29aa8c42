namespace Velvet.ChipCore;

/// <summary>How the pieces of a ribbon are turned, by their names. Each kind is drawn once.</summary>
internal static class RibbonShape
{
    /// <summary>From the middle of a cell to its edge.</summary>
    private const float Edge = BoardManager.slotoffset / 2;

    private static readonly Quaternion Mirrored = Quaternion.Euler(new(0, 180, 0));

    private static readonly Dictionary<string, float> Turns = new()
    {
        ["BL"] = 0,
        ["TL"] = 270,
        ["TR"] = 180,
        ["BR"] = 90,
        ["ST"] = 0,
        ["SR"] = 270,
        ["SB"] = 180,
        ["SL"] = 90,
    };

    /// <summary>The side from which a corner is rolled up against its drawing.</summary>
    private static readonly Dictionary<string, Side> Reverse = new() { ["BL"] = Side.Bottom, ["TL"] = Side.Left, ["TR"] = Side.Top, ["BR"] = Side.Right };

    public static bool IsStraight(string name) => name is "H" or "V";
    public static bool IsEnd(string name) => name.Contains('S');
    public static bool IsCorner(string name) => Reverse.ContainsKey(name);

    public static Quaternion KnotTurn(string name) => About(name == "V" ? 270 : 0);

    public static Quaternion PieceTurn(string name, Side startDir) => (name, startDir) switch
    {
        ("H", Side.Right) => Mirrored,
        ("V", Side.Top) => About(270),
        ("V", Side.Bottom) => About(90),
        _ => About(Turns.GetValueOrDefault(name)),
    };

    public static Quaternion RollTurn(Side startDir) => startDir switch
    {
        Side.Right => Mirrored,
        Side.Top => Mirrored * About(270),
        Side.Bottom => About(90),
        _ => Quaternion.Identity,
    };

    public static SpawnStringEffectType EffectOf(string name, Side startDir) =>
        IsStraight(name) ? SpawnStringEffectType.RemoveRibbonHV
        : IsEnd(name) ? SpawnStringEffectType.RemoveRibbonEdge
        : TurnsLeft(name, startDir) ? SpawnStringEffectType.RemoveRibbonCornerReverse
        : SpawnStringEffectType.RemoveRibbonCorner;

    public static bool TurnsLeft(string name, Side startDir) => Reverse.GetValueOrDefault(name) == startDir;

    /// <summary>The middle of an edge of the cell.</summary>
    public static Vector3 EdgeOf(Side side) => new(Edge * Utils.SideOffsetX(side), Edge * Utils.SideOffsetY(side));

    /// <summary>The corner of the cell around which a corner piece runs.</summary>
    public static Vector3 CornerOf(string name) => new(name.Contains('R') ? Edge : -Edge, name.Contains('T') ? Edge : -Edge);

    private static Quaternion About(float angle) => Quaternion.Euler(new(0, 0, angle));
}
