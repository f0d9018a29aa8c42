namespace Velvet.GridCore;

/// <summary>Pieces that go on to others: jellies to lawnmowers, keys to doors, tickets to the train, which itself is collected in the end.</summary>
public sealed partial class Engine
{
    private const float TrainCloseTime = 1;

    /// <summary>A jelly that went flies to a lawnmower of its colour.</summary>
    public void AddCollectJellyForLawnmoverCmd(ElementModel element)
    {
        if (element.IsJellyOrMarkedJelly && board.GetLawnmower(element.color) is { } lawnmower)
            commander.AddCommand(new CollectJellyForLawnmower(element, lawnmower));
    }

    /// <summary>What lay hidden has been found: its cells are cleared once everything that hits them now is through.</summary>
    public void OnCleanCollectionModel(CollectionModel model) => commander.AddCommand(new OnCollectionCleanedCmd(model), delayStart: true);

    /// <summary>A colour bomb took the key.</summary>
    public void ElimElementKey(ElementModel key) => commander.AddCommand(new ElimKeyCmd(key));

    public void ElimTrainTicket(ElementModel ticket) => commander.AddCommand(new ElimTicketCmd(ticket));

    /// <summary>The whole train leaves the board, and counts as one.</summary>
    public void CollectTrain()
    {
        var train = board.trainModel;
        if (train.collected || train.GetTrainHead() is not { } head) return;
        train.collected = true;
        var goal = CountToward(ItemType_N.Element, (int)ElementType.TrainCarriage, head.color);
        currGridView?.toyTrain?.Collect(goal);
        foreach (var carriage in train.trainCarriages)
        {
            var cell = board.GetCellAt(carriage.position);
            EliminateCell(cell, ElimSource.None, false, null, null);
            SetCellRecvDelayTime(cell, TrainCloseTime);
        }
    }
}
