namespace Velvet.GridCore;

/// <summary>Boosters that players use on a cell.</summary>
public sealed partial class Engine
{
    public bool UseProps(PropsType propType, CellModel cell)
    {
        round.isUsedPropThisRound = true;
        commander.AddCommand(propType == PropsType.Spoon ? new UseSpoonCmd(cell) : new UsePropsCmd(cell, propType));
        isStable = false;
        Controller.levelLog.AddPropUsed(propType, 1);
        GamePlayTracker.Instance?.TrackUsePropOperation(propType, cell.row, cell.col);
        Controller.HideSelectAnim();
        return true;
    }

    /// <summary>The blast of a booster that has fallen on a cell.</summary>
    public void TriggerProp(CellModel cell, PropsType propType, float delay)
    {
        if (propType == PropsType.Cross) TriggerCrossProp(cell, delay);
        else if (propType == PropsType.ColorBomb) TriggerColorProp(cell, delay);
    }

    public void TriggerCrossProp(CellModel cell, float delay) =>
        commander.AddCommand(new ElimStripedCmd(cell.row, cell.col, BombType.Cross, ElementColor.None, null), delay);

    public void TriggerColorProp(CellModel cell, float delay) =>
        commander.AddCommand(new ElimColorCmd(cell.row, cell.col, ElementColor.None, true, null), delay);

    /// <summary>A line bomb goes off where there is none.</summary>
    public void TriggerBarExplode(CellModel cell, BombType bombType, CellModel? jamSourceCell) =>
        commander.AddCommand(new ElimStripedCmd(cell.row, cell.col, bombType, ElementColor.None, jamSourceCell));

    /// <summary>The piece of a cell goes off like a square bomb; an empty cell does not.</summary>
    public void TriggerSquareExplode(CellModel? cell, int power)
    {
        if (cell?.element is { } element) commander.AddCommand(new ElimSquareNoColorCmd(element, power));
    }
}
