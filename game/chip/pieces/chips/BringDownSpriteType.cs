/*
 * Tells by its number which swallow effect BringDownChip asks for.
 */
namespace Velvet.ChipCore;

public enum BringDownSpriteType
{
    Hat,
    Bag,
    Shoes,
}
