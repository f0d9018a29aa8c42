/*
 * Translates gingerman sizes to width and height and back through one table, where a row's index
 * is the enum's number, so both must keep the same order.
 */
namespace Velvet.ChipCore;

public static partial class Utils
{
    /// <summary>In the order of <see cref="RescueGingerManSize"/>.</summary>
    private static readonly (int Width, int Height)[] GingerManSizes = [(0, 0), (1, 2), (2, 1), (2, 4), (4, 2), (3, 6), (6, 3), (4, 8), (8, 4)];

    /// <summary>None for a size that gingermen do not come in.</summary>
    public static RescueGingerManSize GetRescueGingerManSize(int width, int height) =>
        (RescueGingerManSize)Math.Max(0, Array.IndexOf(GingerManSizes, (width, height)));

    public static int GetRescueGingerManSizeWidth(RescueGingerManSize size) => MeasureOf(size).Width;
    public static int GetRescueGingerManSizeHeight(RescueGingerManSize size) => MeasureOf(size).Height;

    /// <summary>
    /// The cast makes a negative number huge, so one comparison guards both ends; outside the table
    /// the measure is 0 by 0.
    /// </summary>
    private static (int Width, int Height) MeasureOf(RescueGingerManSize size) => (uint)size < GingerManSizes.Length ? GingerManSizes[(int)size] : default;
}
