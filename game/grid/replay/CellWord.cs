namespace Velvet.GridCore;

/// <summary>A cell of the board in a single number: enough to draw it again.</summary>
public readonly record struct CellWord(ulong Bits)
{
    private const int FireWork = 28;

    /// <summary>Toys that lie hidden here, by the two bits that they take.</summary>
    private static readonly CollectionType[] Hidden = [CollectionType.None, CollectionType.ToyUnicorn, CollectionType.Mice, CollectionType.Antique];

    public bool Exists => At(0, 1) != 0;
    public CollectionType Collection => Hidden[At(1, 2)];
    public bool HasConveyor => At(3, 1) != 0;
    public int IceLayer => At(4, 2);
    public int Pretzel => At(6, 2);
    public ElementType Type => At(8, 8) is var type && type == FireWork ? ElementType.FireWork : (ElementType)type;
    public ElementColor Color => (ElementColor)At(16, 4);

    /// <summary>The hits that are left, or the kind, whichever tells more of a piece.</summary>
    public int Level => At(20, 4);
    public int Container => At(24, 3);
    public bool HasChain => At(27, 1) != 0;
    public int IceBlock => At(28, 2);

    /// <summary>None where there is no cell.</summary>
    public static CellWord Of(CellModel? cell)
    {
        if (cell is null) return default;
        var bits = 1UL;
        if (cell.collectionModel is { } toy) bits |= Part(Math.Max(0, Array.IndexOf(Hidden, toy.type)), 1, 2);
        if (cell.HasConveyor()) bits |= Part(1, 3, 1);
        if (cell.addition is { type: AdditionType.IceLayer } ice) bits |= Part(ice.hp, 4, 2);
        bits |= cell.obstacle switch
        {
            { type: ObstacleType.Pretzel } cover => Part(cover.hp, 6, 2),
            { type: ObstacleType.Container } cover => Part(cover.hp, 24, 3),
            { type: ObstacleType.Chain } => Part(1, 27, 1),
            { type: ObstacleType.IceBlock } cover => Part(cover.hp, 28, 2),
            _ => 0,
        };
        if (cell.element is not { } piece) return new(bits);
        var type = piece.type is ElementType.FireWork ? FireWork : (int)piece.type < FireWork ? (int)piece.type : 0;
        return new(bits | Part(type, 8, 8) | Part((int)piece.color, 16, 4) | Part(TellsHits(piece.type) ? piece.hp : piece.subType, 20, 4));
    }

    /// <summary>Whether <see cref="Level"/> holds the hits that such a piece still bears.</summary>
    public static bool TellsHits(ElementType type) =>
        type is ElementType.Waffle or ElementType.AntiqueBox or ElementType.Stone or ElementType.MiceBox or ElementType.FireWork;

    private int At(int start, int length) => (int)(Bits >> start) & ((1 << length) - 1);

    /// <summary>What is too large for its place does not reach into the next.</summary>
    private static ulong Part(int value, int start, int length) => (ulong)(value & ((1 << length) - 1)) << start;
}
