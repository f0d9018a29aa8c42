using System.Text;

namespace Velvet.GridCore;

/// <summary>Pieces that burst together, and what they form.</summary>
public sealed class MatchInfo
{
    public MatchInfo(List<CellModel> matchCells, ElementModel? complex = null, CellModel? complexCell = null, CellModel? complexFixedCell = null)
    {
        this.matchCells = matchCells;
        this.complex = complex;
        this.complexCell = complexCell;
        this.complexFixedCell = complexFixedCell;
        color = matchCells.Count > 0 ? matchCells[0].element?.color ?? ElementColor.None : ElementColor.None;
        containClock = matchCells.Any(static cell => cell.element?.type == ElementType.Clock);
    }

    public List<CellModel> matchCells { get; }
    public ElementColor color { get; }

    /// <summary>The special piece that forms.</summary>
    public ElementModel? complex { get; }

    /// <summary>Where it was asked for.</summary>
    public CellModel? complexCell { get; }

    /// <summary>Where it forms: there, or else in another cell of the match that can become it.</summary>
    public CellModel? complexFixedCell { get; }
    public bool containClock { get; }

    public override string ToString()
    {
        var text = new StringBuilder();
        for (var i = 0; i < matchCells.Count; i++) text.Append(i).Append(": ").Append(matchCells[i].pos).Append('\n');
        return text.Append($"{TextOf(complex)} {TextOf(complexCell?.pos)} {TextOf(complexFixedCell?.pos)}").ToString();
    }

    private static string TextOf(object? part) => part?.ToString() ?? "null";
}
