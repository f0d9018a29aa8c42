using Velvet.BoardCore;

namespace Velvet.Tools.Stages;

/// <summary>Makes belts of arrows: each one begins where no arrow leads and ends where its own lead off it. What is left runs in rings.</summary>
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
        var left = cells.ToHashSet();
        foreach (var start in starts)
        {
            var from = Opposite(Arrows[arrows[start]].Side);
            for (int? cell = start; cell is { } at; cell = Next(arrows, at))
            {
                if (!left.Remove(at)) throw new FormatException("a belt runs into another one");
                from = Add(at, at == start ? ConveyerBeltType.Start : Next(arrows, at) is null ? ConveyerBeltType.End : ConveyerBeltType.Mid, from, start);
            }
        }
        while (left.Count > 0)
        {
            var first = left.Min();
            var before = cells.Find(cell => Next(arrows, cell) == first);
            var from = Opposite(Arrows[arrows[before]].Side);
            for (var at = first; left.Remove(at); at = Next(arrows, at)!.Value) from = Add(at, ConveyerBeltType.Mid, from, first);
        }

        // Answers the side from which the next cell takes its pieces.
        ConveyerBeltDir Add(int at, ConveyerBeltType type, ConveyerBeltDir from, int belt)
        {
            var to = Arrows[arrows[at]].Side;
            add(at, PanelOf(new() { Type = type, Dir_In = from, Dir_Out = to, WaropIndex = belt }));
            return Opposite(to);
        }
    }

    /// <summary>A cell of a belt that arrows cannot tell: its type, the sides by which pieces come and go, and the number of its belt.</summary>
    public static PanelData Read(string[] words) => PanelOf(new()
    {
        Type = Enum.Parse<ConveyerBeltType>(words[0]),
        Dir_In = Enum.Parse<ConveyerBeltDir>(words[1]),
        Dir_Out = Enum.Parse<ConveyerBeltDir>(words[2]),
        WaropIndex = int.Parse(words[3]),
    });

    private static PanelData PanelOf(ConveyerBeltInfo belt) => new() { paneltype = PanelType.ConveyerBelt, addData = DataManager.Serialize(belt) };

    private static int? Next(char[] arrows, int cell)
    {
        var (_, columns, rows) = Arrows[arrows[cell]];
        var (x, y) = (cell % MatchDefine.MaxX + columns, cell / MatchDefine.MaxX + rows);
        if (x is < 0 or >= MatchDefine.MaxX || y is < 0 or >= MatchDefine.MaxY) return null;
        return Arrows.ContainsKey(arrows[x + y * MatchDefine.MaxX]) ? x + y * MatchDefine.MaxX : null;
    }

    private static ConveyerBeltDir Opposite(ConveyerBeltDir side) => (ConveyerBeltDir)(((int)side + 2) % 4);
}
