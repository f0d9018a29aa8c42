namespace Velvet.Foundation;

/// <summary>Directions as steps on the board (x to the right, y upward) and as numbers.</summary>
public static class DirectionUtil
{
    public static readonly Vector2 v2None = Vector2.Zero;
    public static readonly Vector2 v2LeftUp = new(-1, 1);
    public static readonly Vector2 v2RightUp = new(1, 1);
    public static readonly Vector2 v2LeftDown = new(-1, -1);
    public static readonly Vector2 v2RightDown = new(1, -1);

    private static readonly Vector2[] Steps =
        [v2None, Vector2.Up, new(0, -1), new(-1, 0), Vector2.Right, v2LeftUp, v2RightUp, v2LeftDown, v2RightDown];

    public static Vector2 dirToV2(Direction dir) => Steps[dirToInt(intToDir((int)dir))];

    /// <summary>The direction of a step; none for a vector that is not one.</summary>
    public static Direction v2ToDir(Vector2 v) => (Direction)Math.Max(0, Array.FindIndex(Steps, step => step == v));

    /// <summary>The direction of a number; none for a number that has no direction.</summary>
    public static Direction intToDir(int dir) => dir > 0 && dir < Steps.Length ? (Direction)dir : Direction.None;

    public static Vector2 intToV2(int dir) => dirToV2(intToDir(dir));
    public static int dirToInt(Direction dir) => (int)dir;
    public static int v2ToInt(Vector2 v) => dirToInt(v2ToDir(v));

    /// <summary>Whether two directions are the same or opposite.</summary>
    public static bool isSameLine(Direction dir1, Direction dir2) => dir1 == dir2 || GetOppositeDiretion(dir1) == dir2;

    public static Direction GetOppositeDiretion(Direction dir) => v2ToDir(-dirToV2(dir));
}
