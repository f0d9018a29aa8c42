namespace Velvet.GridCore;

/// <summary>How far pieces could match in each direction from a cell, and the moves that could be prepared around it.</summary>
public sealed class MatchCellInfo(int row, int col)
{
    public static readonly Direction[] Directions = [Direction.Up, Direction.Right, Direction.Down, Direction.Left];

    private readonly int[] dirLength = new int[(int)Direction.Right + 1];

    public int row { get; } = row;
    public int col { get; } = col;
    public List<MatchUnitFormInfo> matchUnitFormInfos { get; } = [];

    /// <summary>The cells beyond this one that can take part in matches, without a gap.</summary>
    public int LengthTo(Direction dir) => dirLength[(int)dir];

    /// <summary>Counts the cells in a direction from those that its neighbour there has.</summary>
    public void Extend(Direction dir, MatchCellInfo? next) => dirLength[(int)dir] = next is null ? 0 : next.LengthTo(dir) + 1;

    public void FindUnits()
    {
        foreach (var main in Directions)
        {
            if (LengthTo(main) < 2) continue;
            foreach (var sub in Directions)
            {
                if (sub != main && LengthTo(sub) > 0) matchUnitFormInfos.Add(MatchUnitFormInfo.Line(this, main, sub));
            }
        }
        foreach (var refused in Directions)
        {
            if (!System.Array.Exists(Directions, dir => dir != refused && LengthTo(dir) == 0)) matchUnitFormInfos.Add(MatchUnitFormInfo.Bridge(this, refused));
        }
    }
}
