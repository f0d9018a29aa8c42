/*
 * Answers what a piece is from type and subType alone, except for the trigger check, which reads
 * the countdown. Nothing is stored, so an answer follows a change of type or subType at once,
 * while the traits wait for ResetProperties. Bombs and fish both keep a BombType in subType, which
 * is why their checks come in parallel pairs.
 */
namespace Velvet.GridCore;

public sealed partial class ElementModel
{
    public bool isJelly => type is ElementType.Jelly;
    public bool isMarkedJelly => type is ElementType.MarkedJelly;
    public bool IsJellyOrMarkedJelly => isJelly || isMarkedJelly;
    public bool isMusicNote => type is ElementType.MusicNote;
    public bool isWaffle => type is ElementType.Waffle;
    public bool isMiceHolder => type is ElementType.MiceBox;
    public bool isButton => type is ElementType.Button;
    public bool isCottonCandy => type is ElementType.CottonCandy;
    public bool isHoneyJar => type is ElementType.HoneyJar;
    public bool isGift => type is ElementType.Gift;
    public bool isFlyMob => type is ElementType.FlyMob;
    public bool isElementLock => type is ElementType.Lock;
    public bool isBook => type is ElementType.Book;
    public bool isAntiqueBox => type is ElementType.AntiqueBox;
    public bool isUmbrella => type is ElementType.Umbrella;
    public bool isTable => type is ElementType.Table;

    /// <summary>A special piece, made by a match.</summary>
    public bool isComplex => isBomb || isFish;

    public bool isBomb => type is ElementType.Bomb;
    public bool isHorizontalBomb => isBomb && Clears(BombType.Horizontal);
    public bool isVerticalBomb => isBomb && Clears(BombType.Vertical);
    public bool isStripedBomb => isHorizontalBomb || isVerticalBomb;
    public bool isSquareBomb => isBomb && Clears(BombType.Square);
    public bool isColorBomb => isBomb && Clears(BombType.Color);
    public bool isDyeBomb => isBomb && Clears(BombType.Dye);
    public bool isCrossBomb => isBomb && Clears(BombType.Cross);

    public bool isFish => type is ElementType.Fish;
    /// <summary>
    /// The constructor draws a missing direction only for bombs; a fish made with subType 0 keeps
    /// 0.
    /// </summary>
    public bool isHorizontalFish => isFish && Clears(BombType.Horizontal);
    public bool isVerticalFish => isFish && Clears(BombType.Vertical);
    public bool isStripedFish => isHorizontalFish || isVerticalFish;
    public bool isSquareFish => isFish && Clears(BombType.Square);

    /// <summary>
    /// A mushroom at stage 1 is little, one at stage 0 is not; the rules for swapping, moving and
    /// clearing depend on this.
    /// </summary>
    public bool isLittleMushroom => type is ElementType.Mushroom && subType > 0;
    /// <summary>
    /// Eliminate takes one off per hit and does not stop at 0, hence the test for below 1. It stays
    /// true until the countdown is set again.
    /// </summary>
    public bool isReadyToTrigger => isTrigger && hitsToTrigger < 1;

    /// <summary>The mask of the board never covers it.</summary>
    public bool IsGridUnMasked => PieceLooks.Of(type).IsUnmasked;

    /// <summary>
    /// Compares the number only. In other kinds subType is a button's id or a gift's type, so
    /// callers must check the type first.
    /// </summary>
    private bool Clears(BombType bomb) => subType == (int)bomb;
}
