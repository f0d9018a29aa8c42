/*
 * Holds the game rules of the board's elements as data, one row per element type, so that other
 * code asks a row instead of branching on the type. A row joins trait flags with hit limits,
 * timings and small delegates, which get the piece or the hit passed in when they run. Rows is
 * written by hand; ByNumber is then filled from it once through RowOf, which makes Of a plain
 * array read. Static fields are set in the order of the text, so that order is part of how the
 * class works.
 */
using static Velvet.GridCore.ItemTraits;
using static Velvet.GridCore.PieceKind;

namespace Velvet.GridCore;

/// <summary>The table of pieces: what they may do, bear and count for. How they look stands in <see cref="PieceLooks"/>.</summary>
public static partial class PieceKinds
{
    /// <summary>
    /// Base of Matches and Loose, and used directly by MusicNote, so a flag added here reaches all
    /// of those rows. FlyMob names Swappable by itself without Movable and is not touched by a
    /// change here.
    /// </summary>
    private const ItemTraits Falls = Swappable | Movable;
    /// <summary>
    /// For pieces that are matched themselves. SideElimByMatch is not in it: a match beside such a
    /// piece does not count by this set, and Mushroom adds the flag in its own row.
    /// </summary>
    private const ItemTraits Matches = Falls | MatchElement | ElimByMatch | ElimByBomb;
    /// <summary>
    /// Jelly, MarkedJelly, Climber and Key use this. Fish, Gift, WaterPot and Clock take plain
    /// Matches and therefore lack the lawnmower flag.
    /// </summary>
    private const ItemTraits Rides = Matches | SupportMoveToLawnmower;
    /// <summary>
    /// Has neither Swappable nor Movable, so a row with this alone describes a piece that stays
    /// put. Stone lists only ElimByBomb and gets SideElimByMatch from its VariantTraits once hp is
    /// below 2: with hp 2 the extra is 0, with hp 1 it is the flag.
    /// </summary>
    private const ItemTraits Breaks = ElimByBomb | SideElimByMatch;
    /// <summary>
    /// Unlike Matches, it carries SideElimByMatch in place of MatchElement and ElimByMatch: such
    /// pieces can be swapped and fall, but go by a neighbouring match or a bomb.
    /// </summary>
    private const ItemTraits Loose = Falls | Breaks;

    /// <summary>
    /// Must stand above ByNumber, whose initializer searches it. Give each type one row: the search
    /// takes the first, so a second would show up in All but not in Of. The delegates are static
    /// lambdas or methods and keep no state between calls; what varies is read from the argument.
    /// Lamp, for example, answers 0 hits to clear when its hp is 1, and otherwise 1.
    /// </summary>
    private static readonly PieceKind[] Rows =
    [
        new(ElementType.Jelly, Rides) { FitsIntoBubble = true, NeedsColor = true },
        new(ElementType.MarkedJelly, Rides) { NeedsColor = true, CountsInAnyColor = true },
        new(ElementType.Climber, Rides) { CountsInAnyColor = true },
        new(ElementType.Key, Rides) { NeedsColor = true, FallsInFor = ElementType.Door, OnHit = static hit => new ElimKeyCmd(hit.Element) },
        new(ElementType.WaterPot, Matches) { NeedsColor = true },
        new(ElementType.Clock, Matches) { IsNumbered = true, CountsInAnyColor = true },
        new(ElementType.Gift, Matches) { FitsIntoBubble = true, NeedsColor = true, CountsAsJelly = true },
        new(ElementType.Fish, Matches)
        {
            FitsIntoBubble = true,
            NeedsColor = true,
            CountsAsJelly = true,
            OnHit = static hit => new ElimFishCmd(hit.Element, hit.Engine.sharedFishFinders),
        },
        new(ElementType.Mushroom, Matches | SideElimByMatch) { IsNumbered = true, CountsInAnyColor = true },

        new(ElementType.Bomb)
        {
            VariantTraits = TraitsOfBomb,
            FitsIntoBubble = true,
            NeedsColor = true,
            CountsAsJelly = true,
            OnHit = SetOff,
            HitsToClear = static bomb => bomb.isColorBomb ? 1 : CellClearing.Unlimited,
        },

        new(ElementType.CupCake, Loose),
        new(ElementType.AddStep, Loose) { IsNumbered = true, OnHit = static hit => new ElimAddStepElemCmd(hit.Element) },
        new(ElementType.ColorCopier, Loose),
        new(ElementType.TrainTicket, Loose) { FallsInFor = ElementType.TrainCarriage, OnHit = static hit => new ElimTicketCmd(hit.Element) },
        new(ElementType.FireWork, Loose)
        {
            MostHits = 3,
            Counted = CountedHits.Last,
            CloseTime = GameConfig.FIREWORK_RECV_DELAY,
            OnHit = static hit => new ElimFireWorkCmd(hit.Element, hit.TargetIndex, hit.Engine.sharedFireWorkFinders),
        },
        new(ElementType.HoneyJar, Loose) { GivesOut = GameConfig.HONEYJAR_HONEY_COUNT },
        new(ElementType.RedCarpetRolls, Loose) { HoldTime = 0.7f, OnHit = static hit => new ElimRedCarpetRollsCmd(hit.Element) },
        new(ElementType.Alternater, Loose)
        {
            VariantTraits = static piece => piece.subType == 0 ? Invincible : 0,
            Counted = CountedHits.Last,
            CountsInAnyColor = true,
            TakesSpoon = Always,
            OnHit = static hit => new ElimAlternatorCmd(hit.Element, hit.TargetIndex),
            HitsToClear = Expose,
        },
        new(ElementType.MusicNote, Falls | Exitable) { FitsIntoBubble = true, CountsInAnyColor = true, TakesSpoon = Always },
        new(ElementType.FlyMob, Swappable | ElimByMatch | Breaks) { MostHits = 2, CloseTime = GameConfig.FLYMOB_RECV_DELAY },

        new(ElementType.Waffle, Breaks) { MostHits = 6, ClearsRoad = true },
        new(ElementType.CottonCandy, Breaks) { ClearsRoad = true },
        new(ElementType.AntiqueBox, Breaks) { MostHits = 5, CloseTime = GameConfig.ANTIQUEBOX_RECV_DELAY, HitsToClear = Weaken },
        new(ElementType.MiceBox, Breaks) { MostHits = 4, CloseTime = GameConfig.MICEBOX_RECV_DELAY, HitsToClear = Weaken },
        new(ElementType.CuckooClock, Breaks) { MostHits = 2, Counted = CountedHits.Last },
        new(ElementType.Lamp, Breaks)
        {
            MostHits = 2,
            Counted = CountedHits.Last,
            TakesSpoon = static lamp => lamp.hp != 1,
            OnHit = static hit => new ElimLampCmd(hit.Element),
            HitsToClear = static lamp => lamp.hp == 1 ? 0 : 1,
        },
        new(ElementType.Telephone, Breaks) { Counted = CountedHits.Last, TakesSpoon = Always, HitsToClear = Expose },
        new(ElementType.Button, Breaks | BlockConveyor)
        {
            MostHits = 4,
            Counted = CountedHits.Last,
            OnHit = static hit => new ElimButtonElemCmd(hit.Element, hit.TargetIndex),
        },
        new(ElementType.Lock, Breaks | BlockConveyor) { OnHit = static hit => new ElimLockCmd(hit.Element, hit.TargetIndex) },
        new(ElementType.Stone, ElimByBomb) { VariantTraits = static stone => stone.hp < 2 ? SideElimByMatch : 0, MostHits = 2 },
        new(ElementType.Statue, ElimByBomb) { MostHits = 3, Counted = CountedHits.Last },

        new(ElementType.EndlessWell, Breaks | Steady)
        {
            TakesSpoon = Always,
            OnHit = static hit => new ElimEndlessWallCmd(hit.Element),
            HitsToClear = static _ => 1,
        },
        new(ElementType.PopcornBucket, Breaks | Steady) { CountsHits = true, MostHits = 3, GivesOut = 3 },
        new(ElementType.JamJar, SideElimByMatch | SideElimByPoint | Steady) { CountsHits = true, MostHits = 3, GivesOut = 1 },
        new(ElementType.BubbleNozzle, SideElimByMatch | SideElimByPoint | Steady) { CountsHits = true, MostHits = 3, GivesOut = 3 },
        new(ElementType.Fairy, Breaks | SideElimByPoint | Steady),

        new(ElementType.Treasure, Breaks | SideElimByPoint) { Span = 3, MostHits = 5 },
        new(ElementType.Table, Breaks) { Span = 2, MostHits = 8, BearsManySideHits = true, Counted = CountedHits.Last, HoldTime = 0.65f },
        new(ElementType.Umbrella, ElimByFireWork | SideElimByMatch)
        {
            Span = 2,
            MostHits = 7,
            BearsManySideHits = true,
            Counted = CountedHits.Last,
            TakesSpoon = Always,
            OnHit = static hit => new ElimUmbrellaCmd(hit.Element, hit.Engine.GiveColor(hit), hit.TargetIndex),
            HitsToClear = FillUmbrella,
        },
        new(ElementType.Door)
        {
            Span = 2,
            MostHits = 5,
            Counted = CountedHits.Last,
            HoldTime = 1.5f,
            HoldTimeForGoal = 2,
            TakesSpoon = Always,
            HitsToClear = OpenDoor,
        },
        new(ElementType.Lawnmower)
        {
            MostHits = 999,
            Counted = CountedHits.None,
            HoldTime = 0.634f,
            HoldTimeFacingDown = 1.1f,
            TakesSpoon = Always,
            OnHit = static _ => null,
            HitsToClear = FillLawnmower,
        },

        new(ElementType.TrainCarriage)
        {
            Counted = CountedHits.None,
            TakesSpoon = static part => part.subType == 1,
            OnHit = static _ => null,
            HitsToClear = CollectTrain,
        },
        new(ElementType.TrainStation, Steady),

        new(ElementType.None),
        new(ElementType.PowerSupply),
        new(ElementType.Lampe),
        new(ElementType.Book),
        new(ElementType.CottonCandyCreator),
        new(ElementType.Mob),
        new(ElementType.Lollipop) { CountsInAnyColor = true },
        new(ElementType.FairyDestination),
    ];

    /// <summary>
    /// The index is the numeric value of the type, so the array has the highest enum value plus one
    /// entries: a highest value of 9 would give 10. Gaps in the enum are filled too, which leaves
    /// no null entry. Placed above Rows, it would search a null array and the class would fail to
    /// initialize.
    /// </summary>
    private static readonly PieceKind[] ByNumber = [.. Enumerable.Range(0, (int)Enum.GetValues<ElementType>().Max() + 1).Select(RowOf)];

    /// <summary>
    /// Gives the written rows in table order, without copying them. The bare rows that RowOf makes
    /// for types without one are not among them, so a loop over this may skip a type that Of still
    /// answers.
    /// </summary>
    public static ReadOnlySpan<PieceKind> All => Rows;

    /// <summary>The row of a kind; what no row names may do nothing.</summary>
    public static PieceKind Of(ElementType type) => (uint)type < (uint)ByNumber.Length ? ByNumber[(int)type] : ByNumber[0];

    /// <summary>
    /// Searches from the top and takes the first match. Without one it makes a row that has only
    /// its type and otherwise the defaults of PieceKind. As ByNumber keeps the result, the linear
    /// search is paid once per number and later lookups share the same object.
    /// </summary>
    private static PieceKind RowOf(int type) => Array.Find(Rows, row => row.Type == (ElementType)type) ?? new((ElementType)type);
}
