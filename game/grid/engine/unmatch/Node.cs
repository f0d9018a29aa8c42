using Velvet.GridCore;

namespace UnMatch;

/// <summary>A piece while its board is coloured. Sides count clockwise: up, right, down, left.</summary>
public sealed class Node
{
    public const int Sides = 4;

    private const int Settled = -1;

    public Node(int row, int col, IReadOnlyList<int> weights, ElementColor color, bool banMagicColor, bool canSwap, bool canMatch, int colorId)
    {
        (key, this.color, swapAble, matchAble, colorGroupId) = (new(row, col), color, canSwap, canMatch, colorId);
        if (color != ElementColor.None || !canMatch)
        {
            Settle();
            return;
        }
        DyeWeights = [.. weights];
        UpdatePriority();
        if (banMagicColor) BanColor(ElementColor.MagicMirror);
    }

    public GridPosition key { get; }
    public Node?[] adj { get; } = new Node?[Sides];
    public bool[] hasBorder { get; } = new bool[Sides];
    public ElementColor color { get; set; }

    /// <summary>It becomes a marked jelly.</summary>
    public bool isMarked { get; set; }
    public bool swapAble { get; }
    public bool matchAble { get; }

    /// <summary>Pieces of a group share a colour; -1 for none.</summary>
    public int colorGroupId { get; }

    /// <summary>By colour; 0 when it may not have it.</summary>
    public int[] DyeWeights { get; } = [];

    /// <summary>How many colours it can still have; below 0 once its colour is settled.</summary>
    public int Priority { get; private set; }
    public bool ColorLocked => Priority < 0;

    public void UpdatePriority() => Priority = DyeWeights.Count(static weight => weight > 0);

    /// <summary>It keeps its colour from now on.</summary>
    public void Settle() => Priority = Settled;

    public void BanColor(ElementColor color)
    {
        if ((int)color < DyeWeights.Length) DyeWeights[(int)color] = 0;
        UpdatePriority();
    }

    /// <summary>Something lies on it that keeps it out of matches.</summary>
    public bool isCovered { get; init; }

    /// <summary>Whether it can help to make a match of a colour.</summary>
    public bool CanBePartOf(ElementColor color) => !isCovered && CanFormColor(color);

    public bool CanFormColor(ElementColor color) => color == this.color || !ColorLocked && DyeWeights.ElementAtOrDefault((int)color) > 0;

    /// <summary>Whether that colour would complete a line or a square here.</summary>
    public bool WouldMatch(ElementColor color)
    {
        for (var side = 0; side < Sides; side++)
        {
            if (side < Sides / 2 && RunTowards(side, color) + RunTowards(Opposite(side), color) >= 2) return true;
            var turned = Clockwise(side);
            if (GameConfig.MATCH_FOURSQUARE && adj[side]?.color == color && adj[turned]?.color == color && adj[side]!.adj[turned]?.color == color) return true;
        }
        return false;
    }

    public static int Clockwise(int side) => (side + 1) % Sides;
    public static int Anticlockwise(int side) => (side + Sides - 1) % Sides;
    public static int Opposite(int side) => (side + 2) % Sides;

    private int RunTowards(int side, ElementColor color)
    {
        var run = 0;
        for (var next = adj[side]; next?.color == color; next = next.adj[side]) run++;
        return run;
    }
}
