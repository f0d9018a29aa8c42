namespace Velvet.BoardCore;

/// <summary>The measures of every board.</summary>
public static class MatchDefine
{
    public const int MaxX = 9;
    public const int MaxY = 9;
    public const int Cells = MaxX * MaxY;
    public const int MaxColor = 6;

    /// <summary>World units of one cell.</summary>
    public const float BoardWidth = 0.72f;
    public const float BoardHeight = 0.72f;
    public static Vector3 CellSize => new(BoardWidth, BoardHeight, 0);
}
