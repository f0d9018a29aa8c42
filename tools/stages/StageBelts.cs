using Velvet.BoardCore;

namespace Velvet.Tools.Stages;

/// <summary>Makes belts of arrows: each one begins where no arrow leads and ends where its own lead off it.</summary>
public static class StageBelts
{
    private static readonly Dictionary<char, (ConveyerBeltDir Side, int X, int Y)> Arrows = new()
    {
        ['<'] = (ConveyerBeltDir.Left, -1, 0),
        ['^'] = (ConveyerBeltDir.Top, 0, -1),
        ['>'] = (ConveyerBeltDir.Right, 1, 0),
        ['v'] = (ConveyerBeltDir.Bottom, 0, 1),
    };

    public static void Lay(char[] arrows, Action<int, PanelData> add)
    {
        var cells = Enumerable.Range(0, arrows.Length).Where(cell => Arrows.ContainsKey(arrows[cell])).ToList();
        var starts = cells.Except(cells.Select(cell => Next(arrows, cell)).OfType<int>()).ToList();
        var laid = 0;
        foreach (var (belt, start) in starts.Index())
        {
            var from = Opposite(Arrows[arrows[start]].Side);
            for (int? cell = start; cell is { } at; cell = Next(arrows, at), laid++)
            {
                var to = Arrows[arrows[at]].Side;
                var type = at == start ? ConveyerBeltType.Start : Next(arrows, at) is null ? ConveyerBeltType.End : ConveyerBeltType.Mid;
                add(at, new()
                {
                    paneltype = PanelType.ConveyerBelt,
                    addData = DataManager.Serialize(new ConveyerBeltInfo { Type = type, Dir_In = from, Dir_Out = to, WaropIndex = belt }),
                });
                from = Opposite(to);
            }
        }
        if (laid != cells.Count) throw new FormatException("a belt runs in a ring or into another one");
    }

    private static int? Next(char[] arrows, int cell)
    {
        var (_, columns, rows) = Arrows[arrows[cell]];
        var (x, y) = (cell % MatchDefine.MaxX + columns, cell / MatchDefine.MaxX + rows);
        if (x is < 0 or >= MatchDefine.MaxX || y is < 0 or >= MatchDefine.MaxY) return null;
        return Arrows.ContainsKey(arrows[x + y * MatchDefine.MaxX]) ? x + y * MatchDefine.MaxX : null;
    }

    private static ConveyerBeltDir Opposite(ConveyerBeltDir side) => (ConveyerBeltDir)(((int)side + 2) % 4);
}
