namespace Velvet.ChipCore;

/// <summary>The chips that a board begins with: none of the random ones completes a match.</summary>
public sealed partial class MapBoardData
{
    /// <summary>The lines and squares that a cell can complete, by their other cells.</summary>
    private static readonly (int X, int Y)[][] Matches =
    [
        [(0, 1), (0, 2)],
        [(1, 0), (2, 0)],
        [(0, -1), (0, -2)],
        [(-1, 0), (-2, 0)],
        [(-1, 0), (1, 0)],
        [(0, -1), (0, 1)],
        [(-1, 1), (0, 1), (-1, 0)],
        [(0, 1), (1, 1), (1, 0)],
        [(-1, 0), (-1, -1), (0, -1)],
        [(0, -1), (1, -1), (1, 0)],
    ];

    /// <summary>Turns what the level says of chips into the colours to begin with, from 0 on.</summary>
    public void FirstChipGeneration()
    {
        ForEachCell((x, y) => chips[x, y] = GetWantedChip(x, y));
        ForEachCell((x, y) =>
        {
            if (chips[x, y] == 0) NewRandomChipFirstGeneration(x, y, unmatching: true);
        });
        ForEachCell((x, y) =>
        {
            if (chips[x, y] is > 0 and not (9 or 10)) chips[x, y]--;
        });
    }

    /// <summary>Draws a colour, from 1 on. On a crowded cell one that completes a match may have to do.</summary>
    public void NewRandomChipFirstGeneration(int x, int y, bool unmatching)
    {
        var draws = 0;
        do chips[x, y] = GetRandomChip() + 1;
        while (unmatching && CompletesMatch(x, y) && ++draws < MostDraws);
    }

    private int GetWantedChip(int x, int y)
    {
        var (chip, block) = (chips[x, y], blocks[x, y]);
        if (!slots[x, y]) return -1;
        if (MapData.IsNumberChocolate(block) && inOrder[x, y] == 1) return block - IBlockType.NumberChocolate;
        if (MapData.IsBlockTypeIncludingChip(block)) return Math.Max(chip, 0);
        return block == IBlockType.None ? chip : -1;
    }

    /// <summary>Cells that are still to be drawn are 0 and match nothing.</summary>
    private bool CompletesMatch(int x, int y) => Matches.Any(others => others.All(other => GetChip(x + other.X, y + other.Y) == chips[x, y]));

    /// <summary>Column by column from the left, each from below.</summary>
    private void ForEachCell(Action<int, int> action)
    {
        for (var x = 0; x < width; x++)
            for (var y = 0; y < height; y++) action(x, y);
    }
}
