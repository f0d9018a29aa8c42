namespace Velvet.ChipCore;

/// <summary>The numbers of the pieces that rails are made of: where a chip comes in, and where it leaves.</summary>
public static class RailImage
{
    /// <summary>The last four look like the first, at the ends of a rail that goes on elsewhere.</summary>
    private const int FirstEnd = 13;

    private static readonly (Side From, Side To)[] Ways =
    [
        (Side.Null, Side.Null),
        (Side.Left, Side.Right), (Side.Right, Side.Left), (Side.Top, Side.Bottom), (Side.Bottom, Side.Top),
        (Side.Bottom, Side.Right), (Side.Left, Side.Bottom), (Side.Top, Side.Left), (Side.Right, Side.Top),
        (Side.Right, Side.Bottom), (Side.Top, Side.Right), (Side.Left, Side.Top), (Side.Bottom, Side.Left),
        (Side.Left, Side.Right), (Side.Right, Side.Left), (Side.Top, Side.Bottom), (Side.Bottom, Side.Top),
    ];

    /// <summary>0 when there is no such piece.</summary>
    public static int Of(Side from, Side to) => Math.Max(0, Array.IndexOf(Ways, (from, to)));

    /// <summary>No sides when there is no such piece.</summary>
    public static (Side From, Side To) WayOf(int image) => image > 0 && image < Ways.Length ? Ways[image] : default;

    /// <summary>The side from which things slide onto a piece when they went through a portal; at an end they are there at once.</summary>
    public static Side EntryOf(int image) => image < FirstEnd ? WayOf(image).From : Side.Null;
}
