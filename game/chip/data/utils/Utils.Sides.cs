namespace Velvet.ChipCore;

public static partial class Utils
{
    public static readonly Side[] allSides = [Side.Top, Side.Bottom, Side.Right, Side.Left, Side.TopLeft, Side.TopRight, Side.BottomRight, Side.BottomLeft];
    public static readonly Side[] straightSides = [Side.Top, Side.Bottom, Side.Right, Side.Left];
    public static readonly Side[] slantedSides = [Side.TopLeft, Side.TopRight, Side.BottomRight, Side.BottomLeft];

    /// <summary>The step that each side means, in the order of <see cref="Side"/>.</summary>
    private static readonly (int X, int Y)[] Steps = [(0, 0), (0, 1), (0, -1), (1, 0), (-1, 0), (1, 1), (-1, 1), (1, -1), (-1, -1)];

    /// <summary>The sides about a cell, row by row from below.</summary>
    private static readonly Side[] Around =
    [
        Side.BottomLeft, Side.Bottom, Side.BottomRight,
        Side.Left, Side.Null, Side.Right,
        Side.TopLeft, Side.Top, Side.TopRight,
    ];

    /// <summary>Columns from a cell to its neighbour on a side.</summary>
    public static int SideOffsetX(Side side) => StepOf(side).X;

    /// <summary>Rows from a cell to its neighbour on a side, upwards.</summary>
    public static int SideOffsetY(Side side) => StepOf(side).Y;

    /// <summary>The opposite side.</summary>
    public static Side MirrorSide(Side side) => SideOf(-SideOffsetX(side), -SideOffsetY(side));

    /// <summary>The left or right that a corner has in it.</summary>
    public static Side SideHorizontal(Side side) => SideOf(SideOffsetX(side), 0);

    /// <summary>The top or bottom that a corner has in it.</summary>
    public static Side SideVertical(Side side) => SideOf(0, SideOffsetY(side));

    /// <summary>How a picture that is drawn upright is turned towards a straight side; no other side turns it.</summary>
    public static float SideAngle(Side side) => side switch
    {
        Side.Bottom => 180,
        Side.Left => 90,
        Side.Right => -90,
        _ => 0,
    };

    public static bool IsDiagonalSide(Side side) => StepOf(side) is (not 0, not 0);

    private static (int X, int Y) StepOf(Side side) => (uint)side < Steps.Length ? Steps[(int)side] : default;
    private static Side SideOf(int stepX, int stepY) => Around[(stepY + 1) * 3 + stepX + 1];
}
