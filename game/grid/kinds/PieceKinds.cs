using static Velvet.GridCore.ItemTraits;

namespace Velvet.GridCore;

/// <summary>The table of pieces. Whoever asks what a piece may do, looks like or sounds like asks its row.</summary>
public static partial class PieceKinds
{
    private const ItemTraits Falls = Swappable | Movable;
    private const ItemTraits Matches = Falls | MatchElement | ElimByMatch | ElimByBomb;
    private const ItemTraits Rides = Matches | SupportMoveToLawnmower;
    private const ItemTraits Breaks = ElimByBomb | SideElimByMatch;
    private const ItemTraits Loose = Falls | Breaks;

    private static readonly PieceKind[] Rows =
    [
        new(ElementType.Jelly, Rides) { FitsIntoBubble = true, NeedsColor = true },
        new(ElementType.MarkedJelly, Rides) { NeedsColor = true },
        new(ElementType.Climber, Rides),
        new(ElementType.Key, Rides) { NeedsColor = true },
        new(ElementType.WaterPot, Matches) { NeedsColor = true },
        new(ElementType.Clock, Matches),
        new(ElementType.Gift, Matches) { FitsIntoBubble = true, NeedsColor = true },
        new(ElementType.Fish, Matches) { FitsIntoBubble = true, NeedsColor = true },
        new(ElementType.Mushroom, Matches | SideElimByMatch),

        new(ElementType.Bomb) { VariantTraits = TraitsOfBomb, FitsIntoBubble = true, NeedsColor = true },

        new(ElementType.CupCake, Loose),
        new(ElementType.AddStep, Loose),
        new(ElementType.ColorCopier, Loose),
        new(ElementType.TrainTicket, Loose),
        new(ElementType.FireWork, Loose),
        new(ElementType.HoneyJar, Loose),
        new(ElementType.RedCarpetRolls, Loose) { HoldTime = 0.7f },
        new(ElementType.Alternater, Loose) { VariantTraits = static piece => piece.subType == 0 ? Invincible : 0, TakesSpoon = PieceKind.Always },
        new(ElementType.MusicNote, Falls | Exitable) { TakesSpoon = PieceKind.Always, FitsIntoBubble = true },
        new(ElementType.FlyMob, Swappable | ElimByMatch | Breaks),

        new(ElementType.Waffle, Breaks),
        new(ElementType.CottonCandy, Breaks),
        new(ElementType.AntiqueBox, Breaks),
        new(ElementType.MiceBox, Breaks),
        new(ElementType.CuckooClock, Breaks),
        new(ElementType.Lamp, Breaks) { TakesSpoon = static lamp => lamp.hp != 1 },
        new(ElementType.Telephone, Breaks) { TakesSpoon = PieceKind.Always },
        new(ElementType.Button, Breaks | BlockConveyor),
        new(ElementType.Lock, Breaks | BlockConveyor),
        new(ElementType.Stone, ElimByBomb) { VariantTraits = static stone => stone.hp < 2 ? SideElimByMatch : 0 },
        new(ElementType.Statue, ElimByBomb),

        new(ElementType.EndlessWell, Breaks | Steady) { TakesSpoon = PieceKind.Always },
        new(ElementType.PopcornBucket, Breaks | Steady) { CountsHits = true },
        new(ElementType.JamJar, SideElimByMatch | SideElimByPoint | Steady) { CountsHits = true },
        new(ElementType.BubbleNozzle, SideElimByMatch | SideElimByPoint | Steady) { CountsHits = true },
        new(ElementType.Fairy, Breaks | SideElimByPoint | Steady),

        new(ElementType.Treasure, Breaks | SideElimByPoint) { Span = 3 },
        new(ElementType.Table, Breaks) { Span = 2, BearsManySideHits = true, HoldTime = 0.65f },
        new(ElementType.Umbrella, ElimByFireWork | SideElimByMatch) { Span = 2, BearsManySideHits = true, TakesSpoon = PieceKind.Always },
        new(ElementType.Door) { Span = 2, HoldTime = 1.5f, TakesSpoon = PieceKind.Always },
        new(ElementType.Lawnmower) { HoldTime = 0.634f, HoldTimeFacingDown = 1.1f, TakesSpoon = PieceKind.Always },

        new(ElementType.TrainCarriage) { ResSuffix = static part => part is 0 or 1 ? "_Head" : "_Tail", TakesSpoon = static part => part.subType == 1 },
        new(ElementType.TrainStation, Steady) { ResSuffix = static side => side switch { 1 => "_Left", 2 => "_Up", 3 => "_Right", _ => "_Down" } },

        new(ElementType.None),
        new(ElementType.PowerSupply),
        new(ElementType.Lampe),
        new(ElementType.Book),
        new(ElementType.CottonCandyCreator),
        new(ElementType.Mob),
        new(ElementType.Lollipop),
        new(ElementType.FairyDestination),
    ];

    private static readonly PieceKind[] ByNumber = [.. Enumerable.Range(0, (int)Enum.GetValues<ElementType>().Max() + 1).Select(RowOf)];

    public static ReadOnlySpan<PieceKind> All => Rows;

    /// <summary>The row of a kind; what no row names may do nothing.</summary>
    public static PieceKind Of(ElementType type) => (uint)type < (uint)ByNumber.Length ? ByNumber[(int)type] : ByNumber[0];

    private static PieceKind RowOf(int type) => Array.Find(Rows, row => row.Type == (ElementType)type) ?? new((ElementType)type);

    /// <summary>A bomb of four cells stays where it is: swapped, it would fall apart.</summary>
    private static ItemTraits TraitsOfBomb(ElementModel bomb)
    {
        var traits = (BombType)bomb.subType is BombType.BigBomb2x2 ? 0 : Falls;
        return !bomb.isColorBomb || LevelSetConfig.Current.IsColorBombTirggerByBomb ? traits | ElimByBomb : traits;
    }
}
