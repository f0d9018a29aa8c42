namespace Velvet.GridCore;

/// <summary>What was found goes off and clears the cells over it, bombs left out.</summary>
public sealed class OnCollectionCleanedCmd(CollectionModel model) : BaseCommand
{
    public override void Start()
    {
        foreach (var cell in Engine.grid.AllCells(new GridRange(model.row, model.col, model.rowSpan, model.colSpan)))
        {
            if (cell.element is { isBomb: true }) continue;
            Engine.EliminateCell(cell, ElimSource.Bomb, false, null, null);
            Engine.SetCellRecvDelayTime(cell, GameConfig.ELIMINATE_TIME);
        }
        Done();
    }

    public override string ToString() => nameof(OnCollectionCleanedCmd);
}
