using Velvet.GridCore;

namespace Velvet.Tools.Grids;

/// <summary>Something that falls in beside jellies: "Fish 8% most 3", "CupCake every 2-4 total 5" or "Key always most 6 wave 2 in 4 5 6".</summary>
public sealed record GridSpawn(GridThing Thing)
{
    /// <summary>So many of a hundred pieces.</summary>
    public int Share { get; private init; }

    /// <summary>Moves from one wave to the next, at least and at most.</summary>
    public (int Least, int Most)? Every { get; private init; }

    /// <summary>Comes whenever there are fewer than <see cref="Most"/>.</summary>
    public bool Always { get; private init; }

    public int Most { get; private init; }
    public int Total { get; private init; }
    public int Wave { get; private init; }

    /// <summary>Columns, counted from 1; all without any.</summary>
    public int[] Columns { get; private init; } = [];

    /// <summary>The game itself finds colours for keys.</summary>
    public bool ComesInEachColour => Thing.Color == ElementColor.None && Thing.PieceKind.NeedsColor && Thing.Piece != ElementType.Key;

    public bool ComesAt(int column) => Columns.Length == 0 || Columns.Contains(column);

    public static GridSpawn Read(string[] words)
    {
        var end = Array.FindIndex(words, static word => word is "every" or "always" || word.EndsWith('%'));
        if (end < 1) throw new FormatException("a spawn line reads: spawn Fish 8% most 3, spawn CupCake every 2 total 5, or spawn Key always most 6");
        var spawn = new GridSpawn(GridThing.Read(string.Join(' ', words[..end])));
        if (spawn.Thing.Layer != GridLayer.Piece) throw new FormatException($"{spawn.Thing.Name} cannot fall in");

        for (var i = end; i < words.Length; i++)
        {
            spawn = words[i] switch
            {
                "always" => spawn with { Always = true },
                "every" => spawn with { Every = Range(words[++i]) },
                "most" => spawn with { Most = int.Parse(words[++i]) },
                "total" => spawn with { Total = int.Parse(words[++i]) },
                "wave" => spawn with { Wave = int.Parse(words[++i]) },
                "in" => spawn with { Columns = [.. words[(i + 1)..].TakeWhile(static word => char.IsDigit(word[0])).Select(int.Parse)] },
                [.. var share, '%'] => spawn with { Share = int.Parse(share) },
                var word when spawn.Columns.Contains(int.TryParse(word, out var column) ? column : 0) => spawn,
                var word => throw new FormatException($"\"{word}\" says nothing of what falls in"),
            };
        }
        return spawn.Every is null || spawn.Most == 0 ? spawn : throw new FormatException("what comes every few moves knows no \"most\"");
    }

    public static (int Least, int Most) Range(string text)
    {
        var ends = text.Split('-').Select(int.Parse).ToArray();
        return ends[^1] >= ends[0] && ends[0] > 0 ? (ends[0], ends[^1]) : throw new FormatException($"\"{text}\" is no number of moves");
    }
}
