/*
 * Carries out swaps that involve a bomb, and taps on one. Pairs of bombs go through Combine, a
 * bomb beside a plain piece through GoOffBeside, and a colour bomb with another piece has a path
 * of its own. Combine and GoOffBeside hold the piece models before they hit the cells, because the
 * command added afterwards works on models that may have left the board by then. They hit the
 * bombs silently, so that this one command shows the blast and the pieces add none themselves.
 */
using JxCore;
using Velvet.Services;

namespace Velvet.GridCore;

/// <summary>Special pieces that are swapped with one another or with others, and those that are tapped.</summary>
public sealed partial class Engine
{
    public void EliminateStripedAndStriped(CellModel cell1, CellModel cell2) =>
        Combine(cell1, cell2, static (bomb1, bomb2, _) => new ElimStripedStripedCmd(bomb1, bomb2));

    public void EliminateSquareAndSquare(CellModel cell1, CellModel cell2) =>
        Combine(cell1, cell2, static (bomb1, bomb2, _) => new ElimSquareSquareNoColorCmd(bomb1, bomb2));

    public void EliminateCrossAndCross(CellModel cell1, CellModel cell2) => EliminateSquareAndSquare(cell1, cell2);

    /// <summary>
    /// The one pair here whose command also gets the jam source; the others drop it.
    /// </summary>
    public void EliminateSquareAndStriped(CellModel cell1, CellModel cell2) =>
        Combine(cell1, cell2, static (bomb1, bomb2, jam) => new ElimSquareStripedCmd(bomb1, bomb2, jam));

    public void EliminateColorAndColor(CellModel colorCell1, CellModel colorCell2)
    {
        Combine(colorCell1, colorCell2, static (bomb1, bomb2, _) => new ElimColorColorCmd(bomb1, bomb2));
        VantorSocial.Instance?.TryGotSwitchColorAndColorAchievement();
    }

    public void EliminateStripedAndNormal(CellModel cell1, CellModel cell2, SwapablePair pair) =>
        GoOffBeside(cell1, cell2, pair, static bomb => new ElimStripedCmd(bomb));

    public void EliminateSquareAndNormal(CellModel cell1, CellModel cell2, SwapablePair pair) =>
        GoOffBeside(cell1, cell2, pair, static bomb => new ElimSquareNoColorCmd(bomb, 1));

    public void EliminateCrossAndNormal(CellModel cell1, CellModel cell2, SwapablePair pair) =>
        GoOffBeside(cell1, cell2, pair, static bomb => new ElimSquareNoColorCmd(bomb, 2));

    /// <summary>Where the other piece makes a match too, the colour bomb takes that match in.</summary>
    public void EliminateColorAndOther(CellModel colorCell, CellModel otherCell, SwapablePair pair)
    {
        if (colorCell.element is not { } bomb || otherCell.element is not { } other) return;
        var matches = MatchesOf(pair);
        if (matches.Count > 0)
        {
            // No cell is hit here: the command gets the place of the bomb, the colour and the
            // matches, but not the bomb itself.
            commander.AddCommand(new ElimColorCmd(bomb.row, bomb.col, other.color, false, matches));
            return;
        }
        var jamSource = hasJamInCellArrays([colorCell, otherCell]);
        // As ColorBomb hits, these reach a complex piece even under an obstacle that would stop
        // other sources.
        EliminateCell(colorCell, ElimSource.ColorBomb, true, jamSource, null);
        EliminateCell(otherCell, ElimSource.ColorBomb, true, jamSource, null);
        commander.AddCommand(new ElimColorCmd(bomb, other));
    }

    /// <summary>A tap on a bomb takes a move.</summary>
    public bool TriggerBombByClick(CellModel? cell)
    {
        if (cell is not { HasTriggerableBomb: true }) return false;
        // Not silent, unlike the bombs in a swap, so the OnHit of the piece itself gives the
        // command that shows the blast. A refused tap has returned before a move is taken.
        EliminateCell(cell, ElimSource.Undefined, false, cell.hasJam ? cell : null, null);
        StartSideEliminate();
        level.moves--;
        round.isSwapDoneThisRound = true;
        isStable = false;
        return true;
    }

    /// <summary>The matches of a swap, that of the dragged piece first.</summary>
    private static List<MatchInfo> MatchesOf(SwapablePair pair)
    {
        var matches = new List<MatchInfo>(2);
        if (pair.activeMatchInfo is { } active) matches.Add(active);
        if (pair.passiveMatchInfo is { } passive) matches.Add(passive);
        return matches;
    }

    /// <summary>Both go at once, and one command shows what they do together.</summary>
    private void Combine(CellModel cell1, CellModel cell2, Func<ElementModel, ElementModel, CellModel?, BaseCommand> command)
    {
        if (cell1.element is not { } bomb1 || cell2.element is not { } bomb2) return;
        foreach (var rocket in new[] { bomb1, bomb2 })
            if (rocket.isStripedBomb) GlobalEventObserver.InvokeRocketEvent((BombType)rocket.subType is BombType.Horizontal);
        var jamSource = hasJamInCellArrays([cell1, cell2]);
        // Undefined has no track in ElimChecker, so hits remembered there do not hold these back.
        EliminateCell(cell1, ElimSource.Undefined, true, jamSource, null);
        EliminateCell(cell2, ElimSource.Undefined, true, jamSource, null);
        StartSideEliminate();
        commander.AddCommand(command(bomb1, bomb2, jamSource));
    }

    private void GoOffBeside(CellModel bombCell, CellModel otherCell, SwapablePair pair, Func<ElementModel, BaseCommand> command)
    {
        if (bombCell.element is not { } bomb) return;
        // The matches go first. They may take the cell of the bomb too, which is why the command
        // works on the model held above.
        EliminateSwapMatches(MatchesOf(pair));
        EliminateCell(bombCell, ElimSource.Undefined, true, hasJamInCellArrays([bombCell, otherCell]), null);
        StartSideEliminate();
        commander.AddCommand(command(bomb));
    }

    private void EliminateSwapMatches(List<MatchInfo> matches)
    {
        // This is announced before the matches are eliminated. The list is empty when neither
        // piece made a match.
        ModelBinder.OnPropChanged(GenerateConditionElim.ON_SWITCH_MATCH, matches);
        EliminateMatches(matches);
    }
}
