namespace Velvet.GridCore;

/// <summary>Wants tickets as long as the toy train runs.</summary>
public sealed class TrainTicketFinder : TargetFinder
{
    public TrainTicketFinder() => Priority = TRAIN_TICKET;

    public override int GetCellPriority(CellModel cell, CellModel? fishCell) =>
        cell.element?.type is ElementType.TrainTicket && LevelController.Current?.level?.currGrid?.trainModel?.IsActive() == true ? Priority : NoTarget;
}
