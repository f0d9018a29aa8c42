/*
 * Narrows the traits held by the base class with the state of the piece, and decides what it
 * brings into a swap and which prop it accepts. A little mushroom is refused whatever its traits
 * say, and the refusal ends as soon as its stage reaches 0.
 */
namespace Velvet.GridCore;

public sealed partial class ElementModel
{
    public override bool isSwappable => base.isSwappable && !isLittleMushroom;
    public override bool isMovable => base.isMovable && !isLittleMushroom;
    public override bool isElimByMatch => base.isElimByMatch && !isLittleMushroom;
    public override bool isElimByBomb => base.isElimByBomb && !isLittleMushroom;

    public override bool isSideElimByMatch
    {
        get => base.isSideElimByMatch && !isLittleMushroom;
        // Stored even for a little mushroom, which still reads false until it is grown.
        set => base.isSideElimByMatch = value;
    }

    /// <summary>What it brings into a swap with another piece.</summary>
    public ElementCombo combo
    {
        get
        {
            // Asks the base, so a little mushroom with the swappable trait passes here and ends as
            // Invalid, not None.
            if (!base.isSwappable) return ElementCombo.None;
            return type switch
            {
                ElementType.FlyMob => ElementCombo.Invalid,
                ElementType.Fish => ElementCombo.Fish,
                ElementType.Bomb => ComboOf((BombType)subType),
                _ => OrdinaryCombo,
            };
        }
    }

    private ElementCombo OrdinaryCombo => isElimByMatch ? ElementCombo.Normal : ElementCombo.Invalid;

    public bool isSwappableWithColorBomb() => isMatchElement ? color is >= ElementColor.Red and <= ElementColor.MagicMirror : isBomb;

    /// <summary>
    /// Colour alone: a jelly and a marked jelly of one colour share a key.
    /// </summary>
    public string GetMatchKey() => color.ToString();

    public bool CanDyeing() => isMatchElement;

    public bool CanBubbleWrapped() => kind.FitsIntoBubble;

    public override bool CanUseProp(PropsType propType)
    {
        if (propType != PropsType.Spoon || isDead) return false;
        // The first three cases hold even for a steady or invincible piece; those two conditions
        // bind only to isElimByBomb.
        return kind.TakesSpoon(this) || isColorBomb || isTrigger && triggerCD > 0 || isElimByBomb && !isSteady && !isInvincible;
    }

    /// <summary>
    /// A missing cell or an empty one gives false.
    /// </summary>
    public static bool VerifyRedCarpetRollsFilter(CellModel? cellModel) => cellModel?.element?.type is ElementType.RedCarpetRolls;

    private ElementCombo ComboOf(BombType bomb) => bomb switch
    {
        BombType.Horizontal or BombType.Vertical => ElementCombo.Striped,
        BombType.Square => ElementCombo.Square,
        BombType.Color => ElementCombo.Color,
        BombType.Dye => ElementCombo.Dye,
        BombType.Cross => ElementCombo.Cross,
        _ => OrdinaryCombo,
    };
}
