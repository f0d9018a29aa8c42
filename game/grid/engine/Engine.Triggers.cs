namespace Velvet.GridCore;

/// <summary>What acts as soon as it is charged.</summary>
public sealed partial class Engine
{
    public bool LawnmowersToRun() => false;
    public bool TriggerJamJars() => false;
    public bool TriggerPopcorns() => false;
    public bool TriggerBubbleNozzles() => false;
    public bool TryRollToyTrain() => false;

    /// <summary>A jelly that went flies to a lawnmower of its colour.</summary>
    public void AddCollectJellyForLawnmoverCmd(ElementModel element)
    {
    }

    public void OnCleanCollectionModel(CollectionModel model)
    {
    }

    public void StartMouseMoveCmd(MouseModel mouse)
    {
    }

    public void ElimElementKey(ElementModel key)
    {
    }

    public void ElimTrainTicket(ElementModel ticket)
    {
    }
}
