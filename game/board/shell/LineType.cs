/*
 * Tells four kinds of line apart, numbered from zero in order.
 */
namespace Velvet.BoardCore;

public enum LineType
{
    LineX,
    LineY,
    CrossLT,
    CrossRT,
}
