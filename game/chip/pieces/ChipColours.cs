/*
 * Keeps three parallel lists in which one index means one colour: 2 gives "Yellow",
 * ColorType.YELLOW and "Y". Reorder them only together.
 */
namespace Velvet.ChipCore;

/// <summary>The names of the colours, by their numbers.</summary>
public static class ChipColours
{
    public static readonly string[] Names = ["Red", "Orange", "Yellow", "Green", "Blue", "Purple"];
    public static readonly ColorType[] Colours = [ColorType.RED, ColorType.ORANGE, ColorType.YELLOW, ColorType.GREEN, ColorType.BLUE, ColorType.PURPLE];
    public static readonly string[] Letters = ["R", "O", "Y", "G", "B", "P"];
}
