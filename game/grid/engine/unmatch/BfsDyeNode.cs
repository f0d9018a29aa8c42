using Velvet.GridCore;

namespace UnMatch;

/// <summary>Gives each piece a colour, those first that have the least choice.</summary>
public sealed class BfsDyeNode
{
    /// <summary>
    /// When no more pieces than these are left, and no colour has come more often than <see cref="EnoughOfOneColor"/>, they take the most used one:
    /// else nothing could ever match.
    /// </summary>
    private const int LastPieces = 3;
    private const int EnoughOfOneColor = 2;

    private static readonly ElementColor[] Colors = Enum.GetValues<ElementColor>();

    private readonly int[] colorsCounter = new int[Colors.Length];
    private int noneColorCount;

    public void DoBfsDye(SimpleGraph graph)
    {
        var left = graph.All().Where(static node => node.matchAble).ToList();
        noneColorCount = left.Count;
        while (left.Count > 0)
        {
            var next = left.Count - 1;
            for (var i = next - 1; i >= 0; i--)
            {
                if (left[i].Priority < left[next].Priority) next = i;
            }
            var node = left[next];
            left.RemoveAt(next);
            DyeThenMark(node, graph);
        }
    }

    public void DyeThenMark(Node node, SimpleGraph graph)
    {
        if (node.color == ElementColor.None) Dye(node);
        noneColorCount--;
        colorsCounter[(int)node.color]++;
        graph.MarkNodeColor(node);
    }

    /// <summary>The colour that is used most, so that the few pieces of a small board can match at all.</summary>
    public ElementColor GetSpecificColorForMinMatch(Node node)
    {
        if (node.Priority == 0) return ColorOfLastResort(node, nameof(GetSpecificColorForMinMatch));
        return Colors.Where(node.CanFormColor).Where(static color => color != ElementColor.None).MaxBy(color => (colorsCounter[(int)color], color));
    }

    public ElementColor GetRandomColor(Node node) =>
        node.Priority == 0 ? ColorOfLastResort(node, nameof(GetRandomColor)) : RandomByWeight(Colors, node.DyeWeights);

    public static T RandomByWeight<T>(IReadOnlyList<T> items, IReadOnlyList<int> weights)
    {
        var total = 0;
        var taken = items[0];
        for (var i = 0; i < items.Count && i < weights.Count; i++)
        {
            if (weights[i] <= 0) continue;
            total += weights[i];
            if (RandomSource.Range(0, total) >= total - weights[i]) taken = items[i];
        }
        return taken;
    }

    private void Dye(Node node)
    {
        if (noneColorCount <= LastPieces && Array.TrueForAll(colorsCounter, static count => count <= EnoughOfOneColor))
        {
            node.color = GetSpecificColorForMinMatch(node);
            return;
        }
        node.color = GetRandomColor(node);
        if (LevelController.Current?.level is { confUnmatchColors: null, itemGeneratorManager: { } generators })
            node.isMarked = generators.GetAvailableElementColorsWithMarkedJelly().GetValueOrDefault(node.color)?.RandomMarked() == true;
    }

    /// <summary>Every colour is forbidden: one that makes no match after all, else the one that is used least.</summary>
    private ElementColor ColorOfLastResort(Node node, string asker)
    {
        JxDebug.LogError($"UnMatchHandler::{asker}: NoColorToDie:{node.key}");
        var colors = Engine.GetAllUsedColorTypes().ConvertAll(static color => (ElementColor)color).FindAll(static color => color != ElementColor.MagicMirror);
        if (colors.Count == 0) return ElementColor.Red;
        var free = colors.Where(color => !node.WouldMatch(color)).ToList();
        return (free.Count > 0 ? free : colors).MinBy(color => colorsCounter[(int)color]);
    }
}
